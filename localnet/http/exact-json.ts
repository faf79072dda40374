import { randomUUID } from 'node:crypto';

/** No text from the chain can guess it. */
const mark = randomUUID();
const marked = new RegExp(`"${mark}(-?\\d+)"`, 'g');

/** Writes a bigint as a JSON number with every digit; a `number` would round balances above 9 million TON. */
export function exactJson(value: unknown): string {
  const text = JSON.stringify(value, (_key, entry) => (typeof entry === 'bigint' ? mark + entry : entry));
  return text.replace(marked, '$1');
}
