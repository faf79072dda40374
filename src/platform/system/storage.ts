import SQLiteStorage from 'expo-sqlite/kv-store';
import type { DocumentKey } from './document-owners';

/** The device's key-value storage. Values are texts of any length; a full disk rejects the write. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: DocumentKey, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getKeys(): Promise<string[]>;
}

export const storage: KeyValueStorage = {
  getItem: (key) => SQLiteStorage.getItem(key),
  setItem: (key, value) => SQLiteStorage.setItem(key, value),
  removeItem: (key) => SQLiteStorage.removeItem(key),
  getKeys: () => SQLiteStorage.getAllKeys(),
};
