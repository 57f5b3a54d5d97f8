const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * The app is never mirrored, whatever a vendor's library says of itself: Android's build stops where the
 * two differ and neither replaces the other.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    project.modResults = AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['tools:replace'] = 'android:supportsRtl';
    return project;
  });
