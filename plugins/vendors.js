const { readSettings } = require('./settings');

/**
 * The vendors whose compiled libraries can't be built or started without their settings. Each is in a
 * phone project once its setting for that platform is there, and otherwise not at all.
 */
const VENDORS = [
  {
    packages: ['app', 'analytics', 'crashlytics', 'messaging', 'remote-config'].map(
      (part) => `@react-native-firebase/${part}`,
    ),
    android: 'ANDROID_GOOGLE_SERVICES_FILE',
    ios: 'IOS_GOOGLE_SERVICES_FILE',
  },
  {
    packages: ['@react-native-google-signin/google-signin'],
    android: 'EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID',
    ios: 'EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID',
  },
  { packages: ['react-native-fbsdk-next'], android: 'FACEBOOK_APP_ID', ios: 'FACEBOOK_APP_ID' },
  {
    packages: ['@fullstory/react-native'],
    android: 'SESSION_REPLAY_ORG',
    ios: 'SESSION_REPLAY_ORG',
  },
  {
    packages: ['@stripe/stripe-react-native'],
    android: 'EXPO_PUBLIC_PAYMENT_PUBLISHABLE_KEY',
    ios: 'EXPO_PUBLIC_PAYMENT_PUBLISHABLE_KEY',
  },
];

/** @param {'android' | 'ios'} platform */
exports.packagesLeftOut = (platform) => {
  const settings = readSettings();
  return VENDORS.filter((vendor) => !settings[vendor[platform]]).flatMap(
    ({ packages }) => packages,
  );
};
