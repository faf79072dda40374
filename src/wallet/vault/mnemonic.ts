import type { KeyPair } from '@ton/crypto';

// A mnemonic is one string here: its words, separated by single blanks.

const WORD_COUNT = 24;

/** Late, for its word lists. */
const loadCrypto = () => import('@ton/crypto');

export const generateMnemonic = async () => (await (await loadCrypto()).mnemonicNew(WORD_COUNT)).join(' ');

export const validateMnemonic = async (mnemonic: string) =>
  (await loadCrypto()).mnemonicValidate(mnemonic.split(' '));

/** Costs a PBKDF2 of 100,000 rounds: call it once per unlock and pass the result on. */
export const mnemonicToKeyPair = async (mnemonic: string): Promise<KeyPair> =>
  (await loadCrypto()).mnemonicToPrivateKey(mnemonic.split(' '));
