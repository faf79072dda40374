import type { Story } from '../Story';
import { launchWithWallet } from '../wallet';

/** The wallet's address is copied, and a link that asks for a transfer to it starts the app. */
export const story: Story = async ({ phone, localnet }) => {
  const { friendly } = await launchWithWallet(phone, localnet);
  await phone.tap('Receive');
  await phone.tap('Copy');
  await phone.until('the address copied', () => phone.native.clipboard.readClipboard() === friendly);

  await phone.restart();
  phone.native.links.openInApp(`ton://transfer/${friendly}?amount=1000000000`);
  await phone.see('Confirm and send');
  await phone.see('1 TON');

  if (phone.platform === 'ios') return;
  phone.native.links.leaveAndOpen(`ton://transfer/${friendly}?amount=2000000000`);
  await phone.see('2 TON');
};
