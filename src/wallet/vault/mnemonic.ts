import type { KeyPair } from '@ton/crypto';

// A mnemonic is one string here: its words, separated by single blanks.

const WORD_COUNT = 24;

export async function generateMnemonic(): Promise<string> {
  const { mnemonicNew } = await import('@ton/crypto');
  return (await mnemonicNew(WORD_COUNT)).join(' ');
}

export async function validateMnemonic(mnemonic: string): Promise<boolean> {
  const { mnemonicValidate } = await import('@ton/crypto');
  return mnemonicValidate(mnemonic.split(' '));
}

/** Costs a PBKDF2 of 100,000 rounds: call it once per unlock and pass the result on. */
export async function mnemonicToKeyPair(mnemonic: string): Promise<KeyPair> {
  const { mnemonicToPrivateKey } = await import('@ton/crypto');
  return mnemonicToPrivateKey(mnemonic.split(' '));
}
