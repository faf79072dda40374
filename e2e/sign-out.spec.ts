/*
 * Checks what signing out and deleting an account remove, and what they must leave alone. The
 * groups differ in what is stored at the start: two wallets with a lock, two without, one, and one
 * with contacts, comments and a theme. `deleteAccount` does the shared steps; the tests then look
 * at the screen and search the storage with `findTraces` or `readPhone`. An empty result says
 * little by itself, so some tests also check that there was data, or that the other wallet still
 * has its own.
 */
import type { Page } from '@playwright/test';
import { owners } from '../src/platform/system/document-owners';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { enterPasscode } from './support/passcode';
import { findTraces, readPhone } from './support/read-storage';
import { findSendScreen } from './support/send';
import { openSettings } from './support/settings';
import { signInToShop } from './support/shop';

/**
 * The 7 Toncoin tell Savings apart: the tests look for that amount once Daily is gone. The group
 * with one wallet takes just the first entry.
 */
const wallets = [
  { name: 'Daily', gifts: true },
  { name: 'Savings', ton: 7, isSetUp: true },
];
const agree = (page: Page) => page.getByRole('checkbox', { name: /^I have a backup copy/ }).click();

/**
 * Ends with the press of the last button and waits for nothing after it. The caller enters a
 * passcode where one is asked for, and waits for the result.
 */
async function deleteAccount(page: Page) {
  await openSettings(page);
  await page.getByRole('button', { name: 'Delete Account' }).click();
  await agree(page);
  await page.getByRole('button', { name: 'Delete Wallet Data', exact: true }).click();
}

test.describe('of two wallets', () => {
  test.use({ stored: { wallets, lockScreen: true } });

  test('the one that signs out goes with all its data, and the other one stays', async ({
    page,
    wallets: [daily, savings],
  }, testInfo) => {
    await enterPasscode(page);
    await openSettings(page);
    await page.getByRole('button', { name: /^Sign Out/ }).click();
    const button = page.getByRole('button', { name: 'Sign Out', exact: true });
    // The button must stay disabled until the box about the backup is ticked.
    await expect(button).toBeDisabled();
    await capture(page, testInfo, 'sign-out');
    await agree(page);
    // The second click may arrive when the first has already signed Daily out. It must not go on
    // to sign Savings out too, which the checks below would show.
    await button.dblclick();

    await expect(page.getByRole('button', { name: /^Savings/ })).toBeVisible();
    await expect(page.getByRole('button', { name: /^Toncoin.*7/ })).toBeVisible();
    // Polled, because the screen may change to the other wallet before the last of the data is
    // gone.
    await expect.poll(() => findTraces(page, daily)).toEqual([]);
    expect((await findTraces(page, savings)).length).toBeGreaterThan(5);
    await page.reload();
    await enterPasscode(page);
    await expect(page.getByRole('button', { name: /^Savings/ })).toBeVisible();
  });
});

test.describe('of two wallets without a lock', () => {
  test.use({ stored: { wallets } });

  test('the deleted one takes its phrase along, and the other one loses nothing', async ({
    page,
    wallets: [daily, savings],
  }) => {
    await deleteAccount(page);
    // With another wallet left, the passcode is asked for here even though no lock screen is set.
    // The tests that delete the sole wallet go straight on to the result.
    await enterPasscode(page);
    await expect(page.getByRole('heading', { name: 'Account deleted' })).toBeVisible();
    // Read once, without polling: by the time the heading says "Account deleted", nothing may be
    // left.
    expect(await findTraces(page, daily)).toEqual([]);

    await expect(page.getByRole('button', { name: /^Savings/ })).toBeVisible();
    await expect(page.getByRole('button', { name: /^Toncoin.*7/ })).toBeVisible();
    expect((await findTraces(page, savings)).length).toBeGreaterThan(5);
    // A payment goes further than a look at storage: the remaining wallet must still be able to
    // confirm one.
    const send = findSendScreen(page);
    await send.prepare('alice.ton', '1');
    await send.confirm();
  });
});

