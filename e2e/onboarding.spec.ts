/*
 * Walks through the ways a wallet enters the app: created, typed in, pasted, or added beside an
 * existing account. The usual path runs from the start screen or the add sheet through the phrase
 * form and a choice of versions to a passcode, then notifications and, beside another account, a
 * name and a look. Most results are checked in storage with `readWallets` or `readNames` and not
 * just on screen. `makeWallet` prepares the accounts on the local network that an import is
 * expected to find.
 */
import { createHash } from 'node:crypto';
import type { Page } from '@playwright/test';
import { mnemonicNew } from '@ton/crypto';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { openLink, waitUntilListening } from './support/links';
import { openPhraseForm, submitPhrase, wordInput } from './support/onboarding';
import { createPasscode, enterPasscode, passcodePrompt } from './support/passcode';
import { readNames, readStorage, readWallets } from './support/read-storage';
import { openSettings } from './support/settings';
import { makeWallet } from './support/stored-wallets';
import { themeItem } from './support/themes';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });
const walletTab = (page: Page) => page.getByRole('tab', { name: 'Wallet' });

test('a newcomer creates a wallet, enables notifications, and has it after a restart', async ({
  page,
}, testInfo) => {
  await expect(heading(page, 'Verdane')).toBeVisible();
  await capture(page, testInfo, 'start');
  // The wait is set up before the click that triggers the request, or a fast request could be
  // missed.
  const unsubscribing = page.waitForRequest('**/unsubscribe');
  await button(page, 'Create New Wallet').click();
  // The body names the device and nothing else, as there is no wallet address yet.
  expect(Object.keys((await unsubscribing).postDataJSON())).toEqual(['device']);

  await createPasscode(page);
  await expect(heading(page, /Get instant/)).toBeVisible();
  await capture(page, testInfo, 'notifications');

  // Refuses the first subscription; with `times: 1` used up, the next one goes on to the usual
  // handler. The CORS header lets the app read the 500 as an answer, where the browser would
  // otherwise report a failed fetch.
  await page.route(
    '**/plain/subscribe',
    (route) => route.fulfill({ status: 500, headers: { 'access-control-allow-origin': '*' } }),
    { times: 1 },
  );
  const refusal = page.waitForResponse('**/plain/subscribe');
  await button(page, 'Enable notifications').click();
  // Without this wait the second click could come while the first request is still running.
  await refusal;
  await button(page, 'Enable notifications').click();
  await expect(walletTab(page)).toBeVisible();
  // A first wallet skips naming and keeps the name `Wallet`.
  await expect(heading(page, 'Customize your wallet')).toHaveCount(0);
  expect(await readStorage(page)).toContainEqual(expect.stringContaining('"isSubscribed":true'));

  await page.reload();
  await expect(walletTab(page)).toBeVisible();
  expect(await readWallets(page)).toMatchObject([{ name: 'Wallet', version: 'v4R2', type: 'Regular' }]);
  await openSettings(page);
  await expect(button(page, /^Backup\s*Not backed up/)).toBeVisible();
});

