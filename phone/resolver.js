const resolve = require('react-native-reanimated/jest/resolver');

const { sourceExts } = require('../metro.config').resolver;

const placeOf = (extension) => sourceExts.indexOf(extension.split('.').at(-1));

/** Jest looks for the phones' own files first. The bundler goes by ending: `x.ts` before `x.native.tsx`. */
module.exports = (request, options) => {
  const extensions = options.extensions?.toSorted((one, other) => placeOf(one) - placeOf(other));
  return resolve(request, { ...options, extensions });
};
