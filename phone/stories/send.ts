import type { Story } from '../Story';
import { checkOneMessage, createWallet, enterPasscode, prepareTransfer } from '../wallet';

/** A new wallet gets the local network's 25 TON, outlives a restart, sends one of them and shows it in the history. */
export const story: Story = async ({ phone, localnet }) => {
  await createWallet(phone);
  await phone.see('25');

  await phone.restart();
  await phone.see('25');

  await prepareTransfer(phone, 'alice.ton', '1');
  await phone.tap('Confirm and send');
  await enterPasscode(phone);
  await phone.see(/^−\s1\sTON$/);
  await phone.tap('Wallet');
  await phone.see(/^23\.9\d*$/);

  await checkOneMessage(localnet);
};
