import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { enterPasscode } from './support/passcode';
import { findTraces } from './support/read-storage';
import { openSettings } from './support/settings';

const wallets = [
  { name: 'Daily', gifts: true },
  { name: 'Savings', ton: 7, isSetUp: true },
];
const agree = (page: Page) => page.getByRole('checkbox', { name: /^I have a backup copy/ }).click();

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
    await expect(button).toBeDisabled();
    await capture(page, testInfo, 'sign-out');
    await agree(page);
    await button.dblclick();

    await expect(page.getByRole('button', { name: /^Savings/ })).toBeVisible();
    await expect(page.getByRole('button', { name: /^Toncoin.*7/ })).toBeVisible();
    await expect.poll(() => findTraces(page, daily)).toEqual([]);
    expect((await findTraces(page, savings)).length).toBeGreaterThan(5);
    await page.reload();
    await enterPasscode(page);
    await expect(page.getByRole('button', { name: /^Savings/ })).toBeVisible();
  });
});

test.describe('of one wallet', () => {
  test.use({ stored: { wallets: wallets.slice(0, 1) } });

  test('"Back up" leads to the phrase, and removes nothing', async ({ page }) => {
    await openSettings(page);
    await page.getByRole('button', { name: /^Sign Out/ }).click();
    await page.getByRole('button', { name: 'Back up', exact: true }).click();
    await expect(page.getByRole('heading', { name: 'Attention' })).toBeVisible();
    await page.reload();
    await expect(page.getByRole('button', { name: /^Daily/ })).toBeVisible();
  });

  test('a deleted account leaves the start screen', async ({ page }, testInfo) => {
    await openSettings(page);
    await page.getByRole('button', { name: 'Delete Account' }).click();
    await agree(page);
    await page.getByRole('button', { name: 'Delete Wallet Data', exact: true }).click();
    await expect(page.getByRole('heading', { name: 'Account deleted' })).toBeVisible();
    await capture(page, testInfo, 'deleted');
    await expect(page.getByRole('button', { name: 'Create New Wallet' })).toBeVisible();
  });
});
