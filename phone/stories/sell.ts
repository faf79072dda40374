/*
 * The story walks through the sell screens to the provider's page, then makes that page follow a
 * transfer link and confirms the sheet which the app opens for it.
 */
import type { Story } from '../Story';
import { checkOneMessage, enterPasscode, launchWithWallet } from '../wallet';

/** A provider's page asks for a Toncoin, and gets it. */
export const story: Story = async ({ phone, localnet }) => {
  await launchWithWallet(phone, localnet, { ton: 10 });
  await phone.tap('Buy & Sell');
  await phone.tap('Sell');
  await phone.tap('Mercuryo');
  await phone.tap('Continue to Mercuryo');
  const page = await phone.until('the page', () => phone.native.pages.arrive());

  // The amount is in nanotons, so 1000000000 is the 1 TON awaited below.
  page.follow('ton://transfer/alice.ton?amount=1000000000&text=Sale');
  await phone.see(/^Send your funds to\sMercuryo\?$/);
  await phone.see('1 TON');
  await phone.tap('Confirm');
  await enterPasscode(phone);
  await phone.see('Done');

  await checkOneMessage(localnet);
};
