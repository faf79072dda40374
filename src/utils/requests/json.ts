const stringsAndNumbers = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g;
const mayHoldLongNumber = /[:,[]\s*-?\d{16}/;

const isRounded = (token: string) => /^-?\d+$/.test(token) && !Number.isSafeInteger(Number(token));

/** Like `JSON.parse`, but an integer above 2^53 comes as text: it may be somebody's balance. */
export function parseJson(text: string): unknown {
  // First, because the scan below takes quadratic time on a malformed text.
  const value: unknown = JSON.parse(text);
  return mayHoldLongNumber.test(text)
    ? JSON.parse(text.replace(stringsAndNumbers, (token) => (isRounded(token) ? `"${token}"` : token)))
    : value;
}

/** Null for an empty body, undefined for one that is no JSON, such as the page of a captive portal. */
export function readJson(text: string): unknown {
  try {
    return text ? parseJson(text) : null;
  } catch {
    return undefined;
  }
}

/** Like `JSON.stringify`, but a bigint goes out as a number with all its digits. */
export function writeJson(value: object): string {
  // Random, so that no text in the value can pass for a bigint.
  const mark = `bigint-${Math.random().toString(36).slice(2)}:`;
  return JSON.stringify(value, (_, member) => (typeof member === 'bigint' ? mark + member : member)).replace(
    new RegExp(`"${mark}(-?\\d+)"`, 'g'),
    '$1',
  );
}
