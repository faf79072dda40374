/** Top to bottom: a layer imports only those after it. What would run upwards goes through a port. */
const layers = [
  'src/app',
  'src/screens',
  'src/shared',
  'src/tonconnect',
  'src/store',
  'src/navigation',
  'src/wallet',
  'src/legacy-uikit',
  'uikit',
  'src/i18n',
  'src/utils',
  'src/platform',
];

module.exports = {
  forbidden: layers.slice(1).map((layer, index) => ({
    name: `${layer.replace('src/', '')}-imports-upwards`,
    severity: 'error',
    from: { path: `^${layer}/` },
    to: { path: `^(${layers.slice(0, index + 1).join('|')})/` },
  })),
  options: {
    doNotFollow: { path: 'node_modules' },
    // Imports of types count too.
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
  },
};
