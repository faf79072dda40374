/*
 * Data passes between a played Keystone and the app in both directions: the account codes go into
 * the phone's camera, and the request to sign is read back from the QR codes on its screen. The
 * address is derived from the device's key and funded before the launch, so the import can offer a
 * wallet with 5 TON.
 */
import { toNano } from '@ton/core';
import { WalletContractV4 } from '@ton/ton';
import { createKeystone } from '../../e2e/support/keystone';
import { readQrCodes } from '../readQrCodes';
import type { Story } from '../Story';
import { checkOneMessage, prepareTransfer } from '../wallet';

/** A wallet whose key stays on a Keystone sends TON; both see of each other only QR codes. */
export const story: Story = async ({ phone, localnet }) => {
  const keystone = await createKeystone();
  const publicKey = Buffer.from(keystone.pubkey, 'hex');
  const { address } = WalletContractV4.create({ workchain: 0, publicKey });
  await localnet.chains.mainnet.fund(address, toNano(5));

  phone.launch();
  await phone.tap('Import Existing Wallet');
  await phone.tap('Pair with Keystone');
  await phone.see(/^Open Keystone/);
  for (const code of keystone.accountCodes) {
    await phone.until('the camera', () => phone.native.camera.scan(code));
  }
  await phone.tap(/^5 TON/);
  await phone.tap('Continue');
  await phone.see('Toncoin');

  await prepareTransfer(phone, 'alice.ton', '1');
  await phone.tap('Confirm and send');
  await phone.see('Confirm Action');
  // One reader serves all the polls, so it can gather a request spread over several codes. With no
  // code on the screen `at(-1)` gives undefined, and the wait goes on.
  const read = keystone.createReader();
  const request = await phone.until('the whole request', () => readQrCodes(phone).map(read).at(-1));
  phone.native.camera.scan(keystone.sign(request));
  await phone.see(/^−\s1\sTON$/);

  await checkOneMessage(localnet);
};
