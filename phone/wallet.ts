import assert from 'node:assert/strict';
import {
  listStoredItems,
  makeWallet,
  PASSCODE,
  type StoredItems,
  type WalletSeed,
} from '../e2e/support/stored-wallets';
import type { Localnet } from '../localnet/server';
import type { Phone } from './Phone';

export async function enterPasscode(phone: Phone, title = 'Enter passcode', passcode = PASSCODE) {
  await phone.see(title);
  for (const digit of passcode) await phone.tap(digit);
}

/** From the start screen of a fresh installation to the wallet tab. */
export async function createWallet(phone: Phone) {
  phone.launch();
  await phone.tap('Create New Wallet');
  await enterPasscode(phone, 'Create new passcode');
  await enterPasscode(phone, 'Re-enter passcode');
  await phone.tap('Enable notifications');
  await phone.see('Toncoin');
}

/** Puts onto the phone's disk what an earlier run has left there. */
export function storeItems(phone: Phone, { items, secureItems, olderKeys = [] }: StoredItems) {
  for (const [name, text] of items) phone.disk.storage.set(name, text);
  for (const { name, text } of secureItems) phone.disk.keychain.set(name, text);
  for (const [name, text] of olderKeys) phone.disk.keychain.set(`older-key-store/${name}`, text);
}

/** From the wallet tab to the confirm step. */
export async function prepareTransfer(phone: Phone, recipient: string, amount: string) {
  await phone.tap('Send');
  await phone.type(/^Address or name/, recipient);
  await phone.tap('Continue');
  await phone.type(/^Amount/, amount);
  await phone.tap('Continue');
}

/** The app starts with a wallet of an earlier run. */
export async function launchWithWallet(phone: Phone, localnet: Localnet, seed: WalletSeed = {}) {
  const wallet = await makeWallet(localnet, { isSetUp: true, ...seed });
  storeItems(phone, listStoredItems([wallet]));
  phone.launch();
  await phone.see('Toncoin');
  return wallet;
}

/** Fails unless the app has sent a single message, and the chain took it. */
export async function checkOneMessage({ url }: Localnet) {
  const messages: { accepted: boolean }[] = await (await fetch(`${url}/localnet/messages`)).json();
  assert.deepEqual(
    messages.map(({ accepted }) => accepted),
    [true],
    'The chain should have got one message and accepted it',
  );
}
