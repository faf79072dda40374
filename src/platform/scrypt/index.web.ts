import type { Scrypt } from './types';

/** WebCrypto has no scrypt. The script yields to the page this often, twice per frame. */
const SLICE_MS = 8;

export const scrypt: Scrypt = async (password, salt, { N, r, p, length }) => {
  const { scryptAsync } = await import('@noble/hashes/scrypt.js');
  return scryptAsync(password, salt, { N, r, p, dkLen: length, asyncTick: SLICE_MS });
};
