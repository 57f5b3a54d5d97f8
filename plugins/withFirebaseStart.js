const { withAppDelegate, withPodfileProperties } = require('expo/config-plugins');

const changeText = require('./changeText');

/**
 * Starts Firebase on iPhones. Its own plugin looks for a place that the generated project no longer
 * has, and leaves it out.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) => {
  const asFrameworks = withPodfileProperties(config, (project) => {
    project.modResults['ios.useFrameworks'] = 'static';
    return project;
  });
  return withAppDelegate(asFrameworks, (project) => {
    if (!project.modResults.contents.includes('FirebaseApp.configure()')) {
      changeText(
        project.modResults,
        /^ *let delegate = ReactNativeDelegate\(\)\n/m,
        '    FirebaseApp.configure()\n$&',
      );
    }
    return project;
  });
};
