import { cp, glob, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';

import { run } from '../command.ts';
import type { Result } from './result.ts';

const FOLDER = 'dist/phone-projects';

const VENDOR = /firebase|google-signin|fbsdk|fullstory/;

/** Generates the phone projects without any setting, and looks for what would stop their build. */
export async function phoneProjects(): Promise<Result> {
  await rm(FOLDER, { recursive: true, force: true });
  for (const part of ['package.json', 'app.config.js', 'plugins', 'assets/icon']) {
    await cp(part, join(FOLDER, part), { recursive: true });
  }
  const { succeeded, output } = await run('expo', ['prebuild', '--no-install', FOLDER], {
    CI: '1',
  });
  if (!succeeded) return { succeeded, summary: 'failed', failure: output };

  const [android, ios, withFacebook] = await Promise.all([
    linkedVendors('android'),
    linkedVendors('ios'),
    linkedVendors('android', { FACEBOOK_APP_ID: '1' }),
  ]);
  const expectations = {
    'Android runs "Vessimo"': await holds('android/**/MainActivity.kt', /"Vessimo"/),
    'iOS runs "Vessimo"': await holds('ios/*/AppDelegate.swift', /"Vessimo"/),
    'no vendor is linked without its settings': android.length + ios.length === 0,
    'nor are their Expo modules': await holds('ios/Podfile', /use_expo_modules!\(exclude:.*fbsdk/),
    'a vendor with settings is linked': withFacebook.join() === 'react-native-fbsdk-next',
    'our notification colour replaces that of the messaging library': await holds(
      'android/app/src/main/AndroidManifest.xml',
      /messaging\.default_notification_color[^>]*tools:replace/,
    ),
    'Android has the fonts': await holds('android/**/MainApplication.kt', /"Poppins-Bold"/),
    'iOS has the fonts': await holds('ios/*/Info.plist', /Poppins_700Bold\.ttf/),
  };
  const unmet = Object.entries(expectations).filter(([, isMet]) => !isMet);
  return {
    succeeded: unmet.length === 0,
    summary: unmet.length === 0 ? 'generated without settings' : 'failed',
    failure: unmet.map(([expectation]) => `Expected that ${expectation}.`).join('\n'),
  };
}

async function holds(files: string, text: RegExp): Promise<boolean> {
  for await (const file of glob(files, { cwd: FOLDER })) {
    if (text.test(await readFile(join(FOLDER, file), 'utf8'))) return true;
  }
  return false;
}

/** Asks the tool that Gradle and CocoaPods ask. */
async function linkedVendors(platform: string, settings = {}): Promise<string[]> {
  const question = ['react-native-config', '--json', '--platform', platform];
  const { output } = await run('expo-modules-autolinking', question, settings);
  const [answer = output] = /^\{.*\}$/m.exec(output) ?? [];
  return Object.keys(JSON.parse(answer).dependencies).filter((name) => VENDOR.test(name));
}
