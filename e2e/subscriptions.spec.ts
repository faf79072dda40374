/*
 * Takes a subscription from its link through invoice, passcode, billing and cancelling, then
 * covers the ways it can stop halfway, such as too little TON, a refused charge or a sheet closed
 * early. Every test waits with `waitUntilListening` before its first link, as the app doesn't
 * follow links right after its start. Balances are read from the local chain, which the tests move
 * forward by a week at a time, while broken or held routes decide what the app hears from the
 * service and when.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { tapUntil } from './support/gestures';
import { holdRequests } from './support/hold-requests';
import { openLink, waitUntilListening } from './support/links';
import { enterPasscode } from './support/passcode';
import { findSendScreen } from './support/send';
import { makeWallet } from './support/stored-wallets';
import { themeItem } from './support/themes';

/**
 * In seconds: 604,800.
 */
const WEEK = 7 * 86_400;

/**
 * `exact` makes a string match the whole name; with a regular expression it has no effect, so
 * those patterns anchor themselves.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const alert = (page: Page) => page.getByRole('alertdialog');

// Nothing but a developers' page leads to the list.
test.use({ startPage: 'DevSheets' });

for (const theme of ['blue', 'light']) {
  test.describe(`in the ${theme} theme`, () => {
    test.use({ stored: { wallets: [{ ton: 10 }], items: themeItem(theme) } });

    test('subscribe by a link, be billed, and cancel', async ({ page, localnet, wallet }, testInfo) => {
      test.slow();
      const look = (name: string) => capture(page, testInfo, name);
      const balance = async () =>
        Number((await localnet.chains.mainnet.account(wallet.address)).balance) / 1e9;

      await waitUntilListening(page);
      await openLink(page, 'verdane://subscribe/news');
      await expect(heading(page, 'The Daily Block')).toBeVisible();
      await expect(page.getByRole('dialog')).toContainText(
        /Price\s*0\.5 TON\s*Period\s*Weekly\s*Fee\s*0\.1 TON/,
      );
      await look('invoice');
      await button(page, 'Subscribe').click();
      await enterPasscode(page);
      await expect(alert(page)).toContainText('Return to');
      await look('subscribed');
      await alert(page).getByRole('button', { name: 'Return', exact: true }).click();
      expect(await page.evaluate(() => window.device.opened)).toEqual([`${localnet.url}/pages/news`]);
      await expect(heading(page, 'The Daily Block')).toHaveCount(0);

      await localnet.chains.mainnet.advance(WEEK);
      // Of 10 TON, two payments of 0.5 leave 9. Precision 1 allows a difference below 0.05, so
      // 8.96 would pass and 8.9 would not.
      expect(await balance()).toBeCloseTo(9, 1);

      await tapUntil(button(page, 'Subscriptions'), heading(page, 'Active'));
      const row = button(page, /^The Daily Block 0\.5 TON, next bill on/);
      await look('list');
      await tapUntil(row, button(page, 'Cancel subscription'));
      await look('subscription');
      await button(page, 'Cancel subscription').click();
      await expect(alert(page)).toContainText('you can still access your subscription until');
      // The sheet has a button of the same name, so the search stays within the alert.
      await alert(page).getByRole('button', { name: 'Cancel subscription' }).click();
      await enterPasscode(page);
      await expect(page.getByText('Done', { exact: true })).toBeVisible();
      await look('cancelled');
      await expect(button(page, /^The Daily Block 0\.5 TON, expiring/)).toBeVisible();

      await localnet.chains.mainnet.advance(WEEK);
      // A third bill would have left about 8.5, so an unchanged 9 shows that the cancelling holds.
      expect(await balance()).toBeCloseTo(9, 1);
    });
  });
}

test.describe('a link to subscribe', () => {
  // Less than the price of 0.5 alone, even before the fee.
  test.use({ stored: { wallets: [{ ton: '0.3' }] } });

  test('asks for enough TON, and is refused if it leads nowhere', async ({ page }) => {
    await waitUntilListening(page);
    await openLink(page, 'verdane://subscribe/news');
    await expect(button(page, 'Insufficient funds')).toBeDisabled();
    // Arrives while the first invoice is still open, so the last check also covers that sheet's
    // closing.
    await openLink(page, 'verdane://subscribe/unknown');
    await expect(page.getByText('An error occurred')).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
});

test.describe('an invoice', () => {
  test.use({ stored: { wallets: [{ ton: 10 }] } });

  test('that the service refuses to charge can be tried again', async ({ page, localnet }, testInfo) => {
    await waitUntilListening(page);
    await openLink(page, 'verdane://subscribe/news');
    // Breaks one confirmation only, so the second attempt below gets through.
    localnet.breakRoute({ path: '/v1/subscribe/confirm/*', status: 400, times: 1 });
    await button(page, 'Subscribe').click();
    await enterPasscode(page);
    await expect(page.getByText('Failed to send transaction')).toBeVisible();
    await capture(page, testInfo, 'refused');
    await button(page, 'Subscribe').click();
    await enterPasscode(page);
    await expect(alert(page)).toContainText('Return to');
  });

  test("that names a small fee isn't believed, and waits for the wallet's own estimate", async ({
    page,
    wallet,
  }) => {
    // Takes the real invoice and replaces its fee alone, so nothing else can be the reason for a
    // disabled button.
    await page.route('**/v1/subscribe/invoice/*', async (route) => {
      const { data } = await (await route.fetch()).json();
      await route.fulfill({ json: { data: { ...data, fee: '0.0001' } } });
    });
    await waitUntilListening(page);
    // Blocked only once the app is listening, so its start isn't disturbed. The raw address has a
    // colon, which is encoded in the path: `0:ab` becomes `0%3Aab`.
    await page.route(`**/v2/accounts/${encodeURIComponent(wallet.address.toRawString())}`, (route) =>
      route.abort(),
    );
    await openLink(page, 'verdane://subscribe/news');
    await expect(page.getByRole('dialog')).toContainText(/Fee\s*~ TON/);
    await expect(button(page, 'Subscribe')).toBeDisabled();
  });
});

test.describe('whoever closes the sheet', () => {
  // Overrides the developers' page set for the rest of the file, so the app starts on its usual
  // screen.
  test.use({ startPage: '', stored: { wallets: [{ ton: 10 }] } });

  test('before the passcode is asked pays a friend next, and no merchant', async ({ page, localnet }) => {
    await waitUntilListening(page);
    await openLink(page, 'verdane://subscribe/news');
    // Holds the subscription back before it asks for the passcode, which leaves time to close the
    // sheet.
    const release = await holdRequests(page, '**/seqno');
    await button(page, 'Subscribe').click();
    await button(page, 'Close').click();
    await expect(heading(page, 'The Daily Block')).toHaveCount(0);

    const send = findSendScreen(page);
    await send.open();
    // Let go only with the send screen open, so the abandoned subscription resumes in the middle
    // of another payment.
    release();
    await send.address.fill((await makeWallet(localnet, {})).friendly);
    await send.continueWith('2');
    await send.confirm();
    // An array of one demands exactly one matching button: the transfer of 2 TON, and nothing
    // subscribed.
    await expect(button(page, /^(Sent|Subscribed)/)).toHaveText([/^Sent.*2 TON/]);
  });

  for (const [status, outcome] of [
    [200, /^Your last transfer went through/],
    [400, /^Your last transfer didn't go through/],
  ] as const) {
    test(`after signing is told the outcome (${status}), and asked nothing`, async ({ page, localnet }) => {
      await waitUntilListening(page);
      await openLink(page, 'verdane://subscribe/news');
      const path = '/v1/subscribe/confirm/*';
      // Without `times` the route stays broken until the `page` fixture mends it after the test.
      if (status !== 200) localnet.breakRoute({ path, status });
      const release = await holdRequests(page, `**${path}`);
      // Registered before the tap, or the request could slip by unseen.
      const confirmation = page.waitForRequest(`**${path}`);
      await button(page, 'Subscribe').click();
      await enterPasscode(page);
      // Once the request is out, signing is over, so closing the sheet can no longer prevent it.
      await confirmation;
      await button(page, 'Close').click();
      await expect(heading(page, 'The Daily Block')).toHaveCount(0);
      release();
      await expect(page.getByText(outcome)).toBeVisible();
      await expect(alert(page)).toHaveCount(0);
    });
  }
});

test.describe('without plugins', () => {
  test.use({ stored: { wallets: [{ version: 'v5R1' }] } });

  test('a wallet is told which one to use', async ({ page }) => {
    await waitUntilListening(page);
    await openLink(page, 'verdane://subscribe/news');
    await expect(page.getByText('Use wallet with v4R2 version')).toBeVisible();
  });
});
