/*
 * Walks through the settings of a wallet app in a browser and checks what a choice changes: on the
 * screen behind, in storage, or after a reload. The two groups start from different stored
 * wallets, and the second one also runs as iOS. Tests open the settings first, then press entries
 * found through `row` and step out with `goBack`. Where a result is read a single time, from
 * storage or `window.device`, a retrying `expect` often comes first, so that the app has had time
 * to finish.
 */
import type { Page } from '@playwright/test';
import type { TranslationKey } from '../src/i18n/TranslationKey';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { speak } from './support/language';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode } from './support/passcode';
import { readNames } from './support/read-storage';
import { openSettings } from './support/settings';

/**
 * A string name matches any part of the button's name, regardless of case, so 'Legal' needs no
 * full label. With several matches the last in document order is taken, which also avoids
 * Playwright's error for an ambiguous click.
 */
const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
/**
 * Without `exact`, "Back" would also match a longer name such as "Back up".
 */
const goBack = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).last().click();

test.describe('with a wallet', () => {
  test.use({ stored: { wallets: [{ gifts: true, version: 'v5R1', isSetUp: true }] } });

  test('another currency shows at once, and stays', async ({ page }, testInfo) => {
    await openSettings(page);
    await expect(row(page, 'Tokens')).toBeVisible();
    await capture(page, testInfo, 'settings');
    await row(page, /Currency\s*USD/).click();
    // Pins the length of the currency list, so adding or removing a currency means changing this
    // number too.
    await expect(page.getByRole('radio')).toHaveCount(25);
    await page.getByRole('radio', { name: /^EUR/ }).check();
    await capture(page, testInfo, 'currencies');
    await goBack(page);
    await expect(row(page, /Currency\s*EUR/)).toBeVisible();
    await goBack(page);

    // Two steps back and no reload so far: the list of tokens must have taken up the new currency
    // by itself. The reload below then proves that it was stored.
    await expect(row(page, /^USD₮.*€/)).toBeVisible();
    // Matches any text that contains a dollar sign, so a single amount left unconverted fails the
    // test.
    await expect(page.getByText('$')).toHaveCount(0);
    await page.reload();
    await expect(row(page, /^Toncoin.*€/)).toBeVisible();
  });

  test('theme, search engine and language survive the restart', async ({ page }, testInfo) => {
    await openSettings(page);
    await row(page, /Theme\s*Deep Blue/).click();
    await capture(page, testInfo, 'themes');
    await page.getByRole('menuitem', { name: 'Light' }).click();
    await row(page, /Search\s*DuckDuckGo/).click();
    await page.getByRole('menuitem', { name: 'Google' }).click();
    await expect(row(page, /Search\s*Google/)).toBeVisible();
    await row(page, /Language\s*English/).click();
    await expect(page.getByRole('radio', { name: /^System/ })).toBeChecked();
    await capture(page, testInfo, 'languages');
    // Choosing a language loads the page anew. The wait has to be set up before the click, or a
    // quick load could be over before anyone listens for it.
    await Promise.all([page.waitForEvent('load'), page.getByRole('radio', { name: /^Spanish/ }).click()]);

    const t = speak('es');
    await row(page, t('settings_title')).click();
    const choices = {
      settings_theme: 'Claro',
      settings_search_engine: 'Google',
      'language.title': 'Español',
    };
    // For the theme the pattern is the Spanish label, optional white space, then "Claro". This
    // shows both that the label is translated and that the earlier choice outlived the load.
    for (const [key, choice] of Object.entries(choices)) {
      await expect(row(page, new RegExp(`${t(key as TranslationKey)}\\s*${choice}`))).toBeVisible();
    }
    const version = page.getByText(new RegExp(`^${t('settings_version')} `));
    await version.scrollIntoViewIfNeeded();
    await capture(page, testInfo, 'footer');
    // Five clicks in quick succession on the version open the developer menu.
    await version.click({ clickCount: 5 });
    await expect(page.getByText(/^Dev\s?Menu$/i)).toBeVisible();
  });

  test('a pop-up closes when a link opens another screen', async ({ page, wallet }) => {
    await waitUntilListening(page);
    await openSettings(page);
    await row(page, /^Theme/).click();
    // Makes sure that the menu was really open. Otherwise the count of 0 below would also pass if
    // it had never appeared.
    await expect(page.getByRole('menu')).toBeVisible();
    await openLink(page, `ton://transfer/${wallet.friendly}`);
    await expect(page.getByRole('menu')).toHaveCount(0);
    await expect(page.getByRole('textbox', { name: /^Address or name/ })).toHaveValue(wallet.friendly);
  });

  test('the legal texts open, and lead back', async ({ page }, testInfo) => {
    await openSettings(page);
    await row(page, 'Legal').click();
    await row(page, 'Montserrat font').click();
    await expect(page.getByText('PERMISSION & CONDITIONS')).toBeVisible();
    await goBack(page);
    await capture(page, testInfo, 'legal');
    await row(page, 'Privacy policy').click();
    // The policy is shown inside an iframe, and locators made from the page itself don't look into
    // frames.
    const privacy = page.frameLocator('iframe').getByText('The local network forgets everything');
    await expect(privacy).toBeVisible();
  });

  test('either form of the address can be copied whole', async ({ page, wallet }, testInfo) => {
    await openSettings(page);
    await row(page, /^Address Update/).click();
    await capture(page, testInfo, 'address-update');
    await row(page, /^New address/).click();
    await expect(page.getByText('Copied')).toBeVisible();
    // `evaluate` reads once and doesn't retry, hence the wait for "Copied" above. `toBe` compares
    // the whole string, so a shortened address would fail.
    expect(await page.evaluate(() => window.device.copied)).toBe(wallet.friendly);
  });

  test('a new name and emoji show at once', async ({ page }) => {
    await openSettings(page);
    await row(page, /Customize/).click();
    await page.getByLabel('Wallet Name').fill('Daily');
    await row(page, '😎').click();
    await row(page, 'Save').click();
    await expect(row(page, /^Sign Out\s*😎\s*Daily/)).toBeVisible();
  });

  test('a v4R2 copy of the wallet is added and pointed out', async ({ page }) => {
    await openSettings(page);
    await row(page, 'Wallet v4R2').click();
    await enterPasscode(page);
    // Waits for the new wallet to be pointed out before the names are read once from storage.
    await expect(row(page, 'Add Wallet')).toBeVisible();
    expect(await readNames(page)).toEqual(['Wallet', 'Wallet v4R2']);
  });
});

test.describe('with a watched account, on iOS', () => {
  test.use({
    device: 'os=ios',
    stored: { wallets: [{ type: 'WatchOnly', name: 'Whale' }, { name: 'Mine' }] },
  });

  test('links open outside, the language is the system’s, and the account can be removed', async ({
    page,
  }, testInfo) => {
    await openSettings(page);
    await row(page, 'Rate Verdane').click();
    // The array has one entry, so a link opened twice would fail as well.
    expect(await page.evaluate(() => window.device.opened)).toEqual([
      expect.stringContaining('apps.apple.com'),
    ]);
    // On iOS this row leads to an explanation instead of the list of languages used in the first
    // group.
    await row(page, 'Language').click();
    await expect(page.getByText('To change the language of the app')).toBeVisible();
    await row(page, 'Cancel').click();

    await row(page, 'Delete Watch Account').click();
    await capture(page, testInfo, 'removal');
    // `exact` keeps "Delete Watch Account" from matching too.
    await page.getByRole('button', { name: 'Delete', exact: true }).click();
    await expect(row(page, /^Mine/)).toBeVisible();
    expect(await readNames(page)).toEqual(['Mine']);
  });
});
