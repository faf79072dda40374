import type { Page } from '@playwright/test';
import { toNano } from '@ton/core';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { holdRequests } from './support/hold-requests';
import { createKeystone, type Keystone } from './support/keystone';
import { openTokenPayment } from './support/links';
import { enterPasscode, passcodePrompt } from './support/passcode';
import { filmCodes } from './support/qr-device';
import { readWallets } from './support/read-storage';
import { receiveMoney } from './support/receive';
import { findSendScreen, watchMessages } from './support/send';
import { signInToShop } from './support/shop';
import { makeWallet } from './support/stored-wallets';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

async function scan(page: Page, ...codes: string[]) {
  for (const code of codes) await page.evaluate((text) => window.device.scan(text), code);
}

/** From the wallet tab to the list of ways to add a wallet. */
async function openWays(page: Page) {
  await tapUntil(button(page, /Switch wallet$/), button(page, 'Add wallet'));
  await tapUntil(button(page, 'Add wallet'), button(page, /^Pair with Keystone/));
}

/** From the list of ways to add a wallet to the account that the device shows. */
async function scanAccount(page: Page, keystone: Keystone) {
  await button(page, /^Pair with Keystone/).click();
  await expect(heading(page, 'Scan QR code')).toBeVisible();
  await scan(page, ...keystone.accountCodes);
  await expect(heading(page, 'Choose Wallets')).toBeVisible();
}

async function addAccount(page: Page) {
  await expect(button(page, 'Continue').last()).toBeDisabled();
  await page.getByRole('checkbox').click();
  await button(page, 'Continue').last().click();
}

/** The device reads the request off the open screen. */
const readRequest = (page: Page, keystone: Keystone) => filmCodes(page, keystone.createReader());

async function confirm(page: Page, keystone: Keystone) {
  await expect(heading(page, 'Confirm Action').last()).toBeVisible();
  await scan(page, keystone.sign(await readRequest(page, keystone)));
}

test('a Keystone is paired, receives, and sends TON and a token', async ({ page, localnet }, testInfo) => {
  const [keystone, another] = [await createKeystone(), await createKeystone()];
  await button(page, 'Import Existing Wallet').click();
  await button(page, /^Pair with Keystone/).click();
  await expect(heading(page, 'Scan QR code')).toBeVisible();
  await page.addStyleTag({ content: 'video { background: linear-gradient(tan, teal) }' });
  await capture(page, testInfo, 'pairing');
  // A code that is none of its own, and the beginning of another account.
  await scan(page, 'ton://transfer/nobody', another.accountCodes[0]);
  await scan(page, ...keystone.accountCodes.toReversed());
  await expect(heading(page, 'Choose Wallets')).toBeVisible();
  await capture(page, testInfo, 'account');
  await addAccount(page);
  await expect(button(page, /Vault.*Switch wallet$/)).toBeVisible();

  const address = await receiveMoney(page, localnet);

  const friend = await makeWallet(localnet, {});
  const sent = await watchMessages(localnet);
  const send = findSendScreen(page);
  await send.prepare(friend.friendly, '1');
  await tapUntil(send.submit, heading(page, 'Confirm Action'));
  await capture(page, testInfo, 'confirm');
  await button(page, 'Close').last().click();
  await expect(heading(page, 'Confirm Action')).toHaveCount(0);
  expect(await sent()).toEqual([]);

  await tapUntil(send.submit, heading(page, 'Confirm Action'));
  const request = await readRequest(page, keystone);
  expect([request.getOrigin(), request.getDerivationPath(), request.getAddress()]).toEqual([
    'Verdane Mobile',
    "44'/607'/0'",
    address.toString({ bounceable: false }),
  ]);
  await scan(page, keystone.accountCodes[0], another.sign(request));
  await expect(heading(page, 'Confirm Action')).toBeVisible();
  await scan(page, keystone.sign(request));
  await expect(send.text('Done')).toBeVisible();
  await expect
    .poll(async () => (await localnet.chains.mainnet.account(friend.address)).balance)
    .toBe(toNano(1));

  await openTokenPayment(page, localnet);
  await tapUntil(send.submit, heading(page, 'Confirm Action'));
  await confirm(page, keystone);
  await expect(send.text('Done')).toBeVisible();
  await expect.poll(sent).toEqual([true, true]);
});

test.describe('beside another wallet', () => {
  test.use({ stored: { wallets: [{ name: 'Daily' }] } });

  test('a Keystone is added once, and signs an app’s proof and its transaction', async ({
    page,
    localnet,
  }) => {
    const keystone = await createKeystone();
    await openWays(page);
    await scanAccount(page, keystone);
    await addAccount(page);
    await button(page, 'Save').click();
    await openWays(page);
    await scanAccount(page, keystone);
    await addAccount(page);
    await expect(page.getByText('Already added')).toBeVisible();
    expect(await readWallets(page)).toHaveLength(2);

    await receiveMoney(page, localnet);

    const shop = await signInToShop(page, localnet);
    await button(page, 'Connect wallet').click();
    await confirm(page, keystone);
    await expect(shop.getByRole('status')).toHaveText(/^Signed in as/);

    await button(shop, 'Buy a book for 0.1 TON').click();
    await button(page, 'Confirm').click();
    await confirm(page, keystone);
    await expect(shop.getByRole('status')).toHaveText(/^Paid: te6/);
  });
});

test.describe('beside a wallet with money', () => {
  test.use({ stored: { wallets: [{ ton: 10, isSetUp: true }] } });

  test('a Keystone that is looked up slowly interrupts no payment', async ({ page, wallet }) => {
    const keystone = await createKeystone();
    await openWays(page);
    await button(page, /^Pair with Keystone/).click();
    await expect(heading(page, 'Scan QR code')).toBeVisible();
    const lookUp = new RegExp(`/v2/accounts/(?!.*${wallet.address.hash.toString('hex')})`);
    const release = await holdRequests(page, lookUp, 1);
    const asked = page.waitForRequest(lookUp);
    await scan(page, ...keystone.accountCodes);
    const request = await asked;

    const send = findSendScreen(page);
    await send.prepare('alice.ton', '2');
    await send.submit.click();
    await expect(passcodePrompt(page)).toBeVisible();
    release();
    await request.response();
    await enterPasscode(page);
    await expect(send.text('Done')).toBeVisible();
  });
});
