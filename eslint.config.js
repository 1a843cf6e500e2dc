/* global __dirname */
const { readdirSync } = require('node:fs');
const { basename, dirname } = require('node:path');
const { defineConfig } = require('eslint/config');

const shared = ['core', 'l10n', 'net', 'platform', 'testing'];
const features = readdirSync(`${__dirname}/src`, { withFileTypes: true })
  .filter((entry) => entry.isDirectory() && !shared.includes(entry.name))
  .map(({ name }) => name);

const devicePackages =
  '^(expo($|-(?!modules))|@react-native-(async-storage|community)/|react-native-(webview|pdf|blob-util)|@noble/|@fontsource)';

const outsidePlatform = [
  {
    regex: devicePackages,
    message: 'Only src/platform/ talks to the device: add or use a door there.',
  },
  {
    regex: '^react-native$',
    importNames: ['Alert'],
    message: 'Dialogs are shown with show() of the modal host.',
  },
];
const ownText = {
  regex: '^react-native$',
  importNames: ['Text', 'TextInput', 'TouchableOpacity'],
  message: 'Use Text, TextInput and Touchable of @/core/ui.',
};
const insides = (names, except = '') => ({
  regex: `^(@/|(\\.\\./)+)(${names.join('|')})/${except}.+`,
  message: 'Use another feature only through its index.ts.',
});
const noFeature = {
  regex: `^(@/|(\\.\\./)+)(${features.join('|')})(/|$)`,
  message: 'Only the entry and features know a feature: features register themselves.',
};
/** The rooms of core that may make calls. The others stand below `net`, which uses them. */
const aboveNet = ['links', 'modal', 'navigation', 'session', 'ui'];
const noUpperRoom = {
  // The names of the dialogs are part of the store.
  regex: `^(@/core/|(\\.\\./)+)(${aboveNet.join('|')})(?!/kinds$)(/|$)`,
  message: 'This room of core stands above net: move what is needed to one below.',
};
const onlyRecords = {
  regex: '^@/net/(?!records$)',
  message: 'This room of core stands below net: it may only know the records of the servers.',
};
const restrict = (patterns) => ({
  'no-restricted-imports': ['error', { patterns }],
});

const moduleName = (file) => basename(file).replace(/(\.(web|android|ios))?\.tsx?$/, '');
/** Macs and Windows take `Clock.tsx` and `clock.ts` for the same module. */
const oneSpelling = {
  create: (context) => ({
    Program(node) {
      const own = moduleName(context.filename);
      const twin = readdirSync(dirname(context.filename))
        .map(moduleName)
        .find((name) => name !== own && name.toLowerCase() === own.toLowerCase());
      if (twin)
        context.report({
          node,
          message: `Macs and Windows take this file for ${twin}: rename one.`,
        });
    },
  }),
};

module.exports = defineConfig([
  require('eslint-config-expo/flat'),
  { ignores: ['dist*', 'public', 'ios', 'android'] },
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { files: { rules: { 'one-spelling': oneSpelling } } },
    rules: {
      'files/one-spelling': 'error',
      // The compiler checks these, in less time.
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
      'import/no-named-as-default-member': 'off',
      // It takes the animations' own values for misused references.
      'react-hooks/refs': 'off',
      // Pictures and fonts are taken in by require.
      '@typescript-eslint/no-require-imports': ['error', { allow: ['\\.\\w+$'] }],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: {
      ...restrict([...outsidePlatform, ownText, insides(features)]),
      'no-console': 'error',
      '@typescript-eslint/no-explicit-any': 'error',
    },
  },
  {
    files: ['src/core/**', 'src/net/**', 'src/l10n/**'],
    rules: restrict([...outsidePlatform, ownText, noFeature]),
  },
  {
    files: ['src/net/**'],
    ignores: ['**/*.test.*'],
    rules: restrict([...outsidePlatform, ownText, noFeature, noUpperRoom]),
  },
  {
    files: ['src/core/*/**'],
    ignores: ['**/*.test.*', ...aboveNet.map((room) => `src/core/${room}/**`)],
    rules: restrict([...outsidePlatform, ownText, noFeature, noUpperRoom, onlyRecords]),
  },
  { files: ['src/core/ui/**'], rules: restrict([...outsidePlatform, noFeature]) },
  { files: ['src/platform/**'], rules: restrict([noFeature]) },
  {
    // What tests every feature registers them, as the entry does.
    files: ['src/testing/**'],
    rules: restrict([...outsidePlatform, ownText, insides(features, '(?!feature$)')]),
  },
  { files: ['src/index.tsx'], rules: { 'no-restricted-imports': 'off' } },
  ...features.map((feature) => ({
    files: [`src/${feature}/**`],
    rules: restrict([...outsidePlatform, ownText, insides(features.filter((f) => f !== feature))]),
  })),
]);
