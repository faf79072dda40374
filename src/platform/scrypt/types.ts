export interface ScryptParams {
  N: number;
  r: number;
  p: number;
  /** Of the key, in bytes. */
  length: number;
}

/** Derives a key without blocking the screen. */
export type Scrypt = (password: Uint8Array, salt: Uint8Array, params: ScryptParams) => Promise<Uint8Array>;
