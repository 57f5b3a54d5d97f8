/*
 * Generates the native Android and iOS projects under four sets of settings and searches the
 * generated files for text that must or must not be there. generate() fills a small project folder
 * for one set and runs Expo's prebuild on it. Once all four have succeeded, holds() and
 * holdsEach() search below the shared output folder, while linkedVendors() asks the autolinking
 * tool which vendor packages it links under given settings. The answers meet in one table of
 * expectations, and the unmet ones become the text of the failure.
 */
import { cp, glob, readFile, rm, writeFile } from 'node:fs/promises';
import { basename, join } from 'node:path';

import { run } from '../command.ts';
import type { Result } from './result.ts';

const FOLDER = 'dist/phone-projects';

/**
 * Relative to FOLDER, since holds() searches from there.
 */
const MANIFEST = 'bare/android/app/src/main/AndroidManifest.xml';

/**
 * Searched for twice: the bare project must lack it, the whole one must have it.
 */
const APPLE_SIGN_IN = /com\.apple\.developer\.applesignin/;

/**
 * Filters package names and, split at each |, is also the list of five vendors that must all be
 * linked with full settings. Keep it to plain words: a group or an escaped character would break
 * the split.
 */
const VENDOR = /firebase|google-signin|fbsdk|fullstory|stripe/;

/** Made up: enough for the projects to be generated, and good for nothing else. */
const SETTINGS = {
  APP_ID: 'ca.vessimo.app',
  ANDROID_GOOGLE_SERVICES_FILE: './google-services.json',
  IOS_GOOGLE_SERVICES_FILE: './GoogleService-Info.plist',
  EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID: 'web-client',
  EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID: 'vessimo.apps.googleusercontent.com',
  FACEBOOK_APP_ID: '1234',
  FACEBOOK_CLIENT_TOKEN: 'client',
  SESSION_REPLAY_ORG: 'VESSIMO',
  SESSION_REPLAY_VERSION: '1.60.0',
  EXPO_PUBLIC_PAYMENT_PUBLISHABLE_KEY: 'pk_test_vessimo',
  EXPO_PUBLIC_APPLE_PAY_MERCHANT_ID: 'merchant.ca.vessimo',
};

/** Libraries of a whole build can ask for these: a store refuses an app that doesn't say why. */
const REASONS = ['UserTracking', 'Camera', 'PhotoLibrary', 'PhotoLibraryAdd', 'Microphone'].map(
  (subject) => `NS${subject}UsageDescription`,
);

/**
 * Gives each set of settings a folder of its own, so that the four can run at once, and returns
 * the outcome of prebuild without judging it. The settings are spread last, so they win over CI.
 */
async function generate(name: string, settings = {}) {
  const folder = join(FOLDER, name);
  for (const part of ['package.json', 'app.config.js', 'plugins', 'assets/icon']) {
    await cp(part, join(folder, part), { recursive: true });
  }
  // The copies above have made the folder, which writeFile would not do. Both files lie in all
  // four projects, but count only where a setting names them.
  await writeFile(join(folder, SETTINGS.ANDROID_GOOGLE_SERVICES_FILE), '{}');
  await writeFile(join(folder, SETTINGS.IOS_GOOGLE_SERVICES_FILE), '<plist><dict/></plist>');
  // All four projects get this file, but only "copied" sets EXPO_NO_DOTENV to 0; scripts/run.js
  // starts its tasks with 1.
  await cp('.env.example', join(folder, '.env'));
  return run('expo', ['prebuild', '--no-install', folder], { CI: '1', ...settings });
}

/**
 * Generates the phone projects without any setting, from the copied `.env.example` as it is, with all
 * settings, and with the Firebase file of one phone. Then it looks for what would stop their build, a
 * store, or the first start.
 */
