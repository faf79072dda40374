import { sha256 } from '@noble/hashes/sha2.js';
import { base58, createBase58check, hex } from '@scure/base';

// An address is the byte 0x41 and a 20-byte account id, written in Base58Check.

export const ADDRESS_PREFIX_REGEX = /^41/;
const CHECKSUM_BYTES = 4;
const base58check = createBase58check(sha256);

export const TronAddress = {
  /** From "0x" and the account id. */
  hexToBase58: (accountId: string) => base58check.encode(hex.decode(accountId.replace(/^0x/, '41'))),

  /** To "41" and the account id. Doesn't verify the checksum. */
  base58Tohex: (address: string) => hex.encode(base58.decode(address).slice(0, -CHECKSUM_BYTES)),
};

export function seeIfValidTronAddress(text: string) {
  try {
    return /^41[\da-f]{40}$/.test(hex.encode(base58check.decode(text)));
  } catch {
    return false;
  }
}
