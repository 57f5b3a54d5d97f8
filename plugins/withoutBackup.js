const { mkdir, writeFile } = require('node:fs/promises');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const PLACES = ['root', 'file', 'database', 'sharedpref', 'external'];
const nothing = PLACES.map((place) => `    <exclude domain="${place}" path="." />\n`).join('');

const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${nothing}  </cloud-backup>
  <device-transfer>
${nothing}  </device-transfer>
</data-extraction-rules>
`;

/**
 * The saved state holds who is signed in, and stays on the phone. `allowBackup` alone no longer keeps
 * it from a new phone that is set up from the old one.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) => {
  const withRules = withDangerousMod(config, [
    'android',
    async (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      await mkdir(folder, { recursive: true });
      await writeFile(join(folder, 'data_extraction_rules.xml'), RULES);
      return project;
    },
  ]);
  return withAndroidManifest(withRules, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules';
    return project;
  });
};
