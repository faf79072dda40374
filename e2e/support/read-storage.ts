import type { Page } from '@playwright/test';
import type { WalletConfig } from '../../src/wallet/model/wallet-config';
import type { StoredWallet } from './stored-wallets';

/** The documents of the key-value storage: all, or the one of that key. */
export const readStorage = (page: Page, key?: string) =>
  page.evaluate(
    (key) =>
      new Promise<string[]>((resolve) => {
        const opening = indexedDB.open('verdane-storage');
        opening.onsuccess = () => {
          const reading = opening.result.transaction('items').objectStore('items').getAll(key);
          reading.onsuccess = () => resolve(reading.result);
        };
      }),
    key,
  );

export async function readWallets(page: Page): Promise<WalletConfig[]> {
  const list = (await readStorage(page)).find((document) => document.includes('"selectedIdentifier"'));
  return list ? JSON.parse(list).wallets : [];
}

export const readNames = async (page: Page) => (await readWallets(page)).map(({ name }) => name);

/** Runs in the page: every item of the browser's stand-ins for a phone's stores, with the keychain opened. */
async function readStores() {
  const readAll = (database: string, table: string) =>
    new Promise<[string, unknown][]>((resolve) => {
      const opening = indexedDB.open(database);
      opening.onsuccess = () => {
        const store = opening.result.transaction(table).objectStore(table);
        const [keys, values] = [store.getAllKeys(), store.getAll()];
        values.onsuccess = () =>
          resolve(keys.result.map((key, index) => [String(key), values.result[index]]));
      };
    });
  const [[, key] = []] = await readAll('verdane-secure-store-keys', 'keys');
  const sealed = await readAll('verdane-secure-store', 'items');
  const opened = sealed.map(async ([name, item]) => {
    const { iv, sealed: bytes } = item as { iv: BufferSource; sealed: BufferSource };
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key as CryptoKey, bytes);
    return [name, new TextDecoder().decode(text)];
  });
  return {
    storage: (await readAll('verdane-storage', 'items')) as [key: string, text: string][],
    keychain: (await Promise.all(opened)) as [name: string, text: string][],
  };
}

export const readPhone = (page: Page) => page.evaluate(readStores);

/** All that the phone still holds of a wallet: its addresses in any form, its keys, its name, its identifier. */
export async function findTraces(page: Page, { record, address, mnemonic, keyPair }: StoredWallet) {
  const { storage, keychain } = await readPhone(page);
  const traces = [
    record.identifier,
    record.name,
    record.pubkey,
    mnemonic,
    keyPair.secretKey.toString('hex'),
    address.hash.toString('hex'),
    // What all friendly forms have in common.
    address.toString().slice(4, 44),
  ];
  const items = [...storage, ...keychain].map((item) => item.join(': '));
  return items.filter((item) => traces.some((trace) => item.includes(trace)));
}
