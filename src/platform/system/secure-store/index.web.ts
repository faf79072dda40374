/*
 * Keeps the secure store's items in IndexedDB, each sealed with AES-GCM under one key that lies in
 * a database of its own. A write asks the user if the item is to be protected, seals the text and
 * hands the result to `writeToDisk`. A read goes the other way and asks according to the flag
 * stored with the item, not the caller's options.
 */
import { createStore, del, get, set, update } from 'idb-keyval';
import { playedBiometry } from '@/platform/window-device/playedBiometry';
import { writeToDisk } from '@/platform/window-device/writeToDisk';
import { SecureStoreError } from './SecureStoreError';
import type { SecureItemOptions, SecureStore } from './types';

interface SealedItem {
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
  isProtected: boolean;
}

const items = createStore('verdane-secure-store', 'items');
/**
 * `createStore` makes its object store only when it creates the database, so a second store needs
 * a second database.
 */
const keys = createStore('verdane-secure-store-keys', 'keys');
const KEY_NAME = 'items';

/** The key never leaves the browser's own keeping: scripts can use it, not read it. */
async function getKey(): Promise<CryptoKey> {
  const stored = await get<CryptoKey>(KEY_NAME, keys);
  if (stored) {
    return stored;
  }
  // Made before `update`, whose callback must answer at once: an IndexedDB transaction doesn't
  // stay open while a key is generated.
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  let key = created;
  // Two first writes, maybe in two tabs, must end up with one key.
  await update<CryptoKey>(KEY_NAME, (known) => (key = known ?? created), keys);
  return key;
}

function askUser(): void {
  if (!playedBiometry.enrolled || playedBiometry.answer === 'fail') {
    throw new SecureStoreError('failed');
  }
  if (playedBiometry.answer === 'cancel') {
    throw new SecureStoreError('cancelled');
  }
}

/**
 * 'item' becomes '/item', and with the service 'VDProtected' it becomes 'VDProtected/item', so the
 * two never meet.
 */
function nameOf(key: string, { service = '' }: SecureItemOptions = {}): string {
  return `${service}/${key}`;
}

export const secureStore: SecureStore = {
  async getItem(key, options) {
    const item = await get<SealedItem>(nameOf(key, options), items);
    if (!item) {
      return null;
    }
    if (item.isProtected) {
      askUser();
    }
    const opened = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: item.iv }, await getKey(), item.sealed);
    return new TextDecoder().decode(opened);
  },
  async setItem(key, value, options) {
    const isProtected = options?.requireAuthentication ?? false;
    if (isProtected) {
      askUser();
    }
    // AES-GCM must not see the same IV twice under one key, so each write draws a new one.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(value);
    const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getKey(), text);
    await writeToDisk(() => set(nameOf(key, options), { iv, sealed, isProtected }, items));
  },
  removeItem: (key, options) => del(nameOf(key, options), items),
};
