const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { runModulesOnFirstUse } = require('../../scripts/metro/first-use');

const config = getDefaultConfig(__dirname);
runModulesOnFirstUse(config);
// The packages are those of the app.
config.watchFolders = [path.join(__dirname, '../../node_modules')];

module.exports = config;
