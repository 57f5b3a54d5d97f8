const { withAppDelegate, withPlugins, withPodfileProperties } = require('expo/config-plugins');

const changeText = require('./changeText');
const { packagesLeftOut } = require('./vendors');

const PODS = ['RNFBApp', 'RNFBAnalytics', 'RNFBCrashlytics', 'RNFBMessaging', 'RNFBRemoteConfig'];

/**
 * Firebase, on each platform that has its file. Firebase's own plugins stop where one is missing.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) => {
  const android = { ...config.mods?.android };
  const ios = { ...config.mods?.ios };
  const whole = withPlugins(config, [
    // With the static frameworks that are asked for below, its libraries come as pods.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    '@react-native-firebase/crashlytics',
    withStartOnIPhones,
  ]);
  const isLeftOut = (platform) => packagesLeftOut(platform).includes('@react-native-firebase/app');
  if (isLeftOut('android')) whole.mods.android = android;
  if (isLeftOut('ios')) whole.mods.ios = ios;
  return whole;
};

/** Its own plugin looks for a place that the generated project no longer has, and leaves it out. */
function withStartOnIPhones(config) {
  const asFrameworks = withPodfileProperties(config, (project) => {
    project.modResults['ios.useFrameworks'] = 'static';
    // As frameworks they can't use React Native, which comes compiled.
    project.modResults['ios.forceStaticLinking'] = JSON.stringify(PODS);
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
}
