import { Address } from '@ton/core';
import { sha256 } from './metadata';

/** Where the app expects the collection of Notcoin vouchers. */
export const vouchersAddress = Address.parseRaw(
  '0:e6923eb901bfe6d1a65a5bc2292b0e2462a220213c3f1d1b2d60491543a34860',
);

/** What the payload of a voucher that is handed in for its NOT begins with; the voucher's index follows. */
export const VOUCHER_BURN = 0x5fec6642;

/** One for each first half-byte of an address: a voucher goes to the one that begins as its own does. */
export const burnAddresses = Array.from({ length: 16 }, (_, prefix) => {
  const hash = sha256(`burn address ${prefix}`);
  hash[0] = (prefix << 4) | (hash[0] & 0xf);
  return new Address(0, hash);
});
