import { scrypt as nativeScrypt } from 'react-native-quick-crypto';
import type { Scrypt } from './types';

/** The default of 32 MiB would refuse every cost above the vault's own. */
const MAX_MEMORY_BYTES = 2 ** 30;

export const scrypt: Scrypt = (password, salt, { N, r, p, length }) =>
  new Promise((resolve, reject) => {
    nativeScrypt(password, salt, length, { N, r, p, maxmem: MAX_MEMORY_BYTES }, (error, key) => {
      if (key) resolve(new Uint8Array(key));
      else reject(error);
    });
  });
