/*
 * Follows the recovery phrase through its backup: shown, written down, checked, and used to
 * restore the wallet on a second phone. The helpers act as the owner would: `writeDownPhrase`
 * reads the words off the screen, and `findAskedWords` pairs the fields of the check with words
 * from that list. Further tests cover what may be stored, which of two wallets a check counts for,
 * and biometry with its fallback to the passcode.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { tapUntil } from './support/gestures';
import { inlineRequest, openLink, waitUntilListening } from './support/links';
import { openPhraseForm, submitPhrase } from './support/onboarding';
import { createPasscode, enterPasscode, passcodePrompt, playBiometry } from './support/passcode';
import { readStorage } from './support/read-storage';
import { openSetting } from './support/settings';
import { themeItem } from './support/themes';

const button = (page: Page, name: string) => page.getByRole('button', { name });
/**
 * Asks for a first digit other than 0, so a balance that still reads $0 doesn't match.
 */
const banner = (page: Page) => page.getByText(/Your balance is \$\s?[1-9]/);
const screenshot = (page: Page, name: string) =>
  page.screenshot({ path: test.info().outputPath(`${name}.png`), scale: 'css' });

/** The words as a person copies them: by their numbers. */
async function writeDownPhrase(page: Page) {
  await expect(page.getByRole('heading', { name: 'Recovery Phrase' })).toBeVisible();
  const words: string[] = [];
  for (const line of await page.getByRole('listitem').allTextContents()) {
    // "7.apple" puts "apple" at index 6, so the order of the items in the document doesn't matter.
    // An item of another form is passed over.
    const [, number, word] = line.match(/^(\d+)\.(\w+)$/) ?? [];
    if (word) words[Number(number) - 1] = word;
  }
  return words;
}

/**
 * Takes the numbers from the caption: "Enter words 3, 8 and 21" gives three fields. The names are
 * matched exactly, since "Word 2" would otherwise match "Word 21" as well.
 */
async function findAskedWords(page: Page, phrase: string[]) {
  const caption = await page.getByText(/Enter words/).innerText();
  return (caption.match(/\d+/g) ?? []).map((number) => ({
    input: page.getByRole('textbox', { name: `Word ${number}`, exact: true }),
    word: phrase[Number(number) - 1] ?? '',
  }));
}

async function copyAddress(page: Page) {
  await button(page, 'Your address').click();
  // The notice is awaited first, so that the copied text is read only after the app has written
  // it.
  await expect(page.getByText('Copied')).toBeVisible();
  return String(await page.evaluate(() => window.device.copied));
}

test.beforeEach(() => test.slow());

test('a new wallet comes back from its backup on another phone', async ({ page, browser, localnet }) => {
  await button(page, 'Create New Wallet').click();
  await createPasscode(page);
  await button(page, 'Later').click();
  const address = await copyAddress(page);
  // A friendly address has 48 characters, and "UQ" opens those of mainnet that are marked as
  // non-bounceable.
  expect(address).toMatch(/^UQ.{46}$/);

  // A locator looks afresh at each use, so the same one later shows that the reminder has gone.
  const reminder = page.getByRole('button', { name: /^Back up/ });
  await reminder.click();
  await button(page, 'Continue').click();
  await enterPasscode(page);
  const phrase = await writeDownPhrase(page);
  await button(page, 'Check Backup').click();
  for (const { input, word } of await findAskedWords(page, phrase)) await input.fill(word);
  await page.keyboard.press('Enter');
  await expect(button(page, 'Your address')).toBeVisible();
  await expect(reminder).toHaveCount(0);

  // `browser.newPage` opens a context with storage of its own, so the phrase is all that the two
  // phones share. The passcode differs too, which shows that the address doesn't depend on it.
  const otherPhone = await browser.newPage();
  await otherPhone.goto(localnet.url);
  await openPhraseForm(otherPhone);
  await submitPhrase(otherPhone, phrase.join(' '));
  await createPasscode(otherPhone, '9087');
  await button(otherPhone, 'Later').click();
  expect(await copyAddress(otherPhone)).toBe(address);
  await otherPhone.close();
});

