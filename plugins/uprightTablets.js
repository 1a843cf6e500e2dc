const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Without it, tablets from Android 16 on turn the app whatever it asks for. */
module.exports = (config) =>
  withAndroidManifest(config, (native) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults).property = [
      {
        $: {
          'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
          'android:value': 'true',
        },
      },
    ];
    return native;
  });
