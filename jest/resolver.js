const path = require('node:path');
const resolve = require('react-native-reanimated/jest/resolver');

const SOURCE = path.join(__dirname, '../src');

/**
 * Our own services have two faces, and tests take the browser's: the phone's needs a phone. Packages
 * are read as on a phone, but for the identity client: only its edition for Node is one that Jest reads.
 */
module.exports = (request, options) => {
  if (/^@?firebase\//.test(request)) {
    return options.defaultResolver(request, {
      ...options,
      conditions: ['node', 'require', 'default'],
    });
  }
  // The preset has turned "@/…" into a whole path by now.
  const isOurs =
    request.startsWith(SOURCE) ||
    (request.startsWith('.') && !options.basedir.includes('node_modules'));
  if (!isOurs) return resolve(request, options);
  return options.defaultResolver(request, {
    ...options,
    extensions: options.extensions?.filter((extension) => !extension.includes('native')),
  });
};
