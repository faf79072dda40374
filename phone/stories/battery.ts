/*
 * A pack is bought while the purchase route answers 503, so the store's transaction has to stay
 * unfinished. Once the routes are mended, opening the battery link again must get the same
 * purchase credited and finished, without a second tap on the price. At the end the service itself
 * is asked for the balance, with the proof token of the launched wallet.
 */
import assert from 'node:assert/strict';
import type { Story } from '../Story';
import { launchWithWallet } from '../wallet';

/** Buys a pack of charges in the phone's store, while the battery service fails. */
export const story: Story = async ({ phone, localnet }) => {
  const { proofToken } = await launchWithWallet(phone, localnet, { ton: 1 });
  phone.native.links.openInApp('verdane://battery');
  await phone.see('Verdane Battery');
  localnet.breakRoute({ path: '/battery/purchase/*', status: 503 });
  await phone.tap('$9.99');
  await phone.see('Battery will charge in a few minutes');
  assert.equal(phone.native.appStore.finished.length, 0, 'The store should keep what is not credited');

  localnet.mendRoutes();
  phone.native.links.openInApp('verdane://battery');
  await phone.see('Battery refilled');
  await phone.see(/^\d+ charges$/);
  assert.equal(phone.native.appStore.finished.length, 1, 'The store should know that the pack was delivered');

  const headers = { 'X-TonConnect-Auth': proofToken ?? '' };
  const { balance } = await (await fetch(`${localnet.url}/battery/balance`, { headers })).json();
  assert.ok(Number(balance) > 0, 'The service should have credited the battery');
};
