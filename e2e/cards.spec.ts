/*
 * Tests the screen, reached from the settings, that shows the cards app in an iframe. The app
 * reports outcomes in its own status element, while the button for ordering and the payment sheet
 * belong to the wallet's page around it; the tests press on one side and read the result on the
 * other.
 */
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { slideToConfirm, tapUntil } from './support/gestures';
import { enterPasscode } from './support/passcode';
import { openSettings } from './support/settings';

test.use({ stored: { wallets: [{ ton: 5, isSetUp: true }] } });

test("the cards app knows the wallet, drives the screen's button and gets paid", async ({
  page,
  wallet,
}, testInfo) => {
  await openSettings(page);
  await page.getByRole('button', { name: /^Bank card/ }).click();
  const cards = page.frameLocator('iframe');
  const output = cards.getByRole('status');
  await expect(cards.getByText(wallet.address.toString())).toBeVisible();
  await expect(page.getByRole('button', { name: 'Order a card' })).toBeVisible();
  await capture(page, testInfo, 'cards');
  await page.getByRole('button', { name: 'Order a card' }).click();
  await expect(output).toHaveText('Your card is ordered.');
  await expect(page.getByRole('button', { name: 'Order a card' })).toHaveCount(0);

  const topUp = cards.getByRole('button', { name: /^Top up/ });
  await topUp.click();
  // A trial click checks that the button can be pressed without pressing it, so the sheet is in
  // place before the device's back action dismisses it, which the app must learn of as a decline.
  await page.getByRole('button', { name: 'Close' }).click({ trial: true });
  await page.evaluate(() => window.device.back());
  await expect(output).toHaveText('The transaction was declined');
  await topUp.click();
  await slideToConfirm(page);
  await enterPasscode(page);
  await expect(output).toHaveText('The money is on its way.');
});

test('without an answer the screen offers a way out and another try', async ({
  page,
  localnet,
}, testInfo) => {
  await openSettings(page);
  // Broken before the screen opens, so that its first load gets no answer, and mended before the
  // retry, which would otherwise fail too.
  localnet.breakRoute({ path: '/', drop: true });
  await page.getByRole('button', { name: /^Bank card/ }).click();
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  await capture(page, testInfo, 'cards-failed');
  localnet.mendRoutes();
  await retry.click();
  await expect(page.getByRole('button', { name: 'Order a card' })).toBeVisible();
  await tapUntil(
    page.frameLocator('iframe').getByRole('button', { name: 'Back to the wallet' }),
    page.getByRole('heading', { name: 'Settings' }),
  );
});
