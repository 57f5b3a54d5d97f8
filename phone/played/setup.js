// Runs before each file of tests. All JavaScript is the real one; only what is compiled is played.
const { createHash, randomUUID } = require('node:crypto');

const expoModules = require('expo-modules-core');
const { NativeModules, Platform } = require('react-native');

const { calls, played } = require('./module');

global.compiledCalls = calls;
global.XMLHttpRequest = require('./XMLHttpRequest');
// Lists have no size here, and would draw no row.
require('@shopify/flash-list/jestSetup');
// The tests of a file share one run of the app.
process.env.RNTL_SKIP_AUTO_CLEANUP = 'true';

Object.assign(NativeModules, {
  RNCWebViewModule: played('WebView'),
  Networking: played('Networking'),
  ...(global.hasVendors && require('./vendors')()),
});

const permission =
  Platform.OS === 'ios'
    ? { status: 'denied', granted: false, canAskAgain: false, ios: { status: 1 } }
    : { status: 'granted', granted: true, canAskAgain: true };

const asksForPermission = (name) =>
  played(name, {
    answers: { getPermissionsAsync: permission, requestPermissionsAsync: permission },
    addListener: () => ({ remove() {} }),
  });

function expoModule(name) {
  if (/Notification|Tracking|AppleAuth/.test(name)) return asksForPermission(name);
  if (name === 'ExpoApplication') {
    return played(name, {
      nativeApplicationVersion: require('../../package.json').version,
      nativeBuildVersion: '1',
      applicationId: 'ca.vessimo.app',
      androidId: 'this-phone',
      answers: { getIosIdForVendorAsync: 'this-phone' },
    });
  }
  if (name === 'ExpoCrypto') {
    const digestStringAsync = async (_, text) => createHash('sha256').update(text).digest('hex');
    return played(name, { randomUUID, digestStringAsync });
  }
  return undefined;
}

// What the test preset plays already stays as it is.
const { requireOptionalNativeModule } = expoModules;
expoModules.requireOptionalNativeModule = (name) =>
  expoModule(name) ?? requireOptionalNativeModule(name);
expoModules.requireNativeModule = (name) => {
  if (name === 'ExpoGo') throw new Error('This is a build of our own');
  return expoModules.requireOptionalNativeModule(name) ?? played(name);
};
