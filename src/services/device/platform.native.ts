/*
 * Fixes the platform flags when the module loads; whatever is not iOS counts as Android.
 */
import { Platform } from 'react-native';

export const PLATFORMS = { ANDROID: 'android', IOS: 'ios' } as const;

export const PLATFORM = Platform.OS === 'ios' ? PLATFORMS.IOS : PLATFORMS.ANDROID;
export const IS_IOS = PLATFORM === PLATFORMS.IOS;
export const IS_ANDROID = PLATFORM === PLATFORMS.ANDROID;
/**
 * The comparison comes first because `isPad` is typed for iOS alone.
 */
export const IS_IPAD = Platform.OS === 'ios' && Platform.isPad;
export const PLATFORM_VERSION: string | number = Platform.Version;
