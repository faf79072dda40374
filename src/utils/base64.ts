import { Buffer } from 'buffer';

/*
 * Texts stand for bytes here, one character each. "URL-safe" is standard Base64 with percent-encoding, not the
 * alphabet with "-" and "_".
 */

export const encodeBytes = (bytes: Uint8Array) => Buffer.from(bytes).toString('base64');

export const decodeToBytes = (text: string): Uint8Array => Buffer.from(text, 'base64');

export const encodeStr = (text: string) => Buffer.from(text, 'latin1').toString('base64');

/** Throws for malformed percent-encoding. */
export const decodeToStr = (text: string) =>
  Buffer.from(decodeURIComponent(text), 'base64').toString('latin1');

export const encodeObj = (value: unknown) => encodeStr(JSON.stringify(value));

/** Null for a text that holds no JSON; throws for malformed percent-encoding. */
export function decodeToObj(text: string): unknown {
  const json = decodeToStr(text);
  try {
    return JSON.parse(json);
  } catch {
    return null;
  }
}

export const toUrlSafe = encodeURIComponent;
export const fromUrlSafe = decodeURIComponent;

export const encodeUrlSafeStr = (text: string) => toUrlSafe(encodeStr(text));
export const encodeUrlSafeObj = (value: unknown) => toUrlSafe(encodeObj(value));
export const decodeToUrlSafeObj = (text: string) => decodeToObj(fromUrlSafe(text));
