/*
 * Reads token metadata from a content cell into a plain record. The first byte decides: zero opens
 * a dictionary keyed by the SHA-256 hashes of field names, anything else is followed by a link. A
 * hash can't be turned back into its name, so entries whose names aren't listed here are dropped.
 */
import { createHash } from 'node:crypto';
import { type Cell, Dictionary, type Slice } from '@ton/core';
import { attempt, readTail } from '../ledger/bodies';

export type Metadata = Record<string, unknown>;

const names = [
  'uri',
  'name',
  'description',
  'image',
  'image_data',
  'symbol',
  'decimals',
  'render_type',
  'external_url',
  'marketplace',
  'attributes',
  'buttons',
  'theme',
  'image_diamond',
  'lottie',
  'animation_url',
  'social',
  'websites',
];

const nameOfKey = new Map(names.map((name) => [createHash('sha256').update(name).digest('hex'), name]));

/** Lists and records are written as JSON text, since a cell only holds bytes. */
const structured = new Set(['attributes', 'buttons', 'theme', 'social', 'websites']);

function readValue(value: Slice): string {
  const chunked = value.loadUint(8) === 1;
  if (!chunked) return readTail(value).toString('utf8');
  const chunks = value.loadDict(Dictionary.Keys.Uint(32), Dictionary.Values.Cell());
  // The chunks are joined as bytes before decoding, because a multi-byte character may be split
  // between two of them.
  return Buffer.concat(chunks.values().map((chunk) => readTail(chunk.beginParse()))).toString('utf8');
}

/**
 * An undefined result makes `readContent` leave the field out, so one unreadable value or broken
 * JSON text doesn't cost the other entries.
 */
function readEntry(name: string, cell: Cell): unknown {
  const text = attempt(() => readValue(cell.beginParse()));
  if (text === undefined || !structured.has(name)) return text;
  return attempt(() => JSON.parse(text));
}

/** Token data as the contract publishes it: entries on chain, or the address of a document. */
export function readContent(content: Cell): Metadata {
  const slice = content.beginParse();
  // Too short for the first byte, which `loadUint` would throw on.
  if (slice.remainingBits < 8) return {};
  if (slice.loadUint(8) !== 0) return { uri: readTail(slice).toString('utf8') };
  const entries = slice.loadDict(Dictionary.Keys.Buffer(32), Dictionary.Values.Cell());
  const metadata: Metadata = {};
  for (const key of entries.keys()) {
    const name = nameOfKey.get(key.toString('hex'));
    const cell = entries.get(key);
    const value = name && cell ? readEntry(name, cell) : undefined;
    if (name && value !== undefined) metadata[name] = value;
  }
  return metadata;
}
