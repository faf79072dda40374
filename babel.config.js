const { splitKitImports } = require('./scripts/metro/kit-imports');

/**
 * The plugin lengthens its `importForwarding` with every file that it compiles. As an ordinary option that would
 * change the keys of Jest's cache all the time, and each run would compile everything anew.
 */
function workletOptions(options) {
  let importForwarding;
  return Object.defineProperty(options, 'importForwarding', {
    get: () => importForwarding,
    set: (value) => {
      importForwarding ??= value;
    },
  });
}

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  const lacksImport = api.caller((caller) => caller?.supportsDynamicImport === false);
  const isRelease = api.caller((caller) => caller?.bundler === 'metro' && caller.isDev === false);
  return {
    presets: [['babel-preset-expo', { worklets: false }]],
    plugins: [
      ...(isRelease ? [splitKitImports] : []),
      // Metro splits the script at `import()`; Jest only knows `require`.
      ...(lacksImport ? ['@babel/plugin-transform-dynamic-import'] : []),
      // A browser doesn't read the worklets' native data; leaving it out makes the script a good deal smaller.
      ['react-native-worklets/plugin', workletOptions({ omitNativeOnlyData: isWeb })],
    ],
  };
};
