import { test as base, expect } from '@playwright/test';
import { type Localnet, startLocalnet } from '../../localnet/server';

interface AppOptions {
  /** Query of the page's address, which sets the device: "os=ios&language=de". */
  device: string;
  /** A developers' page to start with, by its route's name. */
  startPage: string;
}

interface LocalnetFixture {
  localnet: Localnet;
}

/** A test that has the built app open in a phone-sized page, on a local network of its worker's own. */
export const test = base.extend<AppOptions, LocalnetFixture>({
  device: ['', { option: true }],
  startPage: ['', { option: true }],

  localnet: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of a fixture's needs from this pattern.
    async ({}, use) => {
      const localnet = await startLocalnet({ port: 0, appFolder: 'dist/web', quiet: true });
      await use(localnet);
      await localnet.close();
    },
    { scope: 'worker' },
  ],

  page: async ({ page, localnet, device, startPage }, use) => {
    const problems: string[] = [];
    page.on('pageerror', (error) => problems.push(String(error)));
    await page.goto(`${localnet.url}/?page=${startPage}&${device}`);
    await use(page);
    expect(problems, 'uncaught errors in the page').toEqual([]);
  },
});

export { expect };
