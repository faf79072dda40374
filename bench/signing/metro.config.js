const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { keepFirstScriptSmall } = require('../../scripts/metro/first-script');

const config = getDefaultConfig(__dirname);
keepFirstScriptSmall(config);
// The code and the packages are those of the app.
config.watchFolders = [path.join(__dirname, '../..')];

module.exports = config;
