import { setTimeout as sleep } from 'node:timers/promises';
import { chromium } from '@playwright/test';
import { toNano } from '@ton/core';
import { makeWallet, storeWallets } from '../../e2e/support/stored-wallets';
import { type Localnet, startLocalnet } from '../../localnet/server';
import { findChromium } from '../../scripts/lib/chromium.mjs';
import type { Figure } from '../figure';

const WALLETS = 5;
const BURST = 10;
const QUIET_MS = 2000;

interface Request {
  method: string;
  path: string;
  query: { tokens?: string };
  at: number;
}

/** The TON price has a timer of its own. Preflights and the app's own pictures only a browser asks for. */
async function listRequests({ url }: Localnet) {
  const requests = (await (await fetch(`${url}/localnet/requests`)).json()) as Request[];
  return requests.filter(
    ({ method, path, query }) =>
      method !== 'OPTIONS' && !path.startsWith('/assets/') && query.tokens !== 'TON',
  );
}

/** What the app asks for from the start of `cause` until it falls silent. */
async function requestsAfter(localnet: Localnet, cause: () => Promise<unknown>) {
  const before = (await listRequests(localnet)).length;
  await cause();
  const causedAt = Date.now();
  for (;;) {
    await sleep(QUIET_MS);
    const requests = (await listRequests(localnet)).slice(before);
    const last = requests.at(-1);
    if (!last) throw new Error('The app asked for nothing.');
    if (Date.now() - last.at >= QUIET_MS) return { requests, causedAt };
  }
}

/** What an account event costs an app with several wallets, and how soon it is followed. */
export async function refresh(): Promise<Figure[]> {
  const localnet = await startLocalnet({ port: 0, appFolder: 'dist/web', welcome: false, quiet: true });
  const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  // tsx wraps named functions in this helper, also those that are sent to the page.
  await page.addInitScript('globalThis.__name = (value) => value');
  const wallets = [];
  for (let index = 0; index < WALLETS; index++) {
    wallets.push(await makeWallet(localnet, { version: 'v5R1', ton: 1 }, index));
  }
  await storeWallets(page, localnet, wallets);
  await requestsAfter(localnet, () => page.goto(localnet.url));

  const { address } = wallets[0];
  const receive = () => localnet.chains.mainnet.fund(address, toNano(1));
  const single = await requestsAfter(localnet, receive);
  const burst = await requestsAfter(localnet, () => Promise.all(Array.from({ length: BURST }, receive)));
  await browser.close();
  await localnet.close();

  const count = single.requests.length;
  const distinct = new Set(single.requests.map(({ path, query }) => path + JSON.stringify(query))).size;
  const delay = Math.max(...single.requests.map(({ at }) => at)) - single.causedAt;
  return [
    {
      name: 'requests for one account event',
      value: count,
      target: 10,
      detail: `${WALLETS} wallets; the last one ${delay} ms after the block`,
    },
    { name: 'of those, asked twice', value: count - distinct, target: 0, detail: `${distinct} addresses` },
    {
      name: `requests for ${BURST} events at once ÷ for one`,
      value: burst.requests.length / count,
      target: 1,
      detail: `${burst.requests.length} and ${count}`,
    },
  ];
}
