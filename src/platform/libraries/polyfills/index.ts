import { Buffer } from 'buffer';
import { getRandomValues, randomUUID } from 'expo-crypto';

// Phones lack `Symbol.species`, by which other engines make the part of a Buffer a Buffer too. The TON libraries rely
// on it: of a plain Uint8Array, `toString('hex')` gives "1,2,3". The package's own `slice` doesn't need this.
const { subarray } = Buffer.prototype;
Buffer.prototype.subarray = function (this: Buffer, ...range: Parameters<typeof subarray>) {
  return Object.setPrototypeOf(subarray.apply(this, range), Buffer.prototype);
};

// The TON libraries expect a global Buffer while their modules load, so this module comes before every other.
globalThis.Buffer ??= Buffer;

// Phones have no crypto object, where libraries that make keys look for the system's random numbers.
if (!globalThis.crypto) {
  Object.assign(globalThis, { crypto: { getRandomValues, randomUUID } });
}