test.describe('with savings that were never backed up', () => {
  test.use({ stored: { wallets: [{ ton: 25 }] } });

  test('the owner writes the phrase down and proves it', async ({ page, wallet }) => {
    await button(page, 'This wallet has no backup').click();
    await expect(banner(page)).toBeVisible();
    await screenshot(page, 'at-risk');
    await button(page, 'Back Up Manually').click();
    await button(page, 'Continue').click();
    await expect(passcodePrompt(page)).toBeVisible();
    // Leaving the passcode prompt must lead back to the warning, with the phrase still unseen.
    await page.keyboard.press('Escape');
    await expect(button(page, 'Continue')).toBeVisible();
    await screenshot(page, 'warning');
    await button(page, 'Continue').click();
    await enterPasscode(page);

    const phrase = await writeDownPhrase(page);
    expect(phrase.join(' ')).toBe(wallet.mnemonic);
    await screenshot(page, 'phrase');
    await button(page, 'Check Backup').click();

    const asked = await findAskedWords(page, phrase);
    expect(asked).toHaveLength(3);
    for (const { input, word } of asked) {
      await expect(input).toBeFocused();
      // Words in capitals are refused. Enter moves the focus to the next field, which the next
      // turn of the loop checks.
      await input.fill(word.toUpperCase());
      await input.press('Enter');
    }
    // `nth(1)` is the second match, so at least two fields must be marked as wrong.
    await expect(page.locator('[aria-invalid=true]').nth(1)).toBeVisible();
    await expect(button(page, 'Done')).toBeDisabled();
    await screenshot(page, 'check');
    await page.evaluate(() => window.device.keyboard(320));
    // Spaces around a word are forgiven, unlike capitals.
    for (const { input, word } of asked) await input.fill(` ${word} `);
    await expect(page.locator('[aria-invalid=true]')).toHaveCount(0);
    await screenshot(page, 'check-keyboard');
    await button(page, 'Done').click();

    await expect(page.getByText('Manual Backup On')).toBeVisible();
    await expect(banner(page)).toHaveCount(0);
    await screenshot(page, 'backed-up');
    // The phrase must not be left in the address, the history state or the local storage. Two
    // neighbouring words are looked for, as a single one could turn up there by chance.
    expect(
      await page.evaluate(() => JSON.stringify([location.href, history.state, localStorage])),
    ).not.toContain(phrase.slice(0, 2).join(' '));

    // The backup must survive a restart. Showing the phrase from here offers no check, while the
    // entry "Manual Backup On" below leads to one again.
    await page.reload();
    await openSetting(page, 'Backup');
    await button(page, 'Show Recovery Phrase').click();
    await button(page, 'Continue').click();
    await enterPasscode(page);
    await button(page, 'Copy').click();
    // Polled, because the copy may land a little after the click.
    await expect.poll(() => page.evaluate(() => window.device.copied)).toContain(wallet.mnemonic);
    await expect(button(page, 'Check Backup')).toHaveCount(0);

    await page.keyboard.press('Escape');
    await button(page, 'Manual Backup On').click();
    await button(page, 'Continue').click();
    await enterPasscode(page);
    await expect(button(page, 'Check Backup')).toBeVisible();
  });
});

test.describe('with two wallets', () => {
  test.use({ stored: { wallets: [{}, { testnet: true, ton: 5 }] } });

  test('the check counts for the wallet whose phrase was shown, also after a switch', async ({
    page,
    wallets: [shown, other],
  }) => {
    await waitUntilListening(page);
    await openSetting(page, 'Backup');
    await button(page, 'Back Up Manually').click();
    await button(page, 'Continue').click();
    await enterPasscode(page);
    const phrase = await writeDownPhrase(page);

    // The request names the second wallet as its source, so the app has to switch wallets while
    // the first one's phrase is still open underneath.
    const source = other.address.toRawString();
    const params = { source, messages: [{ address: source, amount: '1' }] };
    await openLink(page, inlineRequest({ version: '0', body: { type: 'sign-raw-payload', params } }));
    await button(page, 'Switch').click();
    await expect(page.getByRole('heading', { name: 'Confirm Action' })).toBeVisible();
    // Declines the request. The phrase screen is in front again, but the second wallet is now the
    // current one.
    await page.evaluate(() => window.device.back());

    await button(page, 'Check Backup').click();
    for (const { input, word } of await findAskedWords(page, phrase)) await input.fill(word);
    await button(page, 'Done').click();
    // The current wallet still has no backup, so the offer stays. The date of the check must be
    // stored under the wallet whose phrase was shown.
    await expect(button(page, 'Back Up Manually')).toBeVisible();
    await expect
      .poll(() => readStorage(page, `${shown.record.identifier}/setup`))
      .toEqual([expect.stringMatching(/"lastBackupAt":\d/)]);
  });
});

test.describe('with biometry', () => {
  test.use({
    stored: {
      wallets: [{ ton: 3 }],
      biometry: true,
      items: themeItem('light'),
    },
  });

  test('it shows the phrase without a passcode, and falls back to one when it fails', async ({ page }) => {
    await button(page, 'This wallet has no backup').click();
    await expect(banner(page)).toBeVisible();
    await screenshot(page, 'at-risk-light');
    await button(page, 'Back Up Manually').click();
    await button(page, 'Continue').click();
    // No passcode is entered on the way here: biometry alone has opened the phrase.
    expect(await writeDownPhrase(page)).toHaveLength(24);
    await screenshot(page, 'phrase-light');

    await page.keyboard.press('Escape');
    // From here on biometry fails, so the same path must ask for the passcode and still end at the
    // 24 words.
    await playBiometry(page, 'fail');
    await tapUntil(button(page, 'Back Up Manually'), button(page, 'Continue'));
    await button(page, 'Continue').click();
    await enterPasscode(page);
    expect(await writeDownPhrase(page)).toHaveLength(24);
  });
});
