require('./src/platform/polyfills');

// Packages whose native half is missing under Jest, each mocked once for every test.

jest.mock('expo-sqlite/kv-store', () => {
  class SQLiteStorage {
    items = new Map();
    getItemSync = (key) => this.items.get(key) ?? null;
    setItemSync = (key, value) => void this.items.set(key, value);
    getItem = async (key) => this.getItemSync(key);
    setItem = async (key, value) => this.setItemSync(key, value);
    removeItem = async (key) => void this.items.delete(key);
  }
  return { __esModule: true, SQLiteStorage, default: new SQLiteStorage() };
});

jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));

jest.mock('expo-crypto', () => ({
  randomUUID: () => require('node:crypto').randomUUID(),
  getRandomValues: (array) => require('node:crypto').webcrypto.getRandomValues(array),
}));

jest.mock('expo-clipboard', () => {
  let text = '';
  return {
    getStringAsync: jest.fn(async () => text),
    setStringAsync: jest.fn(async (value) => {
      text = value;
      return true;
    }),
  };
});

jest.mock('expo-local-authentication', () => ({
  AuthenticationType: { FINGERPRINT: 1, FACIAL_RECOGNITION: 2, IRIS: 3 },
  supportedAuthenticationTypesAsync: jest.fn(async () => [2]),
  isEnrolledAsync: jest.fn(async () => true),
  authenticateAsync: jest.fn(async () => ({ success: true })),
}));
