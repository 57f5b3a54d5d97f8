const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

const changeText = require('./changeText');

const COMPONENT = 'Vessimo';

/**
 * The generated phone projects run a component called "main"; ours is registered as "Vessimo".
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) => {
  const onAndroid = withMainActivity(config, (project) => {
    changeText(project.modResults, /(getMainComponentName\(\)[^"]*)"\w+"/, `$1"${COMPONENT}"`);
    return project;
  });
  return withAppDelegate(onAndroid, (project) => {
    if (!project.modResults.contents.includes('reactNativeFactoryModuleName')) {
      changeText(
        project.modResults,
        /class AppDelegate:[^{]*\{\n/,
        `$&  let reactNativeFactoryModuleName = "${COMPONENT}"\n\n`,
      );
    }
    return project;
  });
};
