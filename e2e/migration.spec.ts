/*
 * Checks that a wallet left by an older app is carried over with its phrase, versions and
 * settings. `startWithOlderWallet` puts the old data in place, and each test then unlocks it by
 * passcode or finger, or signs out instead. The results are read from the stored wallet list and,
 * in two tests, from the vault by way of the backup screen.
 */
import type { Page } from '@playwright/test';
import { toNano } from '@ton/core';
import { contractVersionsMap } from '../src/wallet/contracts/versions';
import { getWalletContract } from '../src/wallet/contracts/wallet-contract';
import { WalletNetwork } from '../src/wallet/model/WalletNetwork';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { OLD_PASSCODE, startWithOlderWallet } from './support/older-wallet';
import {
  createPasscode,
  enterPasscode,
  passcodePrompt,
  playBiometry,
  typePasscode,
} from './support/passcode';
import { readWallets } from './support/read-storage';
import { openSetting } from './support/settings';

const NEW_PASSCODE = '9087';

/**
 * Takes the last match, since a sheet or dialog may repeat the name of a button on the page below
 * it. `exact` affects string names and is ignored for regular expressions.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const walletTab = (page: Page) => page.getByRole('tab', { name: 'Wallet' });
/**
 * Visible once the typed digits have been cleared, which is how these tests see that an attempt
 * was turned down and another can begin.
 */
const emptyDots = (page: Page) => page.getByRole('img', { name: '0 of 4 digits entered' });
const newPasscodePrompt = (page: Page) => passcodePrompt(page, 'Create new passcode');

/** Checks what the vault holds under the passcode. */
async function expectPhrase(page: Page, passcode: string, mnemonic: string) {
  await openSetting(page, 'Backup');
  await button(page, 'Show Recovery Phrase').click();
  await button(page, 'Continue').click();
  // The passcode has to open the vault here, so this proves which passcode the phrase was stored
  // under as well as the phrase itself.
  await enterPasscode(page, passcode);
  await button(page, 'Copy').click();
  await expect.poll(() => page.evaluate(() => window.device.copied)).toContain(mnemonic);
}

test('the old passcode brings over both wallets of an encrypted phrase', async ({
  page,
  localnet,
}, testInfo) => {
  const { mnemonic, publicKey } = await startWithOlderWallet(page, localnet, { version: 'v3R2' });
  // Works out the address from the public key, as version v3R2 in workchain 0, so that the old
  // wallet can be given 3 TON before the migration looks at it.
  const { address } = getWalletContract(contractVersionsMap.v3R2, publicKey, 0, WalletNetwork.mainnet);
  await localnet.chains.mainnet.fund(address, toNano(3));

  await typePasscode(page, '0000');
  await expect(emptyDots(page)).toBeVisible();
  await capture(page, testInfo, 'passcode');
  // Fails a single request, so the right passcode meets a network error. The dots must empty again
  // for the same passcode to be retried.
  await page.route('**/v2/pubkeys/**', (route) => route.abort(), { times: 1 });
  await typePasscode(page, OLD_PASSCODE);
  await expect(page.getByText('Network error')).toBeVisible();
  await expect(emptyDots(page)).toBeVisible();

  // An indexer may leave out a wallet that has received, and never sent.
  await page.route('**/v2/pubkeys/**', (route) => route.fulfill({ json: { accounts: [] } }));
  await typePasscode(page, OLD_PASSCODE);
  // The indexer's answer is an empty list, so neither of the two ticked versions can have come
  // from it.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2);
  await capture(page, testInfo, 'versions');
  await button(page, 'Continue').click();
  await expect(walletTab(page)).toBeVisible();
  // The old v3R2 wallet is the one shown after the migration, although v4R2 comes first in the
  // stored list.
  await expect(button(page, /Wallet v3R2/)).toBeVisible();
  await capture(page, testInfo, 'migrated');

  await page.reload();
  await expect(walletTab(page)).toBeVisible();
  // Matching an array also fixes its length and order, so a third wallet or a swapped pair would
  // fail, while fields not named here are ignored.
  expect(await readWallets(page)).toMatchObject([{ version: 'v4R2' }, { version: 'v3R2' }]);
  await expectPhrase(page, OLD_PASSCODE, mnemonic);
});

