/*
 * A restarted app opens a merchant's link and subscribes with the passcode. The result is checked
 * twice, in the API's list for the address and in the app's history.
 */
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

  const reply = await fetch(`${localnet.url}/v1/subscriptions?address=${address.toRawString()}`);
  const { data }: { data: Record<string, { isActive: boolean }> } = await reply.json();
  // One comparison covers both the count and the state: no subscription gives an empty list, and a
  // second or an inactive one differs from `[true]` too.
  assert.deepEqual(
    Object.values(data).map(({ isActive }) => isActive),
    [true],
    'The wallet should list one plugin',
  );
  await phone.tap('History');
  await phone.tap(/^Subscribed/);
  await phone.see('Merchant');
};
