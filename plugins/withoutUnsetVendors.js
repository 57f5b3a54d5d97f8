const { withPodfile } = require('expo/config-plugins');

const changeText = require('./changeText');
const { packagesLeftOut } = require('./vendors');

/**
 * On iPhones some vendors also bring a module of Expo's kind, for which `react-native.config.js` does
 * not hold.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) =>
  withPodfile(config, (project) => {
    const names = JSON.stringify(packagesLeftOut('ios'));
    changeText(project.modResults, /use_expo_modules!.*/, `use_expo_modules!(exclude: ${names})`);
    return project;
  });
