import type { Page } from '@playwright/test';
import type { WalletConfig } from '../../src/wallet/model/wallet-config';

/** All documents of the key-value storage. */
export const readStorage = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<string[]>((resolve) => {
        const opening = indexedDB.open('verdane-storage');
        opening.onsuccess = () => {
          const reading = opening.result.transaction('items').objectStore('items').getAll();
          reading.onsuccess = () => resolve(reading.result);
        };
      }),
  );

export async function readWallets(page: Page): Promise<WalletConfig[]> {
  const list = (await readStorage(page)).find((document) => document.includes('"selectedIdentifier"'));
  return list ? JSON.parse(list).wallets : [];
}

export const readNames = async (page: Page) => (await readWallets(page)).map(({ name }) => name);
