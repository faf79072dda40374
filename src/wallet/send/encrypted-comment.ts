/*
 * Encrypts a comment into a message body and decrypts such bytes again. Sender and recipient each
 * combine their own private key with the other's public key and so reach the same secret, from
 * which the AES key and IV follow. The message key does two jobs: it makes that key and IV differ
 * from message to message, and it lets the reader check the text and the sender. Both directions
 * share the helpers, so a change to one of them alters what can be read as well as what is
 * written.
 */
import { cbc } from '@noble/ciphers/aes.js';
import { equalBytes } from '@noble/ciphers/utils.js';
import { ed25519, x25519 } from '@noble/curves/ed25519.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { beginCell, type Cell } from '@ton/core';
import { type AnyAddress, tonAddress } from '../address/tonAddress';
import { OpCodes } from '../contracts/OpCodes';

// TON's published scheme, which other wallets read too. The cipher bytes are:
// both public keys XORed (32) | message key (16) | AES-256-CBC of random padding and the text.

const KEY_BYTES = 32;
const BLOCK_BYTES = 16;
const MAX_CIPHER_BYTES = 1024;
const FIRST_CELL_BYTES = 35;
const CELL_BYTES = 127;

/** The body of a message that only its sender and its recipient can read. */
export function encryptMessageComment(
  comment: string,
  myPublicKey: Uint8Array,
  theirPublicKey: Uint8Array,
  myPrivateKey: Uint8Array,
  senderAddress: AnyAddress,
): Cell {
  // Counts UTF-8 bytes from here on, not characters.
  const data = pad(utf8ToBytes(comment));
  const messageKey = getMessageKey(data, senderAddress);
  const encrypted = createCipher(myPrivateKey, theirPublicKey, messageKey).encrypt(data);
  const cipher = concatBytes(xor(myPublicKey, theirPublicKey), messageKey, encrypted);
  // The keys take 48 of the 1024 bytes, which leaves 976 for padding and text. A text of 960 bytes
  // just fits with 16 of padding; one of 961 needs 31, comes to 1040 and throws.
  if (cipher.length > MAX_CIPHER_BYTES) {
    throw new Error('The comment is too long to encrypt');
  }
  return beginCell()
    .storeUint(OpCodes.ENCRYPTED_COMMENT, 32)
    .storeBuilder(toSnake(cipher, FIRST_CELL_BYTES))
    .endCell();
}

/** Takes the keys of either party. Throws for other keys, another sender, or changed bytes. */
export function decryptMessageComment(
  cipher: Uint8Array,
  myPublicKey: Uint8Array,
  myPrivateKey: Uint8Array,
  senderAddress: AnyAddress,
): string {
  // XORing the sum with one key leaves the other, so this works for the sender as for the
  // recipient.
  const theirPublicKey = xor(cipher.subarray(0, KEY_BYTES), myPublicKey);
  const messageKey = cipher.subarray(KEY_BYTES, KEY_BYTES + BLOCK_BYTES);
  const encrypted = cipher.subarray(KEY_BYTES + BLOCK_BYTES);
  const data = createCipher(myPrivateKey, theirPublicKey, messageKey).decrypt(encrypted);

  // Empty data counts as padding 0, which the lower bound rejects.
  const [padding = 0] = data;
  const isPadded = padding >= BLOCK_BYTES && padding <= data.length;
  if (!equalBytes(getMessageKey(data, senderAddress), messageKey) || !isPadded) {
    throw new Error('Failed to decrypt the comment');
  }
  return Buffer.from(data.subarray(padding)).toString('utf8');
}

/** 16 to 31 random bytes fill up the blocks; the first tells how many. */
function pad(text: Uint8Array) {
  // A text of 5 bytes gets 27 and one of 16 gets 16, both 32 in all. There are never fewer than
  // 16, so equal comments still get different message keys.
  const padding = randomBytes(2 * BLOCK_BYTES - 1 - ((text.length + BLOCK_BYTES - 1) % BLOCK_BYTES));
  padding[0] = padding.length;
  return concatBytes(padding, text);
}

function getMessageKey(data: Uint8Array, senderAddress: AnyAddress) {
  // The address is the HMAC's key, as text. Both sides must write it with the same flags, or the
  // reader's check fails.
  const salt = tonAddress(senderAddress).toString({ bounceable: true, testOnly: false, urlSafe: true });
  return hmac(sha512, utf8ToBytes(salt), data).subarray(0, BLOCK_BYTES);
}

function createCipher(myPrivateKey: Uint8Array, theirPublicKey: Uint8Array, messageKey: Uint8Array) {
  const sharedSecret = x25519.getSharedSecret(
    ed25519.utils.toMontgomerySecret(myPrivateKey.subarray(0, KEY_BYTES)),
    ed25519.utils.toMontgomery(theirPublicKey),
  );
  // Of the 64 derived bytes, the first 32 are the AES key and the next 16 the IV. The cipher's own
  // padding is off because `pad` has already filled the blocks.
  const derived = hmac(sha512, sharedSecret, messageKey);
  const iv = derived.subarray(KEY_BYTES, KEY_BYTES + BLOCK_BYTES);
  return cbc(derived.subarray(0, KEY_BYTES), iv, { disablePadding: true });
}

const xor = (one: Uint8Array, other: Uint8Array) =>
  Uint8Array.from(one, (byte, index) => byte ^ other[index]);

function toSnake(bytes: Uint8Array, size: number) {
  // The opcode precedes the first part, hence its smaller size. 80 bytes split into 35 and 45; a
  // further cell is added only while bytes remain.
  const cell = beginCell().storeBuffer(Buffer.from(bytes.subarray(0, size)));
  if (bytes.length > size) cell.storeRef(toSnake(bytes.subarray(size), CELL_BYTES));
  return cell;
}
