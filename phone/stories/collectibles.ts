/*
 * A newly created wallet sends its postcard to alice.ton through the app's own screens. Then the
 * local network's API is asked what Alice holds, so the result doesn't rest on the app's word
 * alone.
 */
import assert from 'node:assert/strict';
import type { Story } from '../Story';
import { createWallet, enterPasscode } from '../wallet';

/** The postcard that every new wallet gets is opened and sent to a friend. */
export const story: Story = async ({ phone, localnet }) => {
  await createWallet(phone);
  await phone.tap('Collectibles');
  await phone.tap('Postcards');
  await phone.see('Details');
  await phone.tap('Transfer NFT');
  await phone.type(/^Address or name/, 'alice.ton');
  await phone.tap('Continue');
  await phone.see('NFT transfer');
  await phone.tap('Confirm and send');
  await enterPasscode(phone);
  await phone.see('Sent');

  // The raw form, workchain and hex hash with a colon between, goes into the API's path.
  const alice = localnet.assets.mainnet.people.alice.toRawString();
  const reply = await fetch(`${localnet.url}/v2/accounts/${alice}/nfts`);
  const { nft_items: items }: { nft_items: { dns?: string }[] } = await reply.json();
  // Besides her name.
  assert.equal(items.filter(({ dns }) => !dns).length, 1, 'Alice should own the postcard');
};
