/*
 * Rebuilds the hash that a wallet's owner signs for the Tron relay and checks whose key made a
 * signature. Values are joined as hex digits without a prefix, 64 to a word, and turned into bytes
 * just before hashing. A caller first hashes the request, then passes that hash on with the
 * signature and the expected owner.
 */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { createBase58check, hex } from '@scure/base';

/** What a wallet's owner signs for the relay. */
export interface TronRequest {
  feeReceiver: string;
  feeToken: string;
  fee: string;
  deadline: number;
  nonce: number;
  /**
   * The data must begin with "0x", as the first two characters are cut off unseen.
   */
  messages: { to: string; value: string; data: string }[];
}

/**
 * These texts are part of what is signed: changing one changes the hash, and earlier signatures no
 * longer match.
 */
const DOMAIN = { name: 'Verdane', version: '1', salt: 'Verdane Tron relay' };
const DOMAIN_TYPE =
  'EIP712Domain(string name,string version,uint256 chainId,address verifyingContract,bytes32 salt)';
const REQUEST_TYPE =
  'Request(address feeReceiver,address feeToken,uint256 fee,uint256 deadline,uint32 nonce,Message[] messages)';

const WORD_BYTES = 32;
const base58check = createBase58check(sha256);

const hashOf = (digits: string) => hex.encode(keccak_256(hex.decode(digits)));
const hashOfText = (text: string) => hex.encode(keccak_256(Buffer.from(text)));
/**
 * 255 becomes 62 zeros and "ff". Padding never cuts, so a value must be non-negative and fit 256
 * bits.
 */
const word = (value: bigint | number | string) => BigInt(value).toString(16).padStart(64, '0');

export function isTronAddress(text: string): boolean {
  try {
    const bytes = base58check.decode(text);
    // A wrong checksum has already thrown by now. What remains is the length, one prefix byte and
    // 20 of the account.
    return bytes.length === 21 && bytes[0] === 0x41;
  } catch {
    return false;
  }
}

/** The 20 bytes behind the prefix, as contracts know an account. */
export const accountIdOf = (address: string) => hex.encode(base58check.decode(address).subarray(1));
const account = (address: string) => accountIdOf(address).padStart(64, '0');

function encodeMessage({ to, value, data }: TronRequest['messages'][number]) {
  const bytes = data.slice(2);
  // Fills the data up to whole words: 68 bytes are 136 digits and grow to 192. Empty data stays
  // empty.
  const padded = bytes.padEnd(Math.ceil(bytes.length / 64) * 64, '0');
  // The head is three words long, so the data begins at byte 96. Its length is given without the
  // padding.
  return account(to) + word(value) + word(3 * WORD_BYTES) + word(bytes.length / 2) + padded;
}

/** The contract's encoding of the list: its length, where each message begins, then the messages. */
function encodeMessages(messages: TronRequest['messages']) {
  const encoded = messages.map(encodeMessage);
  // Offsets count from behind the list's length. With two messages the first begins at byte 64; if
  // it carries 68 bytes of data it takes 224, and the second begins at 288.
  let offset = encoded.length * WORD_BYTES;
  const offsets = encoded.map((message) => {
    const start = word(offset);
    offset += message.length / 2;
    return start;
  });
  return word(encoded.length) + offsets.join('') + encoded.join('');
}

/** EIP-712, but for the messages, which the wallet's contract takes as they are instead of their hash. */
export function hashTronRequest(request: TronRequest, walletImplementation: string, chainId: number): string {
  const { feeReceiver, feeToken, fee, deadline, nonce, messages } = request;
  const domain = [
    hashOfText(DOMAIN_TYPE),
    hashOfText(DOMAIN.name),
    hashOfText(DOMAIN.version),
    word(chainId),
    account(walletImplementation),
    hashOfText(DOMAIN.salt),
  ];
  // The order must follow the type text above. Seven words stand before the messages, hence the
  // offset of 224 bytes.
  const fields = [
    hashOfText(REQUEST_TYPE),
    account(feeReceiver),
    account(feeToken),
    word(fee),
    word(deadline),
    word(nonce),
    word(7 * WORD_BYTES),
    encodeMessages(messages),
  ];
  return `0x${hashOf(`1901${hashOf(domain.join(''))}${hashOf(fields.join(''))}`)}`;
}

/** Whether the signature, which ends with its recovery id, is the owner's. */
export function isSignedBy(owner: string, hash: string, signature: string): boolean {
  const bytes = hex.decode(signature.slice(2));
  // The library wants the recovery id first and counted from 0, so a last byte of 27 or 28 moves
  // to the front as 0 or 1.
  const recovered = Uint8Array.of((bytes.at(-1) ?? 0) - 27, ...bytes.subarray(0, -1));
  try {
    const key = secp256k1.Signature.fromBytes(recovered, 'recovered').recoverPublicKey(
      hex.decode(hash.slice(2)),
    );
    // An account is the last 20 bytes of the hash of the uncompressed key, taken without its
    // leading format byte.
    return hex.encode(keccak_256(key.toBytes(false).subarray(1)).subarray(-20)) === accountIdOf(owner);
  } catch {
    return false;
  }
}
