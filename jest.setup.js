require('./src/platform/libraries/polyfills');

// The routes of sheets carry their components on purpose, since no navigation state is ever stored.
const { warn } = console;
console.warn = (message, ...rest) => {
  if (!String(message).startsWith('Non-serializable values were found')) warn(message, ...rest);
};

// Packages whose native half is missing under Jest, each mocked once for every test: a phone that works.

jest.mock('expo-sqlite/kv-store', () => {
  class SQLiteStorage {
    items = new Map();
    getItemSync = (key) => this.items.get(key) ?? null;
    setItemSync = (key, value) => void this.items.set(key, value);
    getItem = async (key) => this.getItemSync(key);
    setItem = async (key, value) => this.setItemSync(key, value);
    removeItem = async (key) => void this.items.delete(key);
    getAllKeys = async () => [...this.items.keys()];
  }
  return { __esModule: true, SQLiteStorage, default: new SQLiteStorage() };
});

jest.mock('expo-secure-store', () => {
  const items = new Map();
  const nameOf = (key, options) => `${options?.keychainService ?? ''}/${key}`;
  return {
    getItemAsync: jest.fn(async (key, options) => items.get(nameOf(key, options)) ?? null),
    setItemAsync: jest.fn(async (key, value, options) => void items.set(nameOf(key, options), value)),
    deleteItemAsync: jest.fn(async (key, options) => void items.delete(nameOf(key, options))),
  };
});

jest.mock('expo-local-authentication', () => ({
  AuthenticationType: { FINGERPRINT: 1, FACIAL_RECOGNITION: 2, IRIS: 3 },
  SecurityLevel: { NONE: 0, SECRET: 1, BIOMETRIC_WEAK: 2, BIOMETRIC_STRONG: 3 },
  supportedAuthenticationTypesAsync: jest.fn(async () => [2]),
  getEnrolledLevelAsync: jest.fn(async () => 3),
  authenticateAsync: jest.fn(async () => ({ success: true })),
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

jest.mock('expo-crypto', () => ({
  randomUUID: () => require('node:crypto').randomUUID(),
  getRandomValues: (array) => require('node:crypto').webcrypto.getRandomValues(array),
}));

jest.mock('react-native-quick-crypto', () => require('node:crypto'));

jest.mock('expo-network', () => ({
  getNetworkStateAsync: jest.fn(async () => ({ isConnected: true })),
  addNetworkStateListener: jest.fn(() => ({ remove() {} })),
}));

jest.mock('expo-notifications', () => {
  const granted = { granted: true, canAskAgain: true };
  return {
    getPermissionsAsync: jest.fn(async () => granted),
    requestPermissionsAsync: jest.fn(async () => granted),
    getDevicePushTokenAsync: jest.fn(async () => ({ data: 'push-token' })),
    registerTaskAsync: jest.fn(async () => null),
    addNotificationResponseReceivedListener: jest.fn(() => ({ remove() {} })),
    getLastNotificationResponse: jest.fn(() => null),
    clearLastNotificationResponse: jest.fn(),
    getPresentedNotificationsAsync: jest.fn(async () => []),
    dismissNotificationAsync: jest.fn(async () => {}),
  };
});

jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));

jest.mock('@gorhom/bottom-sheet', () => ({
  __esModule: true,
  ...require('@gorhom/bottom-sheet/mock'),
  useBottomSheetGestureHandlers: () => ({
    handlePanGestureHandler: {
      handleOnStart() {},
      handleOnChange() {},
      handleOnEnd() {},
      handleOnFinalize() {},
    },
  }),
}));

jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
