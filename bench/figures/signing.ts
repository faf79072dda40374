/*
 * Measures how long a transfer takes from passcode to signed message, relative to the key
 * derivation within it, and how often the derivations run. The work happens in a page of its own
 * build, with a stored wallet; this side passes the arguments in and sums up the rounds that come
 * back, grouped by kind.
 */
import { chromium } from '@playwright/test';
import { makeWallet, PASSCODE, storeWallets } from '../../e2e/support/stored-wallets';
import { startLocalnet } from '../../localnet/server';
import { findChromium } from '../../scripts/lib/chromium.mjs';
import type { Figure } from '../figure';
import { median } from '../median';
import type { SigningPage } from '../signing/types';

const ROUNDS = 15;

/**
 * Gives only the type: the function is a global of the page, and the callback that calls it runs
 * there.
 */
declare const measureSigning: SigningPage['measureSigning'];

/** After the passcode, the key derivation should be all that the user waits for. */
export async function signing(): Promise<Figure[]> {
  const localnet = await startLocalnet({ port: 0, appFolder: 'dist/signing', welcome: false, quiet: true });
  const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
  const page = await browser.newPage();
  // tsx wraps named functions in this helper, also those that are sent to the page.
  await page.addInitScript('globalThis.__name = (value) => value');
  const wallet = await makeWallet(localnet, { version: 'v5R1', ton: 10 });
  await localnet.enrich(wallet.address);
  await storeWallets(page, localnet, [wallet]);
  await page.goto(localnet.url);

  const recipient = localnet.assets.mainnet.people.alice.toString();
  const results = await page.evaluate((args) => measureSigning(...args), [
    PASSCODE,
    recipient,
    ROUNDS,
  ] as const);
  await browser.close();
  await localnet.close();

  const allRounds = Object.values(results).flat();
  // The maximum, not a median: if one round of fifteen derives twice, the figure is 2 and misses
  // its target of 1.
  const [scrypts, pbkdf2s] = (['scrypts', 'pbkdf2s'] as const).map((kind) =>
    Math.max(...allRounds.map((round) => round[kind])),
  );
  return [
    ...Object.entries(results).map(([kind, rounds]) => {
      // These medians are for the detail alone, and their quotient may differ from the value.
      // Rounds of 120/100, 300/200 and 130/125 ms have a median ratio of 1.2, but medians of 130
      // and 125 ms.
      const [signingMs, derivationMs] = (['signingMs', 'derivationMs'] as const).map((time) =>
        Math.round(median(rounds.map((round) => round[time]))),
      );
      return {
        name: `passcode to signed message ÷ key derivation, ${kind}`,
        // Of neighbours, which have met the same load.
        value: median(rounds.map((round) => round.signingMs / round.derivationMs)),
        target: 1.25,
        detail: `${signingMs} ms and ${derivationMs} ms`,
      };
    }),
    {
      name: 'runs of either derivation for one transfer',
      value: Math.max(scrypts, pbkdf2s),
      target: 1,
      detail: `${scrypts} scrypt, ${pbkdf2s} PBKDF2`,
    },
  ];
}
