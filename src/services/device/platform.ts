import { phoneSettings } from './browserPhone';

/**
 * What the app runs on, fixed when it loads. The browser build plays a phone, so looks and offers go by these
 * flags. What only a real phone does goes by `Platform.OS`, in these very words: the bundler knows no others.
 */
export const PLATFORMS = { ANDROID: 'android', IOS: 'ios' } as const;

export const PLATFORM = phoneSettings.platform;
export const IS_IOS = PLATFORM === PLATFORMS.IOS;
export const IS_ANDROID = PLATFORM === PLATFORMS.ANDROID;
export const IS_IPAD = IS_IOS && phoneSettings.isTablet;
/** As the platform gives it: the API level on Android, the system's version on iOS. */
export const PLATFORM_VERSION: string | number = phoneSettings.platformVersion;
