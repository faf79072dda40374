import { sha256 } from '@noble/hashes/sha2.js';

// The part of @ton/crypto that the start needs. Its index would add two word lists and a second SHA-2.
// Metro gives this module to @ton/core in that package's place.

export { sign, signVerify } from '@ton/crypto/dist/primitives/nacl';

export function sha256_sync(source: Buffer | string): Buffer {
  return Buffer.from(sha256(typeof source === 'string' ? Buffer.from(source, 'utf8') : source));
}
