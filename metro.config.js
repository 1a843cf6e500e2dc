const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// The edition's values are written into the compiled modules, which the cache would otherwise
// hand to the next edition.
const settings = Object.entries(process.env).filter(([name]) =>
  /^(EDITION|EXPO_PUBLIC)_/.test(name),
);
config.cacheVersion = JSON.stringify([
  settings.sort(),
  readFileSync(`${__dirname}/app.config.ts`, 'utf8'),
]);

module.exports = config;
