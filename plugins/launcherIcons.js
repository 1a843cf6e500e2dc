const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');
const { default: withIcons } = require('expo-alternate-app-icons/app.plugin');

const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/**
 * Android shows another icon by another entrance in place of the main one, which is closed then:
 * each has to take the links as well. What is added first sees what all others have made of the
 * manifest.
 */
const withLinks = (config) =>
  withAndroidManifest(config, (native) => {
    const filters = getMainActivityOrThrow(native.modResults)['intent-filter'];
    for (const entrance of getMainApplicationOrThrow(native.modResults)['activity-alias'])
      entrance['intent-filter'] = filters;
    return native;
  });

const iconOf = (name) => ({
  name: name[0].toUpperCase() + name.slice(1),
  ios: `./assets/launcherIcons/${name}.png`,
  android: {
    foregroundImage: `./assets/launcherIcons/${name}Adaptive.png`,
    backgroundColor: '#FFFFFF',
  },
});

/** The icons that the app can change to; each has two pictures in assets/launcherIcons. */
module.exports = (config, names) =>
  names.length ? withIcons(withLinks(config), names.map(iconOf)) : config;
