const { getDefaultConfig } = require('expo/metro-config');
const { FileStore } = require('@expo/metro/metro-cache');
const path = require('node:path');

const config = getDefaultConfig(__dirname);

// Beside the packages, where a restart of the computer doesn't sweep it away: from it the app is
// built again within seconds.
config.cacheStores = [new FileStore({ root: path.join(__dirname, 'node_modules/.cache/metro') })];

// A module runs when it is first used, not when the app starts: most screens are not opened at once.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The browser's fonts.
config.resolver.assetExts.push('woff2');

// Modules of two libraries that the browser build replaces with ours. They are no public names, so an
// update of the library can move them: the build then fails here. Each replacement says when it can go.
const kit = path.join(__dirname, 'src/components/kit');
const REPLACED = [
  {
    library: 'flash-list',
    module: './utils/measureLayout',
    filePath: path.join(kit, 'lists/measureWhileCovered.ts'),
  },
  {
    library: 'react-native-web',
    module: '../../modules/useElementLayout',
    filePath: path.join(kit, 'layout/layoutWhileCovered.ts'),
  },
];
const found = new Set();
config.resolver.resolveRequest = (context, name, platform) => {
  const replacement =
    platform === 'web' &&
    REPLACED.find(
      ({ library, module }) => name === module && context.originModulePath.includes(library),
    );
  if (!replacement) return context.resolveRequest(context, name, platform);
  found.add(replacement);
  return { type: 'sourceFile', filePath: replacement.filePath };
};

const isBrowserBuild = process.argv.includes('export') && process.argv.includes('web');
process.once('exit', (code) => {
  if (code !== 0 || !isBrowserBuild) return;
  for (const { library, module } of REPLACED.filter((replacement) => !found.has(replacement))) {
    console.error(
      `metro.config.js replaces ${module} of ${library}, which nothing asks for any more.`,
    );
    process.exitCode = 1;
  }
});

module.exports = config;
