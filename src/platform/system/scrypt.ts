export interface ScryptParams {
  N: number;
  r: number;
  p: number;
  /** Of the key, in bytes. */
  length: number;
}

/** Derives a key without blocking the screen. */
export type Scrypt = (password: Uint8Array, salt: Uint8Array, params: ScryptParams) => Promise<Uint8Array>;

/** The default of 32 MiB would refuse every cost above the vault's own. */
const MAX_MEMORY_BYTES = 2 ** 30;

export const scrypt: Scrypt = async (password, salt, { N, r, p, length }) => {
  // With its streams the package is a tenth of what would run before the first screen.
  const { scrypt: derive } = await import('react-native-quick-crypto');
  return new Promise((resolve, reject) => {
    derive(password, salt, length, { N, r, p, maxmem: MAX_MEMORY_BYTES }, (error, key) => {
      if (key) resolve(new Uint8Array(key));
      else reject(error);
    });
  });
};
