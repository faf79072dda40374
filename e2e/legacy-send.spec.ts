/*
 * Sends from the DevLegacySend page with a stored wallet of 10 TON, once Toncoin and once USDT to
 * a Tron address. Both go through the shared send screen helper, and the outcome is read from the
 * local network: the payee's balance in one case, the list of watched messages in the other.
 */
import { expect, test } from './support/app';
import { capture } from './support/capture';
import { enterPasscode } from './support/passcode';
import { findSendScreen, watchMessages } from './support/send';

test.use({ startPage: 'DevLegacySend', stored: { wallets: [{ ton: 10, isSetUp: true }] } });

test('the legacy screen sends Toncoin', async ({ page, localnet }, testInfo) => {
  const send = findSendScreen(page);
  const { alice } = localnet.assets.mainnet.people;
  const held = async () => Number((await localnet.chains.mainnet.account(alice)).balance) / 1e9;
  // Alice may hold money already, so only the difference counts.
  const before = await held();
  await send.address.fill('alice.ton');
  // Of the wallet's 10 TON this leaves 0.001.
  await send.continueWith('9.999');

  // Nothing is left for the fee. That shows when the user confirms, and leads back to the amount.
  await send.submit.click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await capture(page, testInfo, 'insufficient funds');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await send.amount.fill('1');
  await send.continue.click();
  await capture(page, testInfo, 'confirm');
  await send.confirm();
  // Three digits allow a difference of less than 0.0005 TON, enough for rounding and small
  // charges.
  expect((await held()) - before).toBeCloseTo(1, 3);
});

test('it sends USDT to a Tron address', async ({ page, localnet }, testInfo) => {
  const send = findSendScreen(page);
  const sent = await watchMessages(localnet);
  await send.address.fill('TQooBX9o8iSSprLWW96YShBogx7Uwisuim');
  // A Tron payment takes no comment here, so the field goes once such an address is entered.
  await expect(send.comment).toHaveCount(0);
  await capture(page, testInfo, 'recipient');
  await send.continue.click();
  await expect(page.getByText('TRC20', { exact: true })).toBeVisible();
  await send.amount.fill('2.5');
  await capture(page, testInfo, 'amount');
  await send.continue.click();
  await enterPasscode(page);
  await expect(page.getByRole('heading', { name: 'Transfer USDT TRC20' })).toBeVisible();
  await expect(page.getByText(/1\.5 USDT/)).toBeVisible();
  await capture(page, testInfo, 'confirm');
  await send.confirm();
  expect(await sent()).toEqual([]);
});
