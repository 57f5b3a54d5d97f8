const { readFile, writeFile } = require('node:fs/promises');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const RULE = '-dontwarn com.stripe.android.pushProvisioning.**';

/**
 * The payment library names classes that only come with another one, for issuing cards. Shrinking a
 * release build stops there unless it is told not to mind.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    async (project) => {
      const file = join(project.modRequest.platformProjectRoot, 'app/proguard-rules.pro');
      const rules = await readFile(file, 'utf8');
      if (!rules.includes(RULE)) await writeFile(file, `${rules.trimEnd()}\n\n${RULE}\n`);
      return project;
    },
  ]);
