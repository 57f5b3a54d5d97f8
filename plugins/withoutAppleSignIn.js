const { withEntitlementsPlist } = require('expo/config-plugins');

const { readSettings } = require('./settings');

/**
 * Without an identifier there is no developer's account yet. Xcode then signs no app that asks for
 * Apple's sign-in, not even for a simulator, and each app with the module does.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) =>
  readSettings().APP_ID
    ? config
    : withEntitlementsPlist(config, (project) => {
        delete project.modResults['com.apple.developer.applesignin'];
        return project;
      });
