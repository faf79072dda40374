import type { Phone } from './Phone';

const PASSCODE = '1234';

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
