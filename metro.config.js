const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { keepFirstScriptSmall } = require('./scripts/metro/first-script');
const { runModulesOnFirstUse } = require('./scripts/metro/first-use');

const config = getDefaultConfig(__dirname);
keepFirstScriptSmall(config);
runModulesOnFirstUse(config);

// Babel writes this address into the code that it compiles, and the cache would hand it to every later build.
config.cacheVersion = process.env.EXPO_PUBLIC_BOOT_URL ?? '';

// @ton/crypto asks for this package on phones. It is abandoned; a file of ours takes its place.
config.resolver.extraNodeModules = {
  'react-native-fast-pbkdf2': join(__dirname, 'src/platform/libraries/pbkdf2'),
};

module.exports = config;
