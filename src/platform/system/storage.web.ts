import { createStore, del, get, keys, set } from 'idb-keyval';
import { writeToDisk } from '../window-device/writeToDisk';
import type { KeyValueStorage } from './storage';

// Local storage ends at five million characters; histories are longer than that.
const store = createStore('verdane-storage', 'items');

export const storage: KeyValueStorage = {
  getItem: async (key) => (await get<string>(key, store)) ?? null,
  setItem: (key, value) => writeToDisk(() => set(key, value, store)),
  removeItem: (key) => del(key, store),
  getKeys: () => keys<string>(store),
};
