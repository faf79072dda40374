import { sha256 } from '@noble/hashes/sha2.js';

// The part of @ton/crypto that the start needs. Its index would add two word lists and a second SHA-2.
// Metro gives this module to @ton/core in that package's place.

type Nacl = typeof import('@ton/crypto/dist/primitives/nacl');

/** Required on use: nothing is signed before the first screen. */
const loadNacl = (): Nacl => require('@ton/crypto/dist/primitives/nacl');

export const sign: Nacl['sign'] = (...args) => loadNacl().sign(...args);
export const signVerify: Nacl['signVerify'] = (...args) => loadNacl().signVerify(...args);

export function sha256_sync(source: Buffer | string): Buffer {
  return Buffer.from(sha256(typeof source === 'string' ? Buffer.from(source, 'utf8') : source));
}
