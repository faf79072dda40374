// The noble, scure and Expo packages ship modules that Node.js can't require as they are.
const transformed = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@react-navigation/.*',
  '@gorhom/.*',
  '@shopify/.*',
  '@noble/.*',
  '@scure/.*',
  '@reduxjs/toolkit',
  'immer',
  'react-redux',
  'idb-keyval',
  'qr',
  'lottie-react-native',
  'standard-navigation',
  'uuid',
].join('|');
const transformIgnorePatterns = [`/node_modules/(?!(${transformed}))`];

module.exports = {
  // The first tests on a fresh machine pay for compiling what they import, the local network's contracts included.
  testTimeout: 120_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      testEnvironment: '<rootDir>/jest.environment.js',
      testEnvironmentOptions: { customExportConditions: ['require', 'react-native'] },
      testMatch: ['<rootDir>/{src,uikit}/**/*.test.ts?(x)'],
      setupFiles: ['<rootDir>/jest.setup.js'],
      transformIgnorePatterns,
    },
    {
      displayName: 'node',
      testEnvironment: '<rootDir>/jest.environment.js',
      testMatch: ['<rootDir>/{localnet,scripts}/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': 'babel-jest' },
      transformIgnorePatterns,
    },
  ],
};
