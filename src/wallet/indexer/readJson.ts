const stringsAndNumbers = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g;
const mayHoldLongNumber = /[:,[]\s*-?\d{16}/;

const isRounded = (token: string) => /^-?\d+$/.test(token) && !Number.isSafeInteger(Number(token));

/**
 * A whole number with more digits than a number can hold comes as text, since it may be somebody's balance. Null for
 * nothing at all, undefined for a text that is no JSON, such as the page of a hotel's network.
 */
export function readJson(text: string): unknown {
  if (!text) {
    return null;
  }
  const exact = mayHoldLongNumber.test(text)
    ? text.replace(stringsAndNumbers, (token) => (isRounded(token) ? `"${token}"` : token))
    : text;
  try {
    return JSON.parse(exact);
  } catch {
    return undefined;
  }
}
