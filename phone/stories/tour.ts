/*
 * A walk through the main screens of a wallet stored with the default seed. It mostly looks, and
 * changes only the theme and the currency; the euro sign at the end shows that the new currency is
 * in use. The taps on Back matter, since the next tap needs the screen beneath.
 */
import type { Story } from '../Story';
import { launchWithWallet } from '../wallet';

/** Through the tabs, two tokens and the settings. */
export const story: Story = async ({ phone, localnet }) => {
  await launchWithWallet(phone, localnet);
  await phone.see('120');

  await phone.tap('History');
  // `\s` matches no-break and thin spaces as well as the plain one.
  await phone.see(/^\+\s120\sUSD₮$/);
  await phone.tap('Browser');
  await phone.see('Explore');
  await phone.tap('Collectibles');
  await phone.tap('Wallet');

  await phone.tap('Toncoin');
  await phone.see('Price chart');
  await phone.see(/^\+\s25\sTON$/);
  await phone.tap('Back');
  await phone.tap('USD₮');
  await phone.see(/^120\sUSD₮$/);
  await phone.tap('Back');

  await phone.tap('Settings');
  await phone.tap('Tokens');
  await phone.see('Tether USD');
  await phone.tap('Back');
  await phone.tap('Security');
  await phone.see('Change passcode');
  await phone.tap('Back');
  await phone.tap('Backup');
  await phone.see('Show Recovery Phrase');
  await phone.tap('Back');
  await phone.tap('Theme');
  await phone.tap('Light');
  await phone.tap('Currency');
  await phone.tap('EUR');
  await phone.tap('Back');
  await phone.tap('Back');
  await phone.see(/^€/);
};
