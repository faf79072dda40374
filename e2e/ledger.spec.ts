/*
 * Plays the use of a Ledger against a local network: pairing, receiving, paying, signing in to a
 * shop, and Bluetooth trouble. The device is an object on the page's window.device, which
 * setLedger changes and readDisplay reads, so a test decides when and how its user answers. The
 * tests that pay first pair, then add an account, then receive money, in that order. Several of
 * them check the payee's balance or the messages that the network saw, and not just the screen.
 */
import { randomUUID } from 'node:crypto';
import type { Locator, Page } from '@playwright/test';
import { type Address, toNano } from '@ton/core';
import type { Localnet } from '../localnet/server';
import type { PlayedLedger } from '../src/platform/window-device/types';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { inlineRequest, openLink, openTokenPayment, waitUntilListening } from './support/links';
import { receiveMoney } from './support/receive';
import { findSendScreen, watchMessages } from './support/send';
import { signInToShop } from './support/shop';
import { makeWallet } from './support/stored-wallets';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, exact: true });
const row = (page: Page) => page.getByRole('checkbox');

/**
 * Changes only the settings given and keeps the rest, such as an answer set earlier. The void
 * keeps the page from sending the whole ledger object back to the test.
 */
const setLedger = (page: Page, settings: Partial<PlayedLedger>) =>
  page.evaluate((values) => void Object.assign(window.device.ledger, values), settings);
const readDisplay = (page: Page) => page.evaluate(() => window.device.ledger.display);

/** Taps, and waits until the device asks its user. */
async function askLedger(page: Page, target: Locator) {
  // The sheet of the last request may still be closing.
  await expect(heading(page, 'Confirm Action')).toHaveCount(0);
  // Set before the tap: with accept left from an earlier step, the device would sign at once and
  // the sheet could be gone before anyone sees it.
  await setLedger(page, { answer: 'wait' });
  await tapUntil(target, heading(page, 'Confirm Action'));
  // An empty display means that nothing has been asked yet; the sheet can open before that.
  await expect.poll(() => readDisplay(page)).not.toBe('');
}

/** From the start screen to the sheet, with a Ledger that no other story uses. */
async function openPairing(page: Page, settings: Partial<PlayedLedger> = {}) {
  await button(page, 'Import Existing Wallet').click();
  await button(page, /^Pair with Ledger/).click();
  await expect(heading(page, 'Connect Ledger')).toBeVisible();
  // The ledger object need not exist as soon as the sheet shows, and assigning to it before that
  // would throw.
  await page.waitForFunction(() => window.device.ledger);
  // A new seed gives new keys and so new accounts. The settings come last and may replace even the
  // seed.
  await setLedger(page, { seed: randomUUID(), ...settings });
}

/** From the pairing sheet to the wallet tab. */
async function addFirstAccount(page: Page) {
  // Pressed before the TON app is open, it does nothing.
  await tapUntil(button(page, 'Continue'), heading(page, 'Choose Wallets'));
  await row(page).first().click();
  // The sheet before had a Continue too, and last picks the later one in the document.
  await button(page, 'Continue').last().click();
}

const balanceOf = async (localnet: Localnet, address: Address) =>
  (await localnet.chains.mainnet.account(address)).balance;

test('a Ledger is paired, receives, and sends TON and a token, unless its user declines', async ({
  page,
  localnet,
}, testInfo) => {
  await openPairing(page, { locked: true });
  await expect(page.getByText('Unlock it and open TON App')).toBeVisible();
  await capture(page, testInfo, 'locked');
  await setLedger(page, { locked: false });
  await addFirstAccount(page);
  await receiveMoney(page, localnet);
  await capture(page, testInfo, 'received');

  const friend = await makeWallet(localnet, {});
  // Watching starts before the first attempt, so that a message sent in spite of a refusal would
  // be seen.
  const sent = await watchMessages(localnet);
  const send = findSendScreen(page);
  await send.open();
  await send.address.fill(friend.friendly);
  // 36 characters four times, 144 in all, more than the device shows; the payment therefore needs
  // blind signing.
  await send.comment.fill('Longer than the device can display. '.repeat(4));
  await send.continueWith('1');
  await setLedger(page, { blindSigning: false });
  await send.submit.click();
  await expect(page.getByText(/^Ledger cannot display this transaction/)).toBeVisible();
  await capture(page, testInfo, 'blind signing off');
  await setLedger(page, { blindSigning: true });

  await askLedger(page, send.submit);
  expect(await readDisplay(page)).toBe(`Send 1 TON to ${friend.friendly}`);
  await capture(page, testInfo, 'confirm');
  // Refusing closes the sheet but leaves the send screen in place, so the same button can ask
  // again.
  await setLedger(page, { answer: 'refuse' });
  await expect(heading(page, 'Confirm Action')).toHaveCount(0);
  expect(await sent()).toEqual([]);

  await askLedger(page, send.submit);
  await setLedger(page, { answer: 'accept' });
  await expect(send.text('Done')).toBeVisible();
  await expect.poll(() => balanceOf(localnet, friend.address)).toBe(toNano(1));
  expect(await sent()).toEqual([true]);

  await openTokenPayment(page, localnet);
  await send.submit.click();
  await expect(send.text('Done')).toBeVisible();
  await expect.poll(sent).toEqual([true, true]);
});

