import AxeBuilder from '@axe-core/playwright';
import { test as base, expect, type Page } from '@playwright/test';
import { type Localnet, startLocalnet } from '../../localnet/server';
import { makeWallet, type Stored, type StoredWallet, storeWallets } from './stored-wallets';

interface AppOptions {
  /** Query of the page's address, which sets the device: "os=ios&language=de". */
  device: string;
  /** A developers' page to start with, by its route's name. */
  startPage: string;
  /** What the phone holds at the start; without it the app is freshly installed. */
  stored: Stored | undefined;
}

interface WalletFixtures {
  /** The wallets of `stored`, with their keys and addresses. */
  wallets: StoredWallet[];
  /** The first of them. */
  wallet: StoredWallet;
}

interface LocalnetFixture {
  /** Whether the local network sends its gifts to every wallet that shows up. */
  welcome: boolean;
  localnet: Localnet;
}

/** What axe finds on the page as a story leaves it. Contrast is the palette's business, and a phone scrolls without focus. */
export async function findBarriers(page: Page): Promise<string[]> {
  if (page.isClosed()) return [];
  // The legacy mode looks without opening a second page.
  const axe = new AxeBuilder({ page })
    .setLegacyMode()
    .withTags(['wcag2a', 'wcag2aa'])
    .disableRules(['color-contrast', 'scrollable-region-focusable']);
  const { violations } = await axe.analyze();
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 300)}`));
}

/** A test that has the built app open in a phone-sized page, on a local network of its worker's own. */
export const test = base.extend<AppOptions & WalletFixtures, LocalnetFixture>({
  device: ['', { option: true }],
  startPage: ['', { option: true }],
  stored: [undefined, { option: true }],
  welcome: [false, { option: true, scope: 'worker' }],

  localnet: [
    async ({ welcome }, use) => {
      const localnet = await startLocalnet({ port: 0, appFolder: 'dist/web', welcome, quiet: true });
      await use(localnet);
      await localnet.close();
    },
    { scope: 'worker' },
  ],

  wallets: async ({ localnet, stored }, use) => {
    const wallets: StoredWallet[] = [];
    for (const seed of stored?.wallets ?? []) wallets.push(await makeWallet(localnet, seed, wallets.length));
    await use(wallets);
  },

  wallet: ({ wallets: [wallet] }, use) => {
    if (!wallet) throw new Error('The story has no stored wallet.');
    return use(wallet);
  },

  page: async ({ page, localnet, device, startPage, stored, wallets }, use) => {
    if (stored) await storeWallets(page, localnet, wallets, stored);
    const problems: string[] = [];
    const rate = Number(process.env.SLOWDOWN ?? 1);
    await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate });
    page.on('pageerror', (error) => problems.push(String(error)));
    await page.goto(`${localnet.url}/?page=${startPage}&${device}`);
    await use(page);
    localnet.mendRoutes();
    expect(problems, 'uncaught errors in the page').toEqual([]);
    expect(await findBarriers(page), 'accessibility violations').toEqual([]);
  },
});

export { expect };
