import { phoneSettings } from './browserPhone';

/**
 * What the app runs on, fixed when it loads. The browser build plays a phone, so nothing but these
 * flags may decide between the platforms.
 */
export const PLATFORMS = { ANDROID: 'android', IOS: 'ios' } as const;

export const PLATFORM = phoneSettings.platform;
export const IS_IOS = PLATFORM === PLATFORMS.IOS;
export const IS_ANDROID = PLATFORM === PLATFORMS.ANDROID;
export const IS_IPAD = IS_IOS && phoneSettings.isTablet;
/** As the platform gives it: the API level on Android, the system's version on iOS. */
export const PLATFORM_VERSION: string | number = phoneSettings.platformVersion;