export async function phoneProjects(): Promise<Result> {
  // Files left by an earlier run could satisfy a search that the new ones do not. With force, a
  // missing folder is no error.
  await rm(FOLDER, { recursive: true, force: true });
  // Taken out so that "half" names the Android file and none for iOS. Two expectations below
  // compare its two phones.
  const { ANDROID_GOOGLE_SERVICES_FILE } = SETTINGS;
  const runs = await Promise.all([
    generate('bare'),
    generate('copied', { EXPO_NO_DOTENV: '0' }),
    generate('half', { ANDROID_GOOGLE_SERVICES_FILE }),
    generate('whole', SETTINGS),
  ]);
  // Of several failures, the first in the order above is told. The searches are skipped, as a
  // project that was not generated would only add unmet expectations.
  const failed = runs.find(({ succeeded }) => !succeeded);
  if (failed) return { succeeded: false, summary: 'failed', failure: failed.output };

  const [android, ios, withFacebook, wholeAndroid, wholeIos] = await Promise.all([
    linkedVendors('android'),
    linkedVendors('ios'),
    linkedVendors('android', { FACEBOOK_APP_ID: '1' }),
    linkedVendors('android', SETTINGS),
    linkedVendors('ios', SETTINGS),
  ]);
  // Read from the installed packages, so the list follows them without a change here. If nothing
  // matches, holdsEach() gets an empty list and its expectation fails.
  const firebasePods: string[] = [];
  for await (const file of glob('node_modules/@react-native-firebase/*/*.podspec')) {
    firebasePods.push(basename(file, '.podspec'));
  }
  // Each key must read well after "Expected that", for it becomes the failure text: an unmet "iOS
  // has the fonts" is told as "Expected that iOS has the fonts." Keys must differ, or a later one
  // replaces an earlier one. The searches are awaited one after the other.
  const expectations = {
    'Android runs "Vessimo"': await holds('bare/android/**/MainActivity.kt', /"Vessimo"/),
    'iOS runs "Vessimo"': await holds('bare/ios/*/AppDelegate.swift', /"Vessimo"/),
    'no vendor is linked without its settings': android.length + ios.length === 0,
    'nor are their Expo modules': await holds(
      'bare/ios/Podfile',
      /use_expo_modules!\(exclude:.*fbsdk/,
    ),
    'a vendor with settings is linked': withFacebook.join() === 'react-native-fbsdk-next',
    'our notification colour replaces that of the messaging library': await holds(
      MANIFEST,
      /messaging\.default_notification_color[^>]*tools:replace/,
    ),
    'Android has the fonts': await holds('bare/android/**/MainApplication.kt', /"Poppins-Bold"/),
    'Android never mirrors the app': await holds(MANIFEST, /supportsRtl="false"/),
    'whatever a library says of itself': await holds(
      MANIFEST,
      /<application [^>]*tools:replace="android:supportsRtl"/,
    ),
    'Android keeps its window when the text grows': await holds(
      MANIFEST,
      /configChanges="[^"]*\|fontScale\|fontWeightAdjustment\|navigation"/,
    ),
    'Android shows password managers a whole page': await holds(
      'bare/android/**/MainActivity.kt',
      /super\.onCreate\(null\)\n[^]*addOnGlobalFocusChangeListener/,
    ),
    'Android sends no purchase twice, and leaves a dead connection': await holds(
      'bare/android/**/MainApplication.kt',
      /setOkHttpClientFactory[^]*pingInterval[^]*isOneShot\(\) = true[^]*\.method\(request\.method, sentOnce\)[^]*loadReactNative\(this\)/,
    ),
    'Android hands no session to a new phone': await holds(MANIFEST, /dataExtractionRules="@xml/),
    'Android draws over no other app': await holds(
      MANIFEST,
      /SYSTEM_ALERT_WINDOW" tools:node="remove"/,
    ),
    "Android has the notices of the libraries' licences": await holds(
      'bare/android/app/src/main/assets/third-party-notices.txt',
      /\breact-native \d[^]+Copyright/,
    ),
    'iOS has the notices too': await holds(
      'bare/ios/*/project.pbxproj',
      /notices\.txt in Resources/,
    ),
    'iOS says why it asks': await holdsEach('bare/ios/*/Info.plist', REASONS),
    'and says it in French': await holdsEach('bare/ios/*/*/fr.lproj/*.strings', REASONS),
    'iOS has the fonts': await holds('bare/ios/*/Info.plist', /Poppins_700Bold\.ttf/),
    'with all settings every vendor is linked': [wholeAndroid, wholeIos].every((linked) =>
      VENDOR.source.split('|').every((vendor) => linked.some((name) => name.includes(vendor))),
    ),
    'Android starts Firebase': await holds('whole/android/app/build.gradle', /google-services/),
    'iOS starts Firebase': await holds('whole/ios/*/AppDelegate.swift', /FirebaseApp\.configure/),
    'its modules are linked to the compiled React Native': await holdsEach(
      'whole/ios/Podfile.properties.json',
      firebasePods,
    ),
    'one file is enough for its phone': await holds('half/android/app/build.gradle', /google-serv/),
    'the other one does without': !(await holds('half/ios/*/AppDelegate.swift', /FirebaseApp/)),
    'Android has the replay, which waits': await holds(
      'whole/android/app/build.gradle',
      /org 'VESSIMO'[^}]*recordOnStart false/,
    ),
    'so has iOS': await holds('whole/ios/*/Info.plist', /RecordOnStart<\/key>\s*<false/),
    'shrinking goes past what the payment library lacks': await holds(
      'whole/android/app/proguard-rules.pro',
      /^-dontwarn com\.stripe\.android\.pushProvisioning/m,
    ),
    'Android offers its wallet': await holds(
      'whole/android/app/src/main/AndroidManifest.xml',
      /wallet\.api\.enabled/,
    ),
    'web pages get photos on Android, not the payment library': await holds(
      'whole/android/app/src/main/AndroidManifest.xml',
      /<provider android:name="[^"]*StripeFileProvider" tools:node="remove"/,
    ),
    'without an account iOS asks for no sign-in of Apple': !(await holds(
      'bare/ios/*/*.entitlements',
      APPLE_SIGN_IN,
    )),
    'and with one it does': await holds('whole/ios/*/*.entitlements', APPLE_SIGN_IN),
    'iOS offers its wallet': await holds('whole/ios/*/*.entitlements', /merchant\.ca\.vessimo/),
    'Google returns to the iPhone app': await holds('whole/ios/*/Info.plist', /apps\.vessimo/),
    'so does Facebook': await holds('whole/ios/*/Info.plist', /fb1234/),
  };
  const unmet = Object.entries(expectations).filter(([, isMet]) => !isMet);
  return {
    succeeded: unmet.length === 0,
    summary: unmet.length === 0 ? 'generated with and without settings' : 'failed',
    failure: unmet.map(([expectation]) => `Expected that ${expectation}.`).join('\n'),
  };
}