test('a phrase is typed with suggestions, corrected and imported, and stays out of sight', async ({
  page,
  localnet,
}, testInfo) => {
  const { mnemonic, record } = await makeWallet(localnet, {});
  await button(page, 'Import Existing Wallet').click();
  await expect(heading(page, 'Import Wallet')).toBeVisible();
  await capture(page, testInfo, 'sheet');
  // With no wallet yet, the sheet leaves out these two ways of adding one.
  await expect(button(page, /^(New Wallet|Testnet Account)/)).toHaveCount(0);
  await button(page, /^Existing Wallet/).click();
  await expect(wordInput(page, 1)).toBeFocused();
  await capture(page, testInfo, 'form');

  // The space moves on to field 2, where `ab` brings up suggestions. Picking one fills the field
  // and moves the focus to field 3.
  await page.keyboard.type('zoo ab');
  await expect(button(page, 'ability')).toBeVisible();
  await capture(page, testInfo, 'hints');
  await button(page, 'ability').click();
  await expect(wordInput(page, 3)).toBeFocused();
  // The first Enter completes `aban` to `abandon` and moves to field 4, the second leaves that
  // field empty, and `Zoo ` lands in field 5.
  await page.keyboard.type('aban\n\nZoo ');
  for (const [index, word] of ['zoo', 'ability', 'abandon', '', 'Zoo'].entries()) {
    await expect(wordInput(page, index + 1)).toHaveValue(word);
  }
  // The capital is enough to make the word invalid; `zoo` itself is accepted in field 1.
  await expect(wordInput(page, 5)).toHaveAttribute('aria-invalid', 'true');
  await button(page, 'Continue').click();
  await expect(page.getByText('Incorrect phrase')).toBeVisible();
  // Fields 4 and 5 are both unacceptable, and the focus goes to the earlier one.
  await expect(wordInput(page, 4)).toBeFocused();
  await capture(page, testInfo, 'incorrect');

  // Each word is in the list, so the fields pass and the phrase as a whole is refused, with a
  // different message.
  await submitPhrase(page, 'zoo '.repeat(24));
  await expect(page.getByText('Mnemonic phrase is incorrect')).toBeVisible();

  await submitPhrase(page, mnemonic);
  await expect(passcodePrompt(page, 'Create new passcode')).toBeVisible();
  await button(page, 'Back').click();
  // Going back from the passcode must keep the phrase; field 24 holds the word at index 23.
  await expect(wordInput(page, 24)).toHaveValue(mnemonic.split(' ')[23] ?? '');
  await button(page, 'Continue').click();
  await createPasscode(page);
  await button(page, 'Later').click();

  await expect(walletTab(page)).toBeVisible();
  expect(await readWallets(page)).toMatchObject([{ pubkey: record.pubkey, version: 'v4R2' }]);
  // Finds the first three words in a row however they are separated: `\W+` covers spaces, quotes
  // and commas, and with `(20)?` also the `%20` of an encoded URL. Three words are enough to
  // notice a phrase that leaked in part.
  const firstWords = new RegExp(mnemonic.split(' ').slice(0, 3).join('\\W+(20)?'));
  expect(
    [page.url(), await readStorage(page), localnet.reports].map((trace) => JSON.stringify(trace)).join(),
  ).not.toMatch(firstWords);
});

test('an import keeps its phrase when a link starts a new wallet above it', async ({ page, localnet }) => {
  const { mnemonic, record } = await makeWallet(localnet, {});
  // The link further down is delivered to a listener in the app, which has to be in place by then.
  await waitUntilListening(page);
  await openPhraseForm(page);
  await submitPhrase(page, mnemonic);
  await expect(passcodePrompt(page, 'Create new passcode')).toBeVisible();

  await openLink(page, 'ton://transfer');
  await button(page, /^New Wallet/).click();
  await expect(heading(page, 'Add Wallet')).toHaveCount(0);
  // Two prompts are now stacked, one for the import and one for the new wallet. Back closes the
  // upper one, and the passcode then belongs to the import.
  await expect(page.getByText('Create new passcode')).toHaveCount(2);
  await button(page, 'Back').click();

  await createPasscode(page);
  await button(page, 'Later').click();
  // The public key tells the imported wallet from a newly created one, which would have passed
  // through the same screens.
  expect(await readWallets(page)).toMatchObject([{ pubkey: record.pubkey }]);
});

