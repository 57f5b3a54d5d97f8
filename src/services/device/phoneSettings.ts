import { version } from '../../../package.json';
import { config } from '../config';

/** What a phone decides for the app, and the browser has no idea of. */
export type PhoneSettings = {
  platform: 'android' | 'ios';
  /** The API level of an Android phone, the system version of an iPhone. */
  platformVersion: string;
  isTablet: boolean;
  /** The size of the device's texts: 1 is the normal one. */
  fontScale: number;
  notifications: 'undetermined' | 'denied' | 'granted' | 'provisional';
  tracking: 'undetermined' | 'denied' | 'granted';
  /** What the person answers when the app asks for a permission. */
  answer: 'granted' | 'denied';
  hasWallet: boolean;
  hasStoreReview: boolean;
  hasAppleSignIn: boolean;
  appVersion: string;
  buildNumber: string;
  bundleId: string;
};

const oneOf =
  <Choice extends string>(...choices: readonly Choice[]) =>
  (text: string): Choice | undefined =>
    choices.find((choice) => choice === text);

const text = (value: string): string | undefined => value || undefined;

const positiveNumber = (value: string): number | undefined =>
  Number(value) > 0 ? Number(value) : undefined;

const flag = (value: string): boolean | undefined =>
  value === 'true' || value === 'false' ? value === 'true' : undefined;

const readers: {
  [Name in keyof PhoneSettings]: (text: string) => PhoneSettings[Name] | undefined;
} = {
  platform: oneOf('android', 'ios'),
  platformVersion: text,
  isTablet: flag,
  fontScale: positiveNumber,
  notifications: oneOf('undetermined', 'denied', 'granted', 'provisional'),
  tracking: oneOf('undetermined', 'denied', 'granted'),
  answer: oneOf('granted', 'denied'),
  hasWallet: flag,
  hasStoreReview: flag,
  hasAppleSignIn: flag,
  appVersion: text,
  buildNumber: text,
  bundleId: text,
};

/**
 * The phone that a page's address asks for, such as `?platform=ios&fontScale=1.5`. Without a word
 * about it, it is a current Android phone whose owner allowed notifications.
 */
export function readPhoneSettings(
  pageQuery: string,
  ownPlatform: PhoneSettings['platform'] = 'android',
): PhoneSettings {
  const asked = new URLSearchParams(pageQuery);
  const read = <Name extends keyof PhoneSettings>(
    name: Name,
    byDefault: PhoneSettings[Name],
  ): PhoneSettings[Name] => readers[name](asked.get(name) ?? '') ?? byDefault;

  const platform = read('platform', ownPlatform);
  const isIos = platform === 'ios';
  return {
    platform,
    platformVersion: read('platformVersion', isIos ? '26.1' : '36'),
    isTablet: read('isTablet', false),
    fontScale: read('fontScale', 1),
    notifications: read('notifications', 'granted'),
    tracking: read('tracking', isIos ? 'undetermined' : 'granted'),
    answer: read('answer', 'granted'),
    hasWallet: read('hasWallet', false),
    hasStoreReview: read('hasStoreReview', false),
    hasAppleSignIn: read('hasAppleSignIn', isIos),
    appVersion: read('appVersion', version),
    buildNumber: read('buildNumber', '1'),
    bundleId: read('bundleId', `${config.productionBundleId}.browser`),
  };
}
