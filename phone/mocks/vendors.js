/**
 * Stands in for the compiled halves of the vendors' libraries. Loading it replaces the payment
 * library's card field; the exported function then builds the modules under their names, which
 * `setup.js` spreads into `NativeModules` when the build has the vendors' settings. The card field
 * and `createToken` share `hasCard`, so a token can be had only while a whole card is typed in.
 */
const { readFileSync } = require('node:fs');

const { mocked } = require('./module');

/** Firebase's libraries list the functions of their modules, so each has those that it declares. */
function firebase(part, name, constants = {}, answers = {}) {
  const file = `${__dirname}/../../node_modules/@react-native-firebase/${part}/specs/${name}.ts`;
  // Finds names that stand after exactly two spaces and before a bracket: a line `  getToken(`
  // gives `getToken`.
  const declared = readFileSync(file, 'utf8').matchAll(/^ {2}(\w+)\(/gm);
  const module = mocked(name, { answers });
  const functions = Object.fromEntries([...declared].map(([, each]) => [each, module[each]]));
  // `getConstants` comes last to replace a declared one, which would return a promise instead of
  // the constants themselves.
  return { [name]: { ...functions, getConstants: () => constants } };
}

const APP = {
  appConfig: { name: '[DEFAULT]' },
  options: { appId: '1', apiKey: 'key', projectId: 'vessimo', messagingSenderId: '1' },
};

const REMOTE = {
  lastFetchTime: 0,
  lastFetchStatus: 'success',
  fetchTimeout: 60,
  minimumFetchInterval: 60,
  values: { banner_size: { value: '1', source: 'remote' } },
};
const REMOTE_ANSWER = { result: true, constants: REMOTE };

/** Whether the payment library's field is there and holds a whole card. */
let hasCard = false;

jest.mock('@stripe/stripe-react-native/lib/commonjs/specs/NativeCardField', () => {
  const { createElement, useEffect } = jest.requireActual('react');
  const library = jest.requireActual(
    '@stripe/stripe-react-native/lib/commonjs/specs/NativeCardField',
  );
  const CardField = ({ onCardChange, ...props }) => {
    // Does nothing until the field leaves the page. From then on `createToken` answers with its
    // error.
    useEffect(() => () => void (hasCard = false), []);
    // Notes the state before passing the event on, so a token asked for in the app's own handler
    // already depends on it.
    const note = (event) => {
      hasCard = event.nativeEvent.card.complete;
      onCardChange(event);
    };
    return createElement(library.default, { ...props, onCardChange: note });
  };
  // A spread copies `__esModule` only if it is enumerable; without it, a default import could get
  // the whole object.
  return { ...library, __esModule: true, default: CardField };
});

/** The compiled modules of a build that has the settings of every vendor. */
module.exports = () => ({
  ...firebase('app', 'NativeRNFBTurboApp', {
    NATIVE_FIREBASE_APPS: [APP],
    FIREBASE_RAW_JSON: '{}',
  }),
  ...firebase('app', 'NativeRNFBTurboUtils'),
  ...firebase('analytics', 'NativeRNFBTurboAnalytics'),
  ...firebase('crashlytics', 'NativeRNFBTurboCrashlytics', {
    isCrashlyticsCollectionEnabled: true,
  }),
  ...firebase(
    'messaging',
    'NativeRNFBTurboMessaging',
    // As an iPhone says at its first start, when it isn't yet.
    { isRegisteredForRemoteNotifications: false },
    { getToken: 'push-token' },
  ),
  ...firebase('remote-config', 'NativeRNFBTurboConfig', REMOTE, {
    activate: REMOTE_ANSWER,
    fetchAndActivate: REMOTE_ANSWER,
    setConfigSettings: REMOTE_ANSWER,
  }),
  RNGoogleSignin: mocked('Google', { getConstants: () => ({}) }),
  FBAccessToken: mocked('FBAccessToken', { getCurrentAccessToken: (tell) => tell(null) }),
  FBAuthenticationToken: mocked('FBAuthenticationToken', {
    // Answers through a callback: the general mock would return a promise and never call `tell`.
    getAuthenticationToken: (tell) => tell({ authenticationToken: 'limited-token' }),
  }),
  FBLoginManager: mocked('FBLoginManager', {
    answers: { logInWithPermissions: { isCancelled: false } },
  }),
  FBAppEventsLogger: mocked('FBAppEventsLogger', {
    getConstants: () => ({ AppEvents: {}, AppEventParams: {} }),
  }),
  StripeSdk: mocked('Stripe', {
    getConstants: () => ({ API_VERSIONS: {}, SYSTEM_INFO: {} }),
    // Reads `hasCard` at each call. As a member of the mock, it leaves no note in `calls`.
    createToken: async () =>
      hasCard
        ? { token: { id: 'tok_card', card: { last4: '4242' } } }
        : { error: { code: 'Failed', message: 'Card details not complete' } },
    answers: {
      isPlatformPaySupported: true,
      createPlatformPayPaymentMethod: { token: { id: 'tok_wallet', card: { last4: '4444' } } },
    },
  }),
  FullStory: mocked('FullStory'),
  FullStoryPrivate: mocked('FullStoryPrivate'),
});