/**
 * True as soon as one matching file contains the text. A pattern that matches no file gives false,
 * so a negated expectation is met then too.
 */
async function holds(files: string, text: RegExp): Promise<boolean> {
  for await (const file of glob(files, { cwd: FOLDER })) {
    // The expressions passed in have no g flag. With one, test() would remember its position and
    // could miss a match in the next file.
    if (text.test(await readFile(join(FOLDER, file), 'utf8'))) return true;
  }
  return false;
}

/**
 * Each word is searched for by itself, so different words may be found in different files. The
 * length is checked first because every() is true for an empty list.
 */
const holdsEach = async (files: string, words: readonly string[]): Promise<boolean> =>
  words.length > 0 &&
  (await Promise.all(words.map((word) => holds(files, new RegExp(word))))).every(Boolean);

/** Asks the tool that Gradle and CocoaPods ask. */
async function linkedVendors(platform: string, settings = {}): Promise<string[]> {
  const question = ['react-native-config', '--json', '--platform', platform];
  const { output } = await run('expo-modules-autolinking', question, settings);
  // The tool may print other lines around its answer, so the first line that is wholly {…} is
  // taken. Without such a line the whole output is parsed, and JSON.parse throws if that is no
  // JSON.
  const [answer = output] = /^\{.*\}$/m.exec(output) ?? [];
  return Object.keys(JSON.parse(answer).dependencies).filter((name) => VENDOR.test(name));
}
