import { type KeyPair, mnemonicNew, mnemonicToPrivateKey, mnemonicValidate } from '@ton/crypto';

// A mnemonic is one string here: its words, separated by single blanks.

const WORD_COUNT = 24;

export const generateMnemonic = async () => (await mnemonicNew(WORD_COUNT)).join(' ');

export const validateMnemonic = (mnemonic: string) => mnemonicValidate(mnemonic.split(' '));

/** Costs a PBKDF2 of 100,000 rounds: call it once per unlock and pass the result on. */
export const mnemonicToKeyPair = (mnemonic: string): Promise<KeyPair> =>
  mnemonicToPrivateKey(mnemonic.split(' '));