test('inputs stay above the keyboard, and five taps show the lockup field', async ({ page }, testInfo) => {
  await openPhraseForm(page);
  await heading(page, /recovery phrase/).click({ clickCount: 5 });
  await page.getByPlaceholder('Put config here').fill('{"wallet_type": "other"}');
  // Opens a simulated keyboard of height 320, which leaves less room for the form.
  await page.evaluate(() => window.device.keyboard(320));
  await wordInput(page, 1).focus();
  // Nine words fill fields 1 to 9, so `wi` is typed in the tenth. Its suggestion must then be
  // visible in full, which `ratio: 1` demands.
  await page.keyboard.type(`${'zoo '.repeat(9)}wi`);
  await expect(button(page, 'wife')).toBeInViewport({ ratio: 1 });
  await capture(page, testInfo, 'keyboard');

  await submitPhrase(page, 'zoo '.repeat(24));
  // These 24 words would be refused as a phrase too, so the error shows that the lockup config is
  // checked first.
  await expect(page.getByText('Lockup: unsupported wallet_type')).toBeVisible();
});

test('a multi-account phrase is refused', async ({ page, localnet }) => {
  const mnemonic = (await mnemonicNew()).join(' ');
  // Starts from the local network's real answer and replaces one field, so the rest of the app's
  // settings stay valid.
  const keys = await (await fetch(`${localnet.url}/keys/all`)).json();
  // The hash covers the words joined by single spaces, written in hex. Another separator would
  // give another hash, and the phrase would not be recognised.
  keys.mainnet.keychain_phrase_hashes = [createHash('sha256').update(mnemonic).digest('hex')];
  await page.route('**/keys/all*', (route) => route.fulfill({ json: keys }));
  // The page had loaded before the route was set, so it is started again to receive the changed
  // keys.
  await page.reload();

  await openPhraseForm(page);
  await submitPhrase(page, mnemonic);
  await expect(page.getByText('Please use Verdane Desktop for Multi-Wallet Account')).toBeVisible();
});

test.describe('in the light theme', () => {
  // The clipboard permissions let the test write the phrase there and the app read it when Paste
  // is pressed.
  test.use({
    permissions: ['clipboard-read', 'clipboard-write'],
    stored: { items: themeItem('light') },
  });

  test('a phrase that owns several versions offers the choice', async ({ page, localnet }, testInfo) => {
    const { mnemonic, friendly } = await makeWallet(localnet, { version: 'v3R2', ton: 3 });
    // The same phrase gives a second address under v5R1, so one import finds two funded wallets.
    await makeWallet(localnet, { mnemonic, version: 'v5R1', gifts: true });
    await capture(page, testInfo, 'start');
    await openPhraseForm(page);
    await page.evaluate((text) => navigator.clipboard.writeText(text), mnemonic);
    await capture(page, testInfo, 'form');
    await button(page, 'Paste').click();
    await expect(wordInput(page, 24)).toBeFocused();
    await capture(page, testInfo, 'pasted');
    await page.keyboard.press('Enter');

    const rows = page.getByRole('checkbox');
    // The array fixes the number and order of the rows. v4R2 is offered with 0 TON although no
    // such wallet was made here. Each text runs together without a space, as in the shortened
    // address followed directly by `v3R2`.
    await expect(rows).toHaveText([
      /W5v5R1 · 25 TON, tokens$/,
      /v4R2 · 0 TON$/,
      `${friendly.slice(0, 4)}...${friendly.slice(-4)}v3R2 · 3 TON`,
    ]);
    await capture(page, testInfo, 'versions');
    for (const row of await rows.all()) await row.uncheck();
    await expect(button(page, 'Continue')).toBeDisabled();
    // Ticked from the bottom up on purpose: the names read at the end are still in the order of
    // the list, v5R1 before v3R2.
    await rows.last().check();
    await rows.first().check();
    await button(page, 'Continue').click();

    await createPasscode(page);
    await expect(heading(page, /Get instant/)).toBeVisible();
    // Leaving the notifications step with the device's back button must still end in the wallet,
    // not return to the passcode.
    await page.evaluate(() => window.device.back());
    await expect(walletTab(page)).toBeVisible();
    expect(await readNames(page)).toEqual(['Wallet v5R1', 'Wallet v3R2']);
  });
});

/**
 * Needs an account to be open already, since the way to the sheet leads through the wallet
 * switcher.
 */