test.describe('of one wallet', () => {
  test.use({ stored: { wallets: wallets.slice(0, 1) } });

  test('"Back up" leads to the phrase, and removes nothing', async ({ page }) => {
    await openSettings(page);
    await page.getByRole('button', { name: /^Sign Out/ }).click();
    await page.getByRole('button', { name: 'Back up', exact: true }).click();
    await expect(page.getByRole('heading', { name: 'Attention' })).toBeVisible();
    // Loading anew leaves the backup screens, and Daily must still be there.
    await page.reload();
    await expect(page.getByRole('button', { name: /^Daily/ })).toBeVisible();
  });

  test('a deleted account leaves the start screen', async ({ page }) => {
    await deleteAccount(page);
    await expect(page.getByRole('heading', { name: 'Account deleted' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Create New Wallet' })).toBeVisible();
  });

  test('"Account deleted" holds, also when the app is ended at once', async ({ page, wallet }, testInfo) => {
    await deleteAccount(page);
    await expect(page.getByRole('heading', { name: 'Account deleted' })).toBeVisible();
    await capture(page, testInfo, 'deleted');
    expect(await findTraces(page, wallet)).toEqual([]);
    // Stands for ending the app right after the message. The deletion must not be undone or left
    // half done by it.
    await page.reload();
    await expect(page.getByRole('button', { name: 'Create New Wallet' })).toBeVisible();
  });
});

test.describe('of a wallet that has done everything', () => {
  const friend = 'UQAREREREREREREREREREREREREREREREREREREREREREbvW';
  // Records about other people, which have to go, next to a theme, which belongs to the phone and
  // has to stay.
  const items = {
    favorites: [{ name: 'Ann Marsh', address: friend }],
    hidden_addresses: [friend],
    encryptedComments: { state: { decryptedComments: { a_0: 'Under the mat' } }, version: 1 },
    'app-theme': { state: { selectedTheme: 'light' }, version: 0 },
  };
  test.use({
    stored: { wallets: [{ name: 'Daily', gifts: true }], lockScreen: true, items },
  });

  test('nothing personal outlives its deletion', async ({ page, localnet, wallet }) => {
    await enterPasscode(page);
    const shop = await signInToShop(page, localnet);
    await page.getByRole('button', { name: 'Connect wallet' }).click();
    await enterPasscode(page);
    await expect(shop.getByRole('status')).toHaveText(/^Signed in/);
    const send = findSendScreen(page);
    await send.prepare('alice.ton', '1');
    await send.confirm();
    // Proves that the steps above did fill the keychain. Without this, the empty keychain at the
    // end could mean that nothing was ever written.
    expect((await readPhone(page)).keychain.length).toBeGreaterThan(4);
    // The payment's record stays until the chain takes its message no more.
    await localnet.chains.mainnet.advance(600);

    await page.getByRole('tab', { name: 'Wallet' }).click();
    await deleteAccount(page);
    await expect(page.getByRole('button', { name: 'Create New Wallet' })).toBeVisible();
    expect(await findTraces(page, wallet)).toEqual([]);
    const { storage, keychain } = await readPhone(page);
    expect(keychain).toEqual([]);
    // Whoever adds a document says whose it is.
    const known: Record<string, string> = owners;
    // Lists entries whose owner isn't the phone. A key that is missing from `owners` gives
    // undefined and so counts as a leftover, which makes a new document fail here until its owner
    // is entered.
    expect(storage.filter(([key]) => known[key] !== 'phone')).toEqual([]);
    // The counterpart to the check above: wiping the whole storage would pass that one, but fail
    // here.
    expect(Object.fromEntries(storage)['app-theme']).toContain('light');
    // The shop offers to sign in again, so the deletion has ended its connection to the wallet
    // too.
    await expect(shop.getByRole('button', { name: 'Sign in' })).toBeVisible();
  });
});
