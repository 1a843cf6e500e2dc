const { IOSConfig, withXcodeProject } = require('expo/config-plugins');
const locales = require('../src/l10n/permissionTexts.json');

/**
 * What iOS shows when it asks for a permission, in the language of the phone. As `locales` in
 * app.config.ts the texts would also come with each bundle.
 */
module.exports = (config) =>
  withXcodeProject(config, async (native) => {
    const project = { projectRoot: native.modRequest.projectRoot, project: native.modResults };
    native.modResults = await IOSConfig.Locales.setLocalesAsync({ ...native, locales }, project);
    return native;
  });
