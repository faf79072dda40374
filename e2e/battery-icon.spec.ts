/*
 * Checks that the battery button is missing from the wallet screen while the battery is empty and
 * appears once it holds a charge.
 */
import { expect, test } from './support/app';

test.use({ stored: { wallets: [{ ton: 10 }] } });

test('the battery shows beside the balance once it is charged', async ({
  page,
  localnet,
  wallet,
}, testInfo) => {
  const battery = page.getByRole('button', { name: 'Battery', exact: true });
  await expect(page.getByText('Toncoin')).toBeVisible();
  await expect(battery).toHaveCount(0);

  // The code is redeemed directly at the service, past the app, so a reload is needed before the
  // app knows of it.
  await page.request.post(`${localnet.url}/battery/promo-code/purchase`, {
    headers: { 'X-TonConnect-Auth': wallet.proofToken ?? '' },
    data: { promo_code: 'WELCOME' },
  });
  await page.reload();
  await expect(battery).toBeVisible();
  await page.screenshot({ path: testInfo.outputPath('charged.png'), scale: 'css' });
});
