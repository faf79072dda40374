import { cellFromBase64 } from './cellFromBase64';

/** The root of a bag of cells in hex, as the indexer gives payloads and state inits. */
export const cellFromHex = (hex: string) => cellFromBase64(Buffer.from(hex, 'hex').toString('base64'));
