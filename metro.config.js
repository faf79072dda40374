const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// @ton/crypto asks for this package on phones. It is abandoned; a file of ours takes its place.
config.resolver.extraNodeModules = {
  'react-native-fast-pbkdf2': join(__dirname, 'src/platform/pbkdf2'),
};

module.exports = config;
