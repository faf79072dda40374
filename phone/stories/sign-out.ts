/*
 * The only wallet is deleted through the settings, and then the disk is searched: the keychain
 * must be empty, and no stored item may contain the wallet's identifier, public key or address
 * hash.
 */
import assert from 'node:assert/strict';
import type { Story } from '../Story';
import { launchWithWallet } from '../wallet';

/** The last wallet is deleted, and the phone holds nothing of it any more. */
export const story: Story = async ({ phone, localnet }) => {
  const { record, address } = await launchWithWallet(phone, localnet, { gifts: true });
  await phone.tap(/^Settings/);
  await phone.tap('Delete Account');
  await phone.tap(/^I have a backup copy/);
  await phone.tap('Delete Wallet Data');
  await phone.see('Account deleted');

  const { storage, keychain } = phone.disk;
  assert.deepEqual([...keychain], []);
  // Each entry becomes its name and text with a comma between, so a trace in a name is found too.
  const items = [...storage].map((item) => item.join());
  const traces = [record.identifier, record.pubkey, address.hash.toString('hex')];
  assert.deepEqual(
    items.filter((item) => traces.some((trace) => item.includes(trace))),
    [],
  );
  await phone.restart();
  await phone.see('Create New Wallet');
};
