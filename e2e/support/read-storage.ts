import type { Page } from '@playwright/test';
import type { WalletConfig } from '../../src/wallet/model/wallet-config';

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
