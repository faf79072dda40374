import 'fake-indexeddb/auto';

// Tests run in Node.js; with these the stand-ins find what they need of a browser.
const stored = new Map<string, string>();
const cloneData = globalThis.structuredClone;

Object.assign(globalThis, {
  localStorage: {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => void stored.set(key, value),
  },
  // The database clones what it keeps, and the clone function that Expo installs knows only plain data.
  structuredClone: <T>(value: T) => (value instanceof CryptoKey ? value : cloneData(value)),
});
