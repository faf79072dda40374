import { listStoredItems, makeWallet, PASSCODE, type WalletSeed } from '../e2e/support/stored-wallets';
import type { Localnet } from '../localnet/server';
import type { Phone } from './Phone';

export async function enterPasscode(phone: Phone, title = 'Enter passcode') {
  await phone.see(title);
  for (const digit of PASSCODE) await phone.tap(digit);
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

/** The app starts with a wallet of an earlier run. */
export async function launchWithWallet(phone: Phone, localnet: Localnet, seed: WalletSeed = {}) {
  const wallet = await makeWallet(localnet, { isSetUp: true, ...seed });
  const { items, secureItems } = listStoredItems([wallet]);
  for (const [name, text] of items) phone.disk.storage.set(name, text);
  for (const { name, text } of secureItems) phone.disk.keychain.set(name, text);
  phone.launch();
  await phone.see('Toncoin');
  return wallet;
}
