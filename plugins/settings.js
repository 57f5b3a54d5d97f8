/**
 * The settings of a phone build, from the environment. One left blank, as most are in a copied
 * `.env.example`, is absent.
 *
 * @returns {NodeJS.ProcessEnv}
 */
exports.readSettings = () =>
  Object.fromEntries(Object.entries(process.env).filter(([, value]) => value?.trim()));

/**
 * Without one of these, customers get no answer, find made-up details, or miss a way to sign in or pay.
 * What else `.env.example` lists has a default that holds, or may be absent.
 */
const RELEASE_SETTINGS = [
  'EXPO_PUBLIC_APP_STORE_LINK',
  'EXPO_PUBLIC_PLAY_STORE_LINK',
  'EXPO_PUBLIC_API_BASE_URL',
  'EXPO_PUBLIC_WEB_SITE_URL',
  'EXPO_PUBLIC_WEB_VIEW_PAGE_ID',
  'EXPO_PUBLIC_ASSOCIATED_DOMAINS',
  'EXPO_PUBLIC_OWN_HOSTS',
  'EXPO_PUBLIC_IMAGE_ORIGIN',
  'EXPO_PUBLIC_READY_TO_EAT_COUPONS',
  'EXPO_PUBLIC_SUPPORT_PHONE',
  'EXPO_PUBLIC_SUPPORT_EMAIL',
  'EXPO_PUBLIC_SUPPORT_EMAIL_FRENCH',
  'EXPO_PUBLIC_CANCELLATION_EMAIL',
  'EXPO_PUBLIC_SUPPORT_CHAT_HANDLE',
  'EXPO_PUBLIC_CONTENT_URL',
  'EXPO_PUBLIC_CONTENT_DELIVERY_TOKEN',
  'EXPO_PUBLIC_SEARCH_APP_ID',
  'EXPO_PUBLIC_PAYMENT_PUBLISHABLE_KEY',
  'EXPO_PUBLIC_APPLE_PAY_MERCHANT_ID',
  'EXPO_PUBLIC_PLACES_KEY',
  'EXPO_PUBLIC_IDENTITY_API_KEY',
  'EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID',
  'EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID',
  'FACEBOOK_APP_ID',
  'FACEBOOK_CLIENT_TOKEN',
  'ANDROID_GOOGLE_SERVICES_FILE',
  'IOS_GOOGLE_SERVICES_FILE',
];

/** @param {NodeJS.ProcessEnv} settings */
exports.missingForRelease = (settings) => RELEASE_SETTINGS.filter((name) => !settings[name]);
