import type { Story } from '../Story';
import { createWallet, enterPasscode } from '../wallet';

/** The postcard that every new wallet gets is opened and sent to a friend. */
export const story: Story = async ({ phone }) => {
  await createWallet(phone);
  await phone.tap('Collectibles');
  await phone.tap(/Postcards/);
  await phone.see('Details');
  await phone.tap('Transfer NFT');
  await phone.type(/^Address or name/, 'alice.ton');
  await phone.tap('Continue');
  await phone.see('NFT transfer');
  await phone.tap('Confirm and send');
  await enterPasscode(phone);
  await phone.see('Sent');
  await phone.see('NFT');
};
