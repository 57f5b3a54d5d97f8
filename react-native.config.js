// Android Studio and Xcode read this file too, and know nothing of `.env`.
require('@expo/env').load(__dirname, { silent: true });
const { packagesLeftOut } = require('./plugins/vendors');

const dependencies = {};
for (const platform of ['android', 'ios']) {
  for (const name of packagesLeftOut(platform)) {
    dependencies[name] = { platforms: { ...dependencies[name]?.platforms, [platform]: null } };
  }
}

/** Keeps the vendors without settings from being linked. */
module.exports = { dependencies };
