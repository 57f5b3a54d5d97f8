const { version } = require('./package.json');
const { missingForRelease, readSettings } = require('./plugins/settings');

const settings = readSettings();

// An identifier means a release. Tools read the normal output as JSON, so this goes to the other one.
const missing = settings.APP_ID ? missingForRelease(settings) : [];
if (missing.length > 0) {
  console.warn(`A release needs these settings too (see .env.example): ${missing.join(', ')}`);
}

/**
 * What an iPhone says when it asks for a permission. All but the first are asked for by our web pages
 * and the support chat, where people send us pictures and save some.
 */
const REASONS = {
  en: {
    NSUserTrackingUsageDescription:
      'This lets us show you offers that suit you, and learn which of them people like.',
    NSCameraUsageDescription:
      'You can take a picture to send us, for instance of a box that arrived damaged.',
    NSPhotoLibraryUsageDescription:
      'You can choose pictures to send us, for instance of a box that arrived damaged.',
    NSPhotoLibraryAddUsageDescription:
      'You can save pictures from our web pages and the support chat.',
    NSMicrophoneUsageDescription: 'This gives the videos that you film to send us their sound.',
  },
  fr: {
    NSUserTrackingUsageDescription:
      'Nous pouvons ainsi vous montrer des offres qui vous conviennent et apprendre lesquelles plaisent.',
    NSCameraUsageDescription:
      'Vous pouvez prendre une photo à nous envoyer, par exemple d’une boîte arrivée abîmée.',
    NSPhotoLibraryUsageDescription:
      'Vous pouvez choisir des photos à nous envoyer, par exemple d’une boîte arrivée abîmée.',
    NSPhotoLibraryAddUsageDescription:
      'Vous pouvez enregistrer les images de nos pages web et du clavardage.',
    NSMicrophoneUsageDescription:
      'Les vidéos que vous filmez pour nous les envoyer ont ainsi du son.',
  },
};

/**
 * What the phone projects are generated from. Settings come from the environment: .env.example says
 * what each is for. The browser build needs none of them.
 *
 * @returns {import('expo/config').ExpoConfig}
 */
module.exports = () => ({
  name: settings.APP_NAME || 'Vessimo',
  slug: 'vessimo',
  version,
  orientation: 'portrait',
  icon: './assets/icon/icon.png',
  // Before anything is drawn. Left to itself it follows the phone's dark mode, which the app doesn't.
  backgroundColor: '#FFFFFF',
  ios: {
    bundleIdentifier: settings.APP_ID || 'ca.vessimo.app.dev',
    buildNumber: settings.BUILD_NUMBER || '1',
    googleServicesFile: settings.IOS_GOOGLE_SERVICES_FILE,
    usesAppleSignIn: true,
    supportsTablet: true,
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      CFBundleAllowMixedLocalizations: true,
      CFBundleLocalizations: ['en', 'fr'],
      ...REASONS.en,
    },
  },
  android: {
    package: settings.APP_ID || 'ca.vessimo.app.dev',
    versionCode: Number(settings.BUILD_NUMBER || 1),
    googleServicesFile: settings.ANDROID_GOOGLE_SERVICES_FILE,
    allowBackup: false,
    permissions: ['POST_NOTIFICATIONS'],
    blockedPermissions: ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE', 'SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: {
      foregroundImage: './assets/icon/adaptive-icon.png',
      backgroundColor: '#FFF9F2',
    },
  },
  locales: { fr: { ios: REASONS.fr } },
  web: { bundler: 'metro', output: 'single', lang: 'en' },
  // Granular: what two of the browser's later scripts share is not added to its first one.
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
  plugins: [
    './plugins/withRootComponent',
    './plugins/withoutUnsetVendors',
    './plugins/withoutBackup',
    './plugins/withoutMirroring',
    './plugins/withKeptWindow',
    './plugins/withAutofill',
    './plugins/withRequestsSentOnce',
    './plugins/withoutAppleSignIn',
    './plugins/withNotices',
    'expo-apple-authentication',
    ['expo-font', embeddedFonts()],
    // English and French run from left to right, on an Arabic phone too.
    ['expo-localization', { supportsRTL: false }],
    [
      'expo-splash-screen',
      { image: './assets/icon/splash.png', imageWidth: 160, backgroundColor: '#FFF9F2' },
    ],
    ['expo-notifications', { icon: './assets/icon/notification.png', color: '#00838D' }],
    // Settles the clash between its manifest and that of the line above.
    '@react-native-firebase/messaging',
    'expo-tracking-transparency',
    ...vendorPlugins(),
  ],
});

/** Under the names of `FACES` in the kit's style. An iPhone reads them from the files themselves. */
function embeddedFonts() {
  const faces = Object.entries({ Regular: 400, Medium: 500, Bold: 700 }).map(([name, weight]) => ({
    fontFamily: `Poppins-${name}`,
    path: require.resolve(
      `@expo-google-fonts/poppins/${weight}${name}/Poppins_${weight}${name}.ttf`,
    ),
  }));
  return {
    ios: { fonts: faces.map(({ path }) => path) },
    android: {
      // Each is a family of its own with the normal weight, the only one that the app asks for.
      fonts: faces.map(({ fontFamily, path }) => ({
        fontFamily,
        fontDefinitions: [{ path, weight: 400 }],
      })),
    },
  };
}

/** The vendors' own parts of the phone projects. Each joins once its settings are there. */
function vendorPlugins() {
  const plugins = [];
  if (settings.ANDROID_GOOGLE_SERVICES_FILE || settings.IOS_GOOGLE_SERVICES_FILE) {
    plugins.push('./plugins/withFirebase');
  }
  const googleClient = settings.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID;
  if (googleClient) {
    plugins.push([
      '@react-native-google-signin/google-signin',
      // Google returns to the app by its client's name, read backwards.
      { iosUrlScheme: googleClient.split('.').reverse().join('.') },
    ]);
  }
  if (settings.FACEBOOK_APP_ID) {
    plugins.push([
      'react-native-fbsdk-next',
      {
        appID: settings.FACEBOOK_APP_ID,
        clientToken: settings.FACEBOOK_CLIENT_TOKEN,
        displayName: 'Vessimo',
        scheme: `fb${settings.FACEBOOK_APP_ID}`,
        isAutoInitEnabled: true,
        // The app reports its purchases itself.
        autoLogAppEventsEnabled: false,
      },
    ]);
  }
  if (settings.SESSION_REPLAY_ORG) {
    plugins.push([
      '@fullstory/react-native',
      {
        org: settings.SESSION_REPLAY_ORG,
        version: settings.SESSION_REPLAY_VERSION,
        // The app starts it, in the build that customers use.
        recordOnStart: false,
      },
    ]);
  }
  if (settings.EXPO_PUBLIC_PAYMENT_PUBLISHABLE_KEY) {
    plugins.push('./plugins/withPaymentRules', [
      '@stripe/stripe-react-native',
      {
        merchantIdentifier: settings.EXPO_PUBLIC_APPLE_PAY_MERCHANT_ID || [],
        enableGooglePay: true,
        // As pods, like the libraries of Firebase: our frameworks are static.
        disableSPM: true,
      },
    ]);
  }
  return plugins;
}
