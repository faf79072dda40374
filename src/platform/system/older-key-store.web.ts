/*
 * Reads and removes the older keys in the browser's local storage, under their own prefix.
 */
import type { OlderKeyStore } from './older-key-store';

const keyOf = (name: string) => `older-key-store/${name}`;

export const olderKeyStore: OlderKeyStore = {
  getItem: async (name) => window.localStorage.getItem(keyOf(name)),
  removeItem: async (name) => window.localStorage.removeItem(keyOf(name)),
};
