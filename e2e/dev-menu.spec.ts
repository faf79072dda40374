/*
 * Takes one page through the developer menu: five taps on the version text open it, a host is
 * overridden and saved, the app restarts, and a stored log entry is copied. The dev mode switch is
 * set before the restart and read after it, so the second half also shows that the setting
 * outlives a page load.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { openSettings } from './support/settings';

const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

/**
 * Months count from zero, so 11 is December. Hour 17 is expected on the screen as 05.
 */
const ts = new Date(2026, 11, 21, 17, 5, 9).getTime();
const entry = { ts, trace: null, payload: { message: 'No reply' }, screen: 'Wallet' };

test.use({ stored: { wallets: [{ gifts: true, isSetUp: true }], items: { logs: [entry] } } });

test('a developer overrides a host for this device, and opens the log', async ({ page }, testInfo) => {
  await openSettings(page);
  await page.getByText(/^Version /).click({ clickCount: 5 });
  await expect(page.getByRole('heading', { name: 'Dev Menu' })).toBeVisible();
  await page.getByRole('switch', { name: 'Dev mode' }).click();
  await expect(page.getByRole('switch', { name: 'Dev mode' })).toBeChecked();
  await capture(page, testInfo, 'menu');

  await row(page, 'App config').click();
  await row(page, /^Swap host/).click();
  await page.getByRole('textbox', { name: 'Swap host' }).fill('https://other.example');
  await row(page, 'Save').click();
  await expect(row(page, /^Swap host\s*https:\/\/other\.example/)).toBeVisible();
  await capture(page, testInfo, 'config');
  // The wait for the load is set up before the click, because a load that ended first would be
  // missed.
  await Promise.all([page.waitForEvent('load'), row(page, 'Restart').click()]);

  await openSettings(page);
  await page.getByText(/^Version /).click({ clickCount: 5 });
  await expect(page.getByRole('switch', { name: 'Dev mode' })).toBeChecked();
  await row(page, 'Push notification').click();
  await row(page, /^Logs/).click();
  await capture(page, testInfo, 'logs');
  await page.getByText('05:05:09 21 December 2026 on Wallet').click();
  await expect(page.getByText('Copied')).toBeVisible();
  // The payload is expected as JSON and the null trace as the word null.
  expect(await page.evaluate(() => window.device.copied)).toBe(
    'Screen: Wallet\nTime: 05:05:09 21 December 2026\nMessage: {"message":"No reply"}\nStack: null',
  );
});
