/*
 * Drives the developer screens, which the tests open directly through the start page setting. One
 * group attaches a screen, reloads behind the passcode and finds it as the first screen, then
 * detaches it and finds the wallet again. The other goes from the index into one example after
 * another, checks something particular to each and returns, so every step relies on the one before
 * having gone back.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { enterPasscode } from './support/passcode';

/**
 * Where several buttons match, the last in document order is taken. The exact flag matters for
 * string names; Playwright ignores it for a regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).last();
const goBack = (page: Page) => button(page, 'Back').click();

test.use({ startPage: 'DevComponentList' });

test.describe('behind the lock', () => {
  test.use({ stored: { wallets: [{ ton: 1, isSetUp: true }], lockScreen: true } });

  test('the app starts at the attached screen, until it is detached', async ({ page }, testInfo) => {
    // Loads the root of the current origin, whatever path the page is on. A full load drops what
    // the page held in memory, so a screen that comes back must have been remembered elsewhere.
    const start = async () => {
      await page.goto(new URL('/', page.url()).href);
      await enterPasscode(page);
    };
    await enterPasscode(page);
    await capture(page, testInfo, 'index');
    await button(page, 'Typography').click();
    await button(page, 'Attach').click();
    // The button has to change before the reload, or the page could be left while still attaching.
    await expect(button(page, 'Detach')).toBeVisible();

    await start();
    await expect(page.getByText('h1 - Montserrat-Bold/32/40')).toBeVisible();
    await capture(page, testInfo, 'typography');
    await button(page, 'Detach').click();

    await start();
    await expect(button(page, /^Toncoin/)).toBeVisible();
    // An absent element also counts as hidden. The wait for the Toncoin row comes first, or this
    // would pass on a page that has yet to draw.
    await expect(page.getByText('h1 - Montserrat-Bold/32/40')).toBeHidden();
  });
});

test.describe('with a wallet', () => {
  test.use({ stored: { wallets: [{ ton: 10, isSetUp: true }] } });

  test('each example opens what it is for', async ({ page }, testInfo) => {
    await button(page, 'Toast').click();
    await button(page, 'Show loading').click();
    await expect(page.getByText('Loading', { exact: true })).toBeVisible();
    await capture(page, testInfo, 'toast');
    await button(page, 'Hide').click();
    await goBack(page);

    await tapUntil(button(page, 'Lists'), heading(page, 'Test'));
    await page.getByRole('checkbox', { name: 'Allow notifications' }).check();
    await capture(page, testInfo, 'lists');
    await goBack(page);

    await tapUntil(button(page, 'Wallet Store'), heading(page, 'Wallet Store'));
    await page.getByText('WalletStore.removeWallets').click();
    // The error is the expected result here, and its double quotes are part of the text looked
    // for.
    await expect(page.getByText(`"Cannot find native module 'WalletStore'"`)).toBeVisible();
    await capture(page, testInfo, 'wallet-store');
    await goBack(page);

    await tapUntil(button(page, 'Sign Raw Examples'), button(page, 'Two transfers'));
    await capture(page, testInfo, 'sign-raw');
    await button(page, 'Sale place GetGems NFT').click();
    await expect(page.getByRole('dialog')).toContainText('Confirm');
    await capture(page, testInfo, 'sale');
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
    await goBack(page);

    await tapUntil(button(page, 'Deeplinks'), button(page, 'Buy TON'));
    await capture(page, testInfo, 'links');
    for (const link of [
      'Transfer with bin (text comment)',
      'Transfer with init (deploy collection)',
      'Two transfers (txrequest-inline)',
    ]) {
      await button(page, link).click();
      await expect(page.getByRole('dialog')).toContainText('Confirm');
      await capture(page, testInfo, link);
      await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
      // The dialog must be gone before the next link is pressed, or its Confirm text would satisfy
      // the check for that link too.
      await expect(page.getByRole('dialog')).toBeHidden();
    }
  });
});
