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

// Where the browser measures what lies under another screen, modules of ours take over: they say why.
const kit = path.join(__dirname, 'src/components/kit');
const MEASURING = [
  ['flash-list', './utils/measureLayout', path.join(kit, 'lists/measureWhileCovered.ts')],
  [
    'react-native-web',
    '../../modules/useElementLayout',
    path.join(kit, 'layout/layoutWhileCovered.ts'),
  ],
];
config.resolver.resolveRequest = (context, name, platform) => {
  const [, , filePath] =
    (platform === 'web' &&
      MEASURING.find(
        ([library, module]) => name === module && context.originModulePath.includes(library),
      )) ||
    [];
  return filePath
    ? { type: 'sourceFile', filePath }
    : context.resolveRequest(context, name, platform);
};

module.exports = config;
