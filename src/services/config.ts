/**
 * Addresses, publishable keys and identifiers. Each is a setting of the build (`EXPO_PUBLIC_…`, see
 * `.env.example`); without one the app talks to the local service. Nothing here is secret.
 */

const LOCAL_SERVICE_PORT = process.env.EXPO_PUBLIC_LOCAL_SERVICE_PORT || '4000';

/**
 * The browser build is served by the local service itself; a phone reaches it on its default port. A
 * phone has no document, but in development it has a `location`: that of the bundler.
 */
const localService: string =
  typeof document === 'undefined'
    ? `http://localhost:${LOCAL_SERVICE_PORT}`
    : window.location.origin;

const setting = (value: string | undefined, byDefault: string): string => value || byDefault;

const webSiteUrl = setting(process.env.EXPO_PUBLIC_WEB_SITE_URL, `${localService}/web`);

export const config = {
  localService,
  apiBaseUrl: setting(process.env.EXPO_PUBLIC_API_BASE_URL, `${localService}/api`),
  /** The service's own web site: legal pages, support and everything the in-app web page opens. */
  webSiteUrl,
  /** The pages for signed-in customers, which may stand on a site of their own. */
  clientAreaUrl: setting(process.env.EXPO_PUBLIC_CLIENT_AREA_BASE_URL, webSiteUrl),
  webViewPageId: setting(process.env.EXPO_PUBLIC_WEB_VIEW_PAGE_ID, 'app'),
  /** The domains of that web site as they stand in links, separated by commas. */
  associatedDomains: setting(
    process.env.EXPO_PUBLIC_ASSOCIATED_DOMAINS,
    'vessimo.example,vessimo,vessimo-test.example,vessimo-test',
  ).split(','),
  /** Host names that count as the service's own, separated by commas. */
  ownHosts: setting(process.env.EXPO_PUBLIC_OWN_HOSTS, '').split(',').filter(Boolean),
  imageOrigin: setting(process.env.EXPO_PUBLIC_IMAGE_ORIGIN, `${localService}/images`),
  content: {
    url: setting(process.env.EXPO_PUBLIC_CONTENT_URL, `${localService}/content/graphql`),
    deliveryToken: setting(process.env.EXPO_PUBLIC_CONTENT_DELIVERY_TOKEN, 'local-content'),
  },
  search: {
    /** The application id of the search service; the key of each date comes from our own service. */
    appId: setting(process.env.EXPO_PUBLIC_SEARCH_APP_ID, 'LOCAL00000'),
    /** Empty for the vendor's own hosts, which follow from the application id. */
    url: process.env.EXPO_PUBLIC_SEARCH_APP_ID ? '' : localService,
    insightsUrl: setting(
      process.env.EXPO_PUBLIC_SEARCH_INSIGHTS_URL,
      process.env.EXPO_PUBLIC_SEARCH_APP_ID
        ? 'https://insights.algolia.io'
        : `${localService}/search-insights`,
    ),
  },
  identity: {
    /** Without a key the identity client talks to the local service. */
    apiKey: setting(process.env.EXPO_PUBLIC_IDENTITY_API_KEY, ''),
    authDomain: setting(process.env.EXPO_PUBLIC_IDENTITY_AUTH_DOMAIN, ''),
    projectId: setting(process.env.EXPO_PUBLIC_IDENTITY_PROJECT_ID, 'vessimo-local'),
    googleWebClientId: setting(process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID, ''),
    googleIosClientId: setting(process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID, ''),
  },
  payment: {
    publishableKey: setting(process.env.EXPO_PUBLIC_PAYMENT_PUBLISHABLE_KEY, ''),
    merchantIdentifier: setting(process.env.EXPO_PUBLIC_APPLE_PAY_MERCHANT_ID, ''),
    /** The build whose Google Pay hands out test cards. */
    qaBundleId: setting(process.env.EXPO_PUBLIC_QA_BUNDLE_ID, 'ca.vessimo.app.qa'),
  },
  places: {
    key: setting(process.env.EXPO_PUBLIC_PLACES_KEY, 'local-places'),
    /** Without a key, addresses are completed by the local service. */
    url: `${process.env.EXPO_PUBLIC_PLACES_KEY ? 'https://maps.googleapis.com' : localService}/maps/api/place`,
    newerUrl: process.env.EXPO_PUBLIC_PLACES_KEY
      ? 'https://places.googleapis.com/v1'
      : `${localService}/maps/v1`,
  },
  supportChat: {
    handle: setting(process.env.EXPO_PUBLIC_SUPPORT_CHAT_HANDLE, 'vessimo'),
    /** Without a handle, the chat is the local service's. */
    scriptUrl: process.env.EXPO_PUBLIC_SUPPORT_CHAT_HANDLE
      ? 'https://static.ada.support/embed2.js'
      : `${localService}/support-chat/embed.js`,
  },
  /** How customers reach the support team. */
  support: {
    phone: setting(process.env.EXPO_PUBLIC_SUPPORT_PHONE, '1-800-555-0199'),
    email: setting(process.env.EXPO_PUBLIC_SUPPORT_EMAIL, 'support@vessimo.example'),
    emailFrench: setting(process.env.EXPO_PUBLIC_SUPPORT_EMAIL_FRENCH, 'soutien@vessimo.example'),
    cancellationEmail: setting(
      process.env.EXPO_PUBLIC_CANCELLATION_EMAIL,
      'privacy@vessimo.example',
    ),
  },
  /** The four campaign codes that the ready-to-eat plan accepts, separated by commas. */
  readyToEatCoupons: setting(
    process.env.EXPO_PUBLIC_READY_TO_EAT_COUPONS,
    'READYMEAL20,READYMEAL30,READYMEAL40,READYMEAL50',
  ).split(','),
  /** The photograph beside the wallet's discounts. Without one, a drawing stands there. */
  walletPhotoUrl: setting(process.env.EXPO_PUBLIC_WALLET_PHOTO_URL, ''),
  /** Stands for the ready-to-eat plan at the sign-up. Without one, that of its plan card does. */
  readyToEatPhotoUrl: setting(process.env.EXPO_PUBLIC_READY_TO_EAT_PHOTO_URL, ''),
  productionBundleId: setting(process.env.EXPO_PUBLIC_PRODUCTION_BUNDLE_ID, 'ca.vessimo.app'),
  appStoreLink: setting(process.env.EXPO_PUBLIC_APP_STORE_LINK, `${localService}/web/app-store`),
  playStoreLink: setting(process.env.EXPO_PUBLIC_PLAY_STORE_LINK, `${localService}/web/play-store`),
} as const;
