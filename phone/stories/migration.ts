import assert from 'node:assert/strict';
import { makeOlderWallet, OLD_PASSCODE } from '../../e2e/support/older-wallet';
import type { Story } from '../Story';
import { enterPasscode, storeItems } from '../wallet';

/** The old passcode brings over the wallet of the earlier version, from the older of its two key stores. */
export const story: Story = async ({ phone }) => {
  const older = await makeOlderWallet({ store: 'older' });
  storeItems(phone, older);
  phone.launch();
  await enterPasscode(phone, 'Enter passcode', OLD_PASSCODE);
  await phone.see('Toncoin');
  const { wallets } = JSON.parse(phone.disk.storage.get('walletsStore') ?? '{}');
  assert.equal(wallets[0]?.pubkey, older.publicKey.toString('hex'));
};
