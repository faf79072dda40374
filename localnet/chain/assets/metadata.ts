import { createHash } from 'node:crypto';
import { beginCell, type Cell, Dictionary } from '@ton/core';

/** The address of a picture in this folder's "pictures", for a page that the local network serves. */
export function pictureUrl(name: string): string {
  return `/localnet/pictures/${name}.svg`;
}

export function sha256(text: string): Buffer {
  return createHash('sha256').update(text).digest();
}

/** A token's description kept on the chain itself (TEP-64), so that nobody has to fetch a document. */
export function onChainContent(metadata: Readonly<Record<string, string>>): Cell {
  const entries = Dictionary.empty(Dictionary.Keys.Buffer(32), Dictionary.Values.Cell());
  for (const [name, value] of Object.entries(metadata)) {
    entries.set(sha256(name), beginCell().storeUint(0, 8).storeStringTail(value).endCell());
  }
  return beginCell().storeUint(0, 8).storeDict(entries).endCell();
}