test('an app gets a proof and a transaction, but not from an old TON app or another passphrase', async ({
  page,
  localnet,
}, testInfo) => {
  await openPairing(page, { version: '2.0.9' });
  // Kept to bring the paired keys back after the seed has been changed.
  const seed = await page.evaluate(() => window.device.ledger.seed);
  await addFirstAccount(page);
  await receiveMoney(page, localnet);

  const shop = await signInToShop(page, localnet);
  await button(page, 'Connect wallet').click();
  await expect(heading(page, /^Update TON app in Ledger to the 2.1.0 version$/)).toBeVisible();
  await capture(page, testInfo, 'update');
  // 2.10.0 is newer than the 2.1.0 asked for, as 10 is more than 1, so the version no longer
  // stands in the way. The other seed gives keys that don't fit the paired account.
  await setLedger(page, { version: '2.10.0', seed: 'behind a passphrase' });
  await button(page, 'OK').click();

  await askLedger(page, button(page, 'Connect wallet'));
  await setLedger(page, { answer: 'accept' });
  await expect(page.getByText(/^This Ledger signed with another key/)).toBeVisible();
  await setLedger(page, { seed });
  await askLedger(page, button(page, 'Connect wallet'));
  await setLedger(page, { answer: 'accept' });
  await expect(shop.getByRole('status')).toHaveText(/^Signed in as/);

  await button(shop, 'Buy a book for 0.1 TON').click();
  // No question is waited for here, as accept still stands from signing in.
  await button(page, 'Confirm').click();
  await expect(shop.getByRole('status')).toHaveText(/^Paid: te6/);
});

test('a page that has connected a Ledger may have it pay at once', async ({ page, localnet }) => {
  await openPairing(page);
  await addFirstAccount(page);
  await receiveMoney(page, localnet);
  await page.getByRole('tab', { name: 'Browser' }).click();
  const address = page.getByRole('textbox', { name: 'Search or enter address' });
  await tapUntil(button(page, 'Search or enter address'), address);
  await address.fill('lan');
  await expect(page.getByRole('button', { name: /^Lantern Books https/ })).toBeVisible();
  await address.press('Enter');

  const shop = page.frameLocator('iframe');
  await shop.getByRole('button', { name: 'Sign in' }).click();
  // Runs inside the shop's page and presses the button as soon as the status says that the user is
  // signed in, sooner than a test could from outside. It stops observing before the click, so that
  // later changes of the page don't buy a second time.
  await shop.locator('body').evaluate((body) => {
    new MutationObserver((_, observer) => {
      if (!body.querySelector('output')?.textContent.startsWith('Signed in as')) return;
      observer.disconnect();
      const buttons = [...body.querySelectorAll('button')];
      buttons.find(({ textContent }) => textContent.startsWith('Buy a book'))?.click();
    }).observe(body, { subtree: true, childList: true, characterData: true });
  });
  await button(page, 'Connect wallet').click();
  await button(page, 'Confirm').click();
  await expect(shop.getByRole('status')).toHaveText(/^Paid: te6/);
});

test('a request of two messages sends neither if the Ledger goes before the second is signed', async ({
  page,
  localnet,
}, testInfo) => {
  await openPairing(page);
  await addFirstAccount(page);
  await receiveMoney(page, localnet);
  const friend = await makeWallet(localnet, {});
  const sent = await watchMessages(localnet);
  const messages = ['1', '2'].map((tons) => ({ address: friend.friendly, amount: String(toNano(tons)) }));
  await waitUntilListening(page);
  await openLink(
    page,
    inlineRequest({ version: '0', body: { type: 'sign-raw-payload', params: { messages } } }),
  );
  const confirm = button(page, 'Confirm');
  const seeAskedFor = (tons: string) =>
    expect.poll(() => readDisplay(page)).toBe(`Send ${tons} TON to ${friend.friendly}`);
  await setLedger(page, { answer: 'wait' });
  await confirm.click();
  await seeAskedFor('1');
  // In one go, or the second would be signed as well.
  await page.evaluate(() => {
    // Accept answers the question on the display, for 1 TON; wait is back before the question for
    // 2 TON arrives.
    window.device.ledger.answer = 'accept';
    window.device.ledger.answer = 'wait';
  });
  await seeAskedFor('2');
  // Another id makes it another device, so the one that signed the first message is gone. That
  // signature alone must not be sent.
  await setLedger(page, { id: 'another' });
  await expect(page.getByText('Confirm your transaction on Ledger')).toHaveCount(0);
  await capture(page, testInfo, 'gone');
  expect(await sent()).toEqual([]);

  await setLedger(page, { id: 'ledger-1', answer: 'accept' });
  await confirm.click();
  // Between the two, the account's storage can cost a nanoton.
  const received = () => balanceOf(localnet, friend.address);
  // Both payments together make 3 TON, and 2.99 leaves room for that cost while one payment alone
  // falls short.
  await expect.poll(received, { timeout: 30_000 }).toBeGreaterThan(toNano('2.99'));
  expect(await sent()).toEqual([true, true]);
});

test('Bluetooth that is off or not allowed leads to the settings', async ({ page }, testInfo) => {
  await openPairing(page);
  const alert = (name: string) => page.getByRole('alertdialog', { name });
  await page.evaluate(() => {
    window.device.bluetooth.state = 'poweredOff';
  });
  await expect(alert('Bluetooth is off')).toBeVisible();
  await capture(page, testInfo, 'off');
  await alert('Bluetooth is off').getByRole('button', { name: 'Open Settings' }).click();
  expect(await page.evaluate(() => window.device.opened)).toEqual(['App-Prefs:Bluetooth']);

  await page.evaluate(() => {
    // Blocked first, so that the app finds the permission missing when Bluetooth comes on.
    window.device.bluetooth.location = 'blocked';
    window.device.bluetooth.state = 'poweredOn';
  });
  await alert('Bluetooth Permissions').getByRole('button', { name: 'Cancel' }).click();
});
