import assert from 'node:assert/strict';
import type { Story } from '../Story';
import { enterPasscode, launchWithWallet } from '../wallet';

/** Subscribes by a merchant's link, and finds the subscription in the history. */
export const story: Story = async ({ phone, localnet }) => {
  const { address } = await launchWithWallet(phone, localnet, { ton: 10 });
  await phone.restart();
  phone.native.links.openInApp('verdane://subscribe/news');
  await phone.see('The Daily Block');
  await phone.tap('Subscribe');
  await enterPasscode(phone);
  await phone.see('Done');

  const { balance } = await localnet.chains.mainnet.account(address);
  assert.equal(Math.round(Number(balance) / 1e8), 95, 'The first bill should have been paid');
  await phone.tap('History');
  await phone.tap(/^Subscribed/);
  await phone.tap('View subscription');
  await phone.see('Cancel subscription');
};
