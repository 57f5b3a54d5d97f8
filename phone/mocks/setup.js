// Runs before each file of tests. All JavaScript is the real one; only what is compiled is mocked.
const { createHash, randomUUID } = require('node:crypto');

// The one that Expo itself reads: what is replaced in it below has to reach the app.
const expoModules = require(
  require.resolve('expo-modules-core', { paths: [require.resolve('expo')] }),
);
const { Dimensions, NativeModules, Platform } = require('react-native');
const { initialWindowMetrics } = require('react-native-safe-area-context');

const { calls, mocked } = require('./module');

global.compiledCalls = calls;
global.XMLHttpRequest = require('./XMLHttpRequest');
// Lists have no size here, and would draw no row.
require('@shopify/flash-list/jestSetup');
// The tests of a file share one run of the app.
process.env.RNTL_SKIP_AUTO_CLEANUP = 'true';
process.env.EXPO_PUBLIC_APPLE_PAY_MERCHANT_ID = 'merchant.ca.vessimo';

// The usual mock is a tablet's, with text of twice the size.
Dimensions.set({ window: { width: 360, height: 640, scale: 2, fontScale: 1 } });
Object.assign(initialWindowMetrics.frame, { width: 360, height: 640 });
// The phone's own bars. No style of ours has the lower one's height, so a rule can tell it by that.
Object.assign(initialWindowMetrics.insets, { top: 24, bottom: 47 });

Object.assign(NativeModules, {
  RNCWebViewModule: mocked('WebView'),
  Networking: mocked('Networking'),
  ...(global.hasVendors && require('./vendors')()),
});

const GRANTED = { status: 'granted', granted: true, canAskAgain: true };
const REFUSED = { status: 'denied', granted: false, canAskAgain: false };
const AUTHORIZED = 2;

/** The iPhone allows messages, and refuses to be tracked. */
const permissionOf = (name) => {
  if (Platform.OS !== 'ios') return GRANTED;
  return /Notification/.test(name) ? { ...GRANTED, ios: { status: AUTHORIZED } } : REFUSED;
};

/** The listeners for what happens to the phone, under the name of the event. */
global.compiledEvents = {};

const addListener = (event, listener) => {
  global.compiledEvents[event] = listener;
  return { remove() {} };
};

const asksForPermission = (name) =>
  mocked(name, {
    answers: {
      getPermissionsAsync: permissionOf(name),
      requestPermissionsAsync: permissionOf(name),
    },
    addListener,
  });

function expoModule(name) {
  if (/Notification|Tracking|AppleAuth/.test(name)) return asksForPermission(name);
  if (name === 'ExpoNetwork') return mocked(name, { addListener });
  if (name === 'ExpoApplication') {
    return mocked(name, {
      nativeApplicationVersion: require('../../package.json').version,
      nativeBuildVersion: '1',
      applicationId: 'ca.vessimo.app',
      androidId: 'this-phone',
      answers: { getIosIdForVendorAsync: 'this-phone' },
    });
  }
  if (name === 'ExpoCrypto') {
    const digestStringAsync = async (_, text) => createHash('sha256').update(text).digest('hex');
    return mocked(name, { randomUUID, digestStringAsync });
  }
  return undefined;
}

// What the test preset mocks already stays as it is.
const { requireOptionalNativeModule } = expoModules;
expoModules.requireOptionalNativeModule = (name) =>
  expoModule(name) ?? requireOptionalNativeModule(name);
expoModules.requireNativeModule = (name) => {
  if (name === 'ExpoGo') throw new Error('This is a build of our own');
  return expoModules.requireOptionalNativeModule(name) ?? mocked(name);
};
