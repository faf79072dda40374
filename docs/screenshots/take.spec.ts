/*
 * Takes the app's screenshots and saves them as small PNG files beside this spec. Each block
 * starts the app with a stored wallet in one theme, walks to a screen and calls `take`, which
 * waits, shrinks and writes the picture. The expectations are there to reach the right screen, not
 * to test it.
 */
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import sharp from 'sharp';
import { expect, test } from '../../e2e/support/app';
import { tapUntil } from '../../e2e/support/gestures';
import { enterPasscode, passcodePrompt } from '../../e2e/support/passcode';
import { signInToShop } from '../../e2e/support/shop';
import { themeItem } from '../../e2e/support/themes';

/** Twice as wide as the README shows them, in few colours: they are stored with the code. */
const WIDTH = 360;

async function take(page: Page, name: string) {
  // Lets pictures load, and sheets and toasts come to rest.
  await page.waitForTimeout(3000);
  // Only the width is given, so the height follows: 720 × 1600 becomes 360 × 800. A picture of the
  // same name is overwritten.
  const picture = sharp(await page.screenshot()).resize({ width: WIDTH });
  await picture.png({ palette: true, colours: 128 }).toFile(join(__dirname, `${name}.png`));
}

/**
 * The last match in the document wins when several buttons share a name. `exact` has no effect on
 * a pattern.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const stored = (theme: string) => ({
  wallets: [{ name: 'Savings', isRich: true, isSetUp: true }],
  items: themeItem(theme),
});

// Triples the time limit, as every picture alone waits three seconds.
test.slow();

test.describe('blue', () => {
  test.use({ stored: stored('blue') });

  test('wallet and history', async ({ page }) => {
    await expect(button(page, /^Toncoin/)).toBeVisible();
    await button(page, 'Close').click();
    await take(page, 'wallet');
    await tab(page, 'History').click();
    await take(page, 'history');
  });
});

test.describe('light', () => {
  test.use({ stored: stored('light') });

  test('browser and collectibles', async ({ page }) => {
    await tab(page, 'Browser').click();
    await take(page, 'browser');
    await tab(page, 'Collectibles').click();
    await take(page, 'collectibles');
  });
});

test.describe('dark', () => {
  test.use({ stored: stored('dark') });

  test('an app’s request', async ({ page, localnet }) => {
    const shop = await signInToShop(page, localnet);
    await tapUntil(button(page, 'Connect wallet'), passcodePrompt(page));
    await enterPasscode(page);
    // The purchase needs a signed-in shop, so the shop's own status is awaited first.
    await expect(shop.getByRole('status')).toHaveText(/^Signed in/);
    await button(shop, 'Buy a book for 0.1 TON').click();
    await expect(page.getByRole('heading', { name: 'Confirm Action' })).toBeVisible();
    await take(page, 'request');
  });
});
