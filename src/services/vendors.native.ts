import { TurboModuleRegistry } from 'react-native';

/**
 * The vendors' libraries, each undefined in a build without its settings (`plugins/vendors.js`). Such a
 * library throws as soon as it is imported, so only this file imports them.
 */
const ifLinked = <Library>(compiledModule: string, load: () => Library): Library | undefined =>
  TurboModuleRegistry.get(compiledModule) ? load() : undefined;

export const analyticsLibrary = () =>
  ifLinked<typeof import('@react-native-firebase/analytics')>('NativeRNFBTurboAnalytics', () =>
    require('@react-native-firebase/analytics'),
  );

export const crashLibrary = () =>
  ifLinked<typeof import('@react-native-firebase/crashlytics')>('NativeRNFBTurboCrashlytics', () =>
    require('@react-native-firebase/crashlytics'),
  );

export const messagingLibrary = () =>
  ifLinked<typeof import('@react-native-firebase/messaging')>('NativeRNFBTurboMessaging', () =>
    require('@react-native-firebase/messaging'),
  );

export const remoteConfigLibrary = () =>
  ifLinked<typeof import('@react-native-firebase/remote-config')>('NativeRNFBTurboConfig', () =>
    require('@react-native-firebase/remote-config'),
  );

export const googleLibrary = () =>
  ifLinked<typeof import('@react-native-google-signin/google-signin')>('RNGoogleSignin', () =>
    require('@react-native-google-signin/google-signin'),
  );

export const facebookLibrary = () =>
  ifLinked<typeof import('react-native-fbsdk-next')>('FBLoginManager', () =>
    require('react-native-fbsdk-next'),
  );

export const replayLibrary = () =>
  ifLinked<typeof import('@fullstory/react-native')>('FullStory', () =>
    require('@fullstory/react-native'),
  );

export const paymentLibrary = () =>
  ifLinked<typeof import('@stripe/stripe-react-native')>('StripeSdk', () =>
    require('@stripe/stripe-react-native'),
  );

/** For what can't be done without the library. */
export function needed<Library>(library: Library | undefined): Library {
  if (library) return library;
  throw new Error('This build was made without the settings of that service');
}