async function openAddWallet(page: Page) {
  await page.getByRole('button', { name: /Switch wallet$/ }).click();
  await button(page, /^Add wallet$/i).click();
  await expect(heading(page, 'Add Wallet')).toBeVisible();
}

test.describe('beside a wallet', () => {
  test.use({ stored: { wallets: [{}] } });

  test('a second wallet is created under the same passcode, and gets a name and a look', async ({
    page,
  }, testInfo) => {
    await openAddWallet(page);
    await capture(page, testInfo, 'sheet');
    await button(page, /^New Wallet/).click();
    // The vault already has a passcode, so it is entered once and no new one is chosen.
    await enterPasscode(page);
    await button(page, 'Later').click();

    const name = page.getByLabel('Wallet Name');
    await expect(name).toHaveValue('Wallet 2');
    // Blanks alone don't count as a name. Those around ` Savings ` are dropped, as the stored list
    // below shows.
    await name.fill('  ');
    await expect(button(page, 'Save')).toBeDisabled();
    await name.fill(' Savings ');
    await page.getByRole('radio', { name: 'Light Blue' }).check();
    await button(page, 'leaf').click();
    await capture(page, testInfo, 'customize');
    await button(page, 'Save').click();

    await expect(button(page, /^Savings/)).toBeVisible();
    expect(await readWallets(page)).toMatchObject([
      { name: 'Wallet', color: 'SteelGray' },
      { name: 'Savings', color: 'LightBlue', emoji: 'ic-leaf-32' },
    ]);
  });

  test('a second wallet that can’t be stored is reported', async ({ page }) => {
    await openAddWallet(page);
    // Fills the disk after the page has started, so it is the storing of the new wallet that
    // fails.
    await page.evaluate(() => Object.assign(window.device.disk, { full: true }));
    await button(page, /^New Wallet/).click();
    await enterPasscode(page);
    await expect(page.getByText('Free up some space and try again')).toBeVisible();
    // The list must be unchanged, with no half-stored second wallet left in it.
    expect(await readNames(page)).toEqual(['Wallet']);
  });

  test('imported versions join the vault after a refusal, and are named together', async ({
    page,
    localnet,
  }) => {
    const { mnemonic } = await makeWallet(localnet, { version: 'v5R1', ton: 1 });
    await openAddWallet(page);
    await button(page, /^Existing Wallet/).click();
    await submitPhrase(page, mnemonic);
    await expect(heading(page, 'Choose Wallets')).toBeVisible();
    await button(page, 'Continue').click();
    await expect(passcodePrompt(page)).toBeVisible();
    // Dismisses the passcode prompt with the device's back button. The choice of versions must
    // survive, as Continue is pressed again without ticking anything.
    await page.evaluate(() => window.device.back());
    await expect(passcodePrompt(page)).toHaveCount(0);

    await button(page, 'Continue').click();
    await enterPasscode(page);
    await button(page, 'Later').click();
    await expect(page.getByLabel('Wallet Name')).toHaveValue('Wallet 2');
    await page.getByLabel('Wallet Name').fill('Main');
    await button(page, 'Save').click();
    // One name serves both imported wallets, and the version is added to tell them apart: `Main`
    // becomes `Main v5R1` and `Main v4R2`. The list is polled because the names may be written
    // after the click returns.
    await expect.poll(() => readNames(page)).toEqual(['Wallet', 'Main v5R1', 'Main v4R2']);
  });
});

test.describe('beside a watched account', () => {
  // A watched account has no key, so no passcode exists yet even though the app already holds an
  // account.
  test.use({ stored: { wallets: [{ type: 'WatchOnly' }] } });

  test('the first wallet with a key gets a passcode', async ({ page }) => {
    await openAddWallet(page);
    await button(page, /^New Wallet/).click();
    await createPasscode(page);
    await button(page, 'Later').click();
    // The naming step appears because this is the second account, although it is the first with a
    // key.
    await expect(heading(page, 'Customize your wallet')).toBeVisible();
  });
});
