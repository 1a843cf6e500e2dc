// Tests have the development values, also when Jest is started by hand.
process.env.EDITION_DEVELOPMENT = '1';

module.exports = {
  preset: 'jest-expo/web',
  moduleNameMapper: {
    '^react-native$': '<rootDir>/node_modules/react-native-web/dist/cjs/index.js',
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
  },
  transformIgnorePatterns: [
    '/node_modules/(react|react-dom|scheduler|jsdom|@testing-library)/',
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
  testEnvironment: '<rootDir>/test/environment.js',
  setupFiles: ['<rootDir>/test/setup.js', '<rootDir>/test/styles.js'],
  setupFilesAfterEnv: ['<rootDir>/test/patience.js'],
  testTimeout: 60_000,
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/phones/'],
};
