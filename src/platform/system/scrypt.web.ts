import type { Scrypt } from './scrypt';

/** WebCrypto has no scrypt. The script yields to the page this often, twice per frame. */
const SLICE_MS = 8;

export const scrypt: Scrypt = async (password, salt, { N, r, p, length }) => {
  const { scryptAsync } = await import('@noble/hashes/scrypt.js');
  const derive = () => scryptAsync(password, salt, { N, r, p, dkLen: length, asyncTick: SLICE_MS });
  // The slices inherit the task's priority. At the usual one they go before drawing, for 100 ms at a time.
  return globalThis.scheduler ? scheduler.postTask(derive, { priority: 'background' }) : derive();
};
