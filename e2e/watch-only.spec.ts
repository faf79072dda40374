import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { readWallets } from './support/read-storage';
import { makeWallet } from './support/stored-wallets';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const field = (page: Page) => page.getByRole('textbox', { name: /^Address or name/ });

test('an account is watched by its name, without a passcode', async ({ page, localnet }, testInfo) => {
  await button(page, 'Import Existing Wallet').click();
  await button(page, /^Watch Account/).click();

  const unused = await makeWallet(localnet, { ton: 1 });
  await field(page).fill(unused.friendly);
  await button(page, 'Continue').click();
  await expect(page.getByText('Wallet address not found')).toBeVisible();

  await field(page).fill('Alice');
  await expect(button(page, 'Continue')).toBeDisabled();
  await expect(button(page, 'Continue')).toBeEnabled();
  await capture(page, testInfo, 'name');
  await button(page, 'Continue').click();
  await button(page, 'Later').click();

  await expect(page.getByText('Watch only')).toBeVisible();
  await capture(page, testInfo, 'watched');
  expect(await readWallets(page)).toMatchObject([{ name: 'alice', type: 'WatchOnly' }]);
});
