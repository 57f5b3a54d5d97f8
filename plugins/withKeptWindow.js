const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Larger or bolder text, and a keyboard that connects. Not `density`: borders and corners would keep
 * their old size.
 */
const CHANGES = ['fontScale', 'fontWeightAdjustment', 'navigation'];

/**
 * Android makes the window anew after a change that isn't listed: the page and what was typed are gone.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const listed = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...listed, ...CHANGES])].join('|');
    return project;
  });
