/*
 * Keeps key-value pairs in expo-sqlite's store. The wrappers call its methods on the object
 * itself, so they keep their `this`.
 */
import SQLiteStorage from 'expo-sqlite/kv-store';
import type { KeyValueStorage } from './types';

export const storage: KeyValueStorage = {
  getItem: (key) => SQLiteStorage.getItem(key),
  setItem: (key, value) => SQLiteStorage.setItem(key, value),
  removeItem: (key) => SQLiteStorage.removeItem(key),
};
