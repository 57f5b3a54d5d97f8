const { readdirSync, readFileSync } = require('node:fs');
const { mkdir, writeFile } = require('node:fs/promises');
const { dirname, join } = require('node:path');
const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');

const FILE = 'third-party-notices.txt';

const MODULES = dirname(dirname(require.resolve('expo/package.json')));
const LINE = '-'.repeat(80);

/** The licence and notice files of a package, or the licence's name where it brings none. */
function termsOf(folder, licence) {
  const files = readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile() && /^(licen[cs]e|notice|copying)/i.test(entry.name))
    .map(({ name }) => readFileSync(join(folder, name), 'utf8').trim());
  return files.join('\n\n') || `Licence: ${licence}`;
}

/** What the libraries of the app ask to be told with it. Those with the same text share it. */
function writeNotices() {
  const { packages } = JSON.parse(readFileSync(join(MODULES, '.package-lock.json'), 'utf8'));
  const namesByTerms = new Map();
  for (const [path, { version, license, dev, os }] of Object.entries(packages)) {
    // What is made for one system of computers only helps to build the app.
    if (dev || os) continue;
    const terms = termsOf(join(MODULES, '..', path), license);
    const name = `${path.split('node_modules/').at(-1)} ${version}`;
    namesByTerms.set(terms, (namesByTerms.get(terms) ?? new Set()).add(name));
  }
  const notices = [...namesByTerms].map(([terms, names]) => `${[...names].join(', ')}\n\n${terms}`);
  return ['Vessimo is made with these libraries.', ...notices].join(`\n\n${LINE}\n\n`);
}

const withFile = (config, platform, folderOf) =>
  withDangerousMod(config, [
    platform,
    async (project) => {
      const folder = folderOf(project.modRequest);
      await mkdir(folder, { recursive: true });
      await writeFile(join(folder, FILE), writeNotices());
      return project;
    },
  ]);

/**
 * The notices of the libraries' licences go with the phone apps.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) => {
  const onAndroid = withFile(config, 'android', ({ platformProjectRoot }) =>
    join(platformProjectRoot, 'app/src/main/assets'),
  );
  const onBoth = withFile(onAndroid, 'ios', ({ platformProjectRoot, projectName }) =>
    join(platformProjectRoot, projectName),
  );
  return withXcodeProject(onBoth, (project) => {
    const { projectName } = project.modRequest;
    project.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: join(projectName, FILE),
      groupName: projectName,
      project: project.modResults,
      isBuildFile: true,
    });
    return project;
  });
};