test('a phrase that was never encrypted gets a passcode that is typed twice', async ({ page, localnet }) => {
  // A recognisable 32-byte key and workchain -1, unlike the usual 0, show whether the lockup
  // settings are carried over or replaced by defaults.
  const configPubKey = Buffer.alloc(32, 7).toString('base64');
  const { mnemonic } = await startWithOlderWallet(page, localnet, {
    kind: 'decrypted',
    store: 'older',
    lockup: { configPubKey, workchain: -1 },
  });
  // Nothing is encrypted under a passcode here, so an arbitrary `1111` leads on to the choice of a
  // new one.
  await typePasscode(page, '1111');
  await typePasscode(page, NEW_PASSCODE, 'Create new passcode');
  // Differs from 9087 in the last digit alone. The mismatch must lead back to the first prompt,
  // and `createPasscode` then goes through both prompts again.
  await typePasscode(page, '9088', 'Re-enter passcode');
  await expect(newPasscodePrompt(page)).toBeVisible();
  await createPasscode(page, NEW_PASSCODE);

  await expect(walletTab(page)).toBeVisible();
  expect(await readWallets(page)).toMatchObject([{ version: 'lockup-0.1', configPubKey, workchain: -1 }]);
  await expectPhrase(page, NEW_PASSCODE, mnemonic);
});

test('a finger brings the wallet over, and goes on unlocking it', async ({ page, localnet }, testInfo) => {
  await startWithOlderWallet(page, localnet, { biometry: true });
  await expect(page.getByRole('heading', { name: /^Migrate your wallet/ })).toBeVisible();
  await capture(page, testInfo, 'start');
  // Sets the outcome of the next biometric check, so it has to come before the click that starts
  // it. After the failure the same button must still work.
  await playBiometry(page, 'fail');
  await button(page, /^Continue with/).click();
  await expect(page.getByText('Biometrics check failed')).toBeVisible();
  await playBiometry(page, 'accept');
  await button(page, /^Continue with/).click();
  // The finger stands in for the old passcode, which is never typed here, so a new one has to be
  // chosen.
  await expect(newPasscodePrompt(page)).toBeVisible();
  await capture(page, testInfo, 'new-passcode');

  // Makes storage fail just as the migrated wallet is about to be written. Once there is space
  // again, the user must be able to choose the passcode anew without a restart.
  await page.evaluate(() => {
    window.device.disk.full = true;
  });
  await createPasscode(page, NEW_PASSCODE);
  await expect(page.getByText(/Free up some space/)).toBeVisible();
  await capture(page, testInfo, 'disk-full');
  await page.evaluate(() => {
    window.device.disk.full = false;
  });
  await expect(newPasscodePrompt(page)).toBeVisible();
  await createPasscode(page, NEW_PASSCODE);
  await expect(walletTab(page)).toBeVisible();
  await openSetting(page, 'Security');
  // Biometry was on in the older wallet and is never switched on during this test, so the setting
  // must have come along.
  await expect(page.getByRole('switch', { name: 'Use fingerprint' })).toBeChecked();
});

test('signing out instead erases the old keys', async ({ page, localnet }, testInfo) => {
  await startWithOlderWallet(page, localnet, { store: 'older' });
  const alert = page.getByRole('alertdialog');
  await button(page, 'Sign Out').click();
  await expect(alert).toContainText('This will erase key to your wallet.');
  await capture(page, testInfo, 'sign-out');
  await alert.getByRole('button', { name: 'Cancel' }).click();
  // The reload shows that cancelling left the old wallet stored, since its passcode is asked for
  // again.
  await page.reload();
  await expect(passcodePrompt(page)).toBeVisible();

  await button(page, 'Sign Out').click();
  // Searches within the dialog, because the page below has a button of the same name.
  await alert.getByRole('button', { name: 'Sign Out' }).click();
  await expect(button(page, 'Create New Wallet')).toBeVisible();
  // Looks at the names of the stored items. This check doesn't retry, so it relies on the start
  // screen above appearing after the erasure.
  expect(await page.evaluate(() => Object.keys(localStorage))).not.toContainEqual(
    expect.stringContaining('older-key-store'),
  );
  await page.reload();
  await expect(button(page, 'Create New Wallet')).toBeVisible();
});
