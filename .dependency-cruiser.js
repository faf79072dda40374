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

const upwards = layers.slice(1).map((layer, index) => ({
  name: `${layer.replace('src/', '')}-imports-upwards`,
  severity: 'error',
  from: { path: `^${layer}/` },
  to: { path: `^(${layers.slice(0, index + 1).join('|')})/` },
}));

/** The engine runs without a component kit. Of one it only knows the wallet colours' type. */
const kitInEngine = {
  name: 'engine-imports-component-kit',
  severity: 'error',
  from: { path: '^src/wallet/' },
  to: { path: '^(src/legacy-uikit|uikit)/', dependencyTypesNot: ['type-only'] },
};

/** What two features use lies in `src/shared`. The developers' pages show parts of any feature. */
const betweenFeatures = {
  name: 'feature-imports-from-another',
  severity: 'error',
  from: { path: '^src/screens/([^/]+)/', pathNot: '^src/screens/dev/' },
  to: { path: '^src/screens/', pathNot: '^src/screens/$1/' },
};

/** They run in the phone's engine, where nothing of Node.js is. */
const playedNativeHalves = {
  name: 'played-native-half-imports-from-outside',
  severity: 'error',
  from: { path: '^phone/native/' },
  to: { pathNot: '^phone/native/', dependencyTypesNot: ['type-only'] },
};

module.exports = {
  forbidden: [...upwards, kitInEngine, betweenFeatures, playedNativeHalves],
  options: {
    doNotFollow: { path: 'node_modules' },
    // Imports of types count too.
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
  },
};
