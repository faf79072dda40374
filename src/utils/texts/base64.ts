import { Buffer } from 'buffer';

export const encodeBytes = (bytes: Uint8Array) => Buffer.from(bytes).toString('base64');

// In documents each character stands for one byte.

export const encodeObj = (value: unknown) => Buffer.from(JSON.stringify(value), 'latin1').toString('base64');

/** Takes percent-encoded text too. Null for one that holds no JSON; throws for malformed percent-encoding. */
export function decodeToObj(text: string): unknown {
  const json = Buffer.from(decodeURIComponent(text), 'base64').toString('latin1');
  try {
    return JSON.parse(json);
  } catch {
    return null;
  }
}
