import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { holdRequests } from './support/hold-requests';
import { openLink, waitUntilListening } from './support/links';
import { readNames, readWallets } from './support/read-storage';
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

test.describe('on a slow line', () => {
  test.use({ stored: { wallets: [{ name: 'Daily', ton: 5, isSetUp: true }] } });

  test('an account is added for whoever has stayed, and once', async ({ page, localnet }) => {
    const { alice } = localnet.assets.mainnet.people;
    const lookup = '**/publickey';
    const goBack = () => button(page, 'Back').click();
    const lookAtLink = async () => {
      await openLink(page, 'verdane://buy-ton');
      await button(page, 'Close').click();
      await expect(button(page, 'Continue')).toBeEnabled();
    };
    await waitUntilListening(page);

    for (const leave of [goBack, lookAtLink]) {
      await tapUntil(button(page, /Switch wallet$/), button(page, 'Add wallet'));
      await tapUntil(button(page, 'Add wallet'), button(page, /^Watch Account/));
      await button(page, /^Watch Account/).click();
      await field(page).fill(String(alice));
      const release = await holdRequests(page, lookup, 1);
      const asked = page.waitForRequest(lookup);
      await button(page, 'Continue').click();
      await asked;
      await leave();
      const answered = page.waitForResponse(lookup);
      release();
      await answered;
    }

    await button(page, 'Continue').click();
    await button(page, 'Later').click();
    expect(await readNames(page)).toEqual(['Daily', 'Wallet 2']);
  });
});
