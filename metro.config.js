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

// The browser's long lists measure with a module of ours, which says why.
const MEASURING = path.join(__dirname, 'src/components/kit/lists/measureWhileCovered.ts');
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' &&
  name === './utils/measureLayout' &&
  context.originModulePath.includes('flash-list')
    ? { type: 'sourceFile', filePath: MEASURING }
    : context.resolveRequest(context, name, platform);

module.exports = config;
