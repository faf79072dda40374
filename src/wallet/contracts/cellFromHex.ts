import { Cell } from '@ton/core';

/** The root of a bag of cells in hex, as the indexer gives payloads and state inits. */
export const cellFromHex = (hex: string) => Cell.fromBase64(Buffer.from(hex, 'hex').toString('base64'));
