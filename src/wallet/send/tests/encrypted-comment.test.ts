/*
 * Encrypts comments from Alice to Bob and checks who can read them back. The cipher bytes are
 * pulled out of the cell tree, then decrypted by the module itself or by a second implementation
 * built on Node's crypto. Fixed seeds make the keys the same on each run.
 */
import * as node from 'node:crypto';
import { Address, type Cell } from '@ton/core';
import { type KeyPair, keyPairFromSeed } from '@ton/crypto';
import { decryptMessageComment, encryptMessageComment } from '../encrypted-comment';

const [alice, bob, eve] = [1, 2, 3].map((seed) => keyPairFromSeed(Buffer.alloc(32, seed)));
const sender = new Address(0, Buffer.alloc(32, 0xfb));

const encrypt = (text: string) =>
  encryptMessageComment(text, alice.publicKey, bob.publicKey, alice.secretKey, sender.toRawString());
const decrypt = (cipher: Buffer, keys: KeyPair, from = sender.toRawString()) =>
  decryptMessageComment(cipher, keys.publicKey, keys.secretKey, from);

/**
 * A cell's own bytes come before those of its refs, so a chain of cells gives its data in order.
 * The bit length must be a multiple of 8.
 */
const readCells = (cell: Cell): Buffer[] => [
  cell.beginParse().loadBuffer(cell.bits.length / 8),
  ...cell.refs.flatMap(readCells),
];
const readCipher = (body: Cell) => Buffer.concat(readCells(body)).subarray(4);

/** The shared secret by OpenSSL, from the two seeds alone. */
function deriveSharedSecret() {
  const [privateKey, other] = [alice, bob].map(({ secretKey }) => {
    // X25519 takes the first half of the seed's SHA-512 as its private key, as Ed25519 does.
    const scalar = node.createHash('sha512').update(secretKey.subarray(0, 32)).digest().subarray(0, 32);
    const key = Buffer.concat([Buffer.from('302e020100300506032b656e04220420', 'hex'), scalar]);
    return node.createPrivateKey({ key, format: 'der', type: 'pkcs8' });
  });
  return node.diffieHellman({ privateKey, publicKey: node.createPublicKey(other) });
}

// The sizes matter: nothing, exactly one AES block, multi-byte characters, and 960 bytes, the
// longest text accepted.
test.each(['', 'x', '16 bytes of text', 'Привет 🌍', 'long '.repeat(192)])(
  'both parties read back %#',
  (text) => {
    const cipher = readCipher(encrypt(text));
    expect([decrypt(cipher, bob), decrypt(cipher, alice)]).toEqual([text, text]);
    expect(decrypt(cipher, bob, sender.toString({ bounceable: false, testOnly: true }))).toBe(text);
  },
);

test('another implementation of the published scheme reads it', () => {
  const text = 'Lunch '.repeat(30);
  const body = encrypt(text);
  const cipher = readCipher(body);
  const messageKey = cipher.subarray(32, 48);
  const derived = node.createHmac('sha512', deriveSharedSecret()).update(messageKey).digest();
  const aes = node.createDecipheriv('aes-256-cbc', derived.subarray(0, 32), derived.subarray(32, 48));
  // The padding stands in front. With automatic padding, Node would hold back the last block.
  const data = aes.setAutoPadding(false).update(cipher.subarray(48));

  expect(body.beginParse().loadUint(32)).toBe(0x2167da4b);
  // 180 bytes of text and 28 of padding make 208. With 32 for the keys and 16 for the message key
  // that is 256, or 35 + 127 + 94.
  expect(readCells(body).map(({ length }) => length)).toEqual([4 + 35, 127, 94]);
  expect(cipher.subarray(0, 32).map((byte, index) => byte ^ bob.publicKey[index])).toEqual(alice.publicKey);
  expect([data[0], data.subarray(data[0]).toString()]).toEqual([28, text]);
  expect(node.createHmac('sha512', sender.toString()).update(data).digest().subarray(0, 16)).toEqual(
    messageKey,
  );
});

test('a stranger, another sender and changed bytes all fail', () => {
  const cipher = readCipher(encrypt('Secret'));
  const changed = Buffer.from(cipher);
  changed[changed.length - 1] ^= 1;

  expect(() => decrypt(cipher, eve)).toThrow();
  expect(() => decrypt(cipher, bob, `0:${'0'.repeat(64)}`)).toThrow();
  expect(() => decrypt(changed, bob)).toThrow();
  expect(() => decrypt(cipher.subarray(0, 48), bob)).toThrow();
});

test('a comment that other wallets would refuse for its length is not encrypted', () => {
  expect(() => encrypt('x'.repeat(961))).toThrow('too long');
});
