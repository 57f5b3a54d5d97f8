const { readFile, writeFile } = require('node:fs/promises');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const RULE = '-dontwarn com.stripe.android.pushProvisioning.**';

const FILE_PROVIDER = 'com.reactnativestripesdk.StripeFileProvider';

/**
 * The payment library names classes that only come with another one, for issuing cards. Shrinking a
 * release build stops there unless it is told not to mind.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) =>
  withDangerousMod(withoutFileProvider(config), [
    'android',
    async (project) => {
      const file = join(project.modRequest.platformProjectRoot, 'app/proguard-rules.pro');
      const rules = await readFile(file, 'utf8');
      if (!rules.includes(RULE)) await writeFile(file, `${rules.trimEnd()}\n\n${RULE}\n`);
      return project;
    },
  ]);

/**
 * The library hands out a file that the app never asks for, under the address by which web pages get a
 * photo from the camera.
 */
function withoutFileProvider(config) {
  return withAndroidManifest(config, (project) => {
    project.modResults = AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    // The manifest of an earlier `prebuild` has it already.
    const others = (application.provider ?? []).filter(
      ({ $ }) => $['android:name'] !== FILE_PROVIDER,
    );
    const removed = { $: { 'android:name': FILE_PROVIDER, 'tools:node': 'remove' } };
    application.provider = [...others, removed];
    return project;
  });
}
