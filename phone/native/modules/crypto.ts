/*
 * Plays key derivation and random values with the host's crypto functions. The derivations are
 * synchronous there, so they run within later to give the app a promise, and their bytes are
 * copied into a new array whose buffer holds the result and nothing else.
 */
import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { playHybridObjects } from '../nitro-modules';
import { later } from '../runtime';

const { pbkdf2Sync, randomFillSync, randomUUID, scryptSync } = host.crypto;

/** The app gets an ArrayBuffer of its own context, not Node's Buffer. */
const derived = (derive: () => ArrayLike<number>) => later(() => new Uint8Array(derive()).buffer);

type Bytes = ArrayBuffer;

// What react-native-quick-crypto reaches.
playHybridObjects({
  Scrypt: {
    // The host's scrypt wants the length third and the cost parameters as an object, hence the new
    // order.
    deriveKey: (
      password: Bytes,
      salt: Bytes,
      N: number,
      r: number,
      p: number,
      maxmem: number,
      length: number,
    ) =>
      derived(() => scryptSync(new Uint8Array(password), new Uint8Array(salt), length, { N, r, p, maxmem })),
  },
  Pbkdf2: {
    pbkdf2: (password: Bytes, salt: Bytes, iterations: number, length: number, digest: string) =>
      derived(() => pbkdf2Sync(new Uint8Array(password), new Uint8Array(salt), iterations, length, digest)),
  },
});

playExpoModules({
  ExpoCrypto: { getRandomValues: randomFillSync, randomUUID: () => randomUUID() },
  ExpoCryptoAES: { EncryptionKey: class {}, SealedData: class {} },
});
