import type { Cell, Slice } from '@ton/core';
import { operations } from './operations';

export interface Note {
  comment?: string;
  encrypted_comment?: { encryption_type: string; cipher_text: string };
}

/** The operation that a body names, or null for a plain transfer of money. */
export function operationOf(body: Cell): number | null {
  const slice = body.beginParse(true);
  return slice.remainingBits >= 32 ? slice.preloadUint(32) : null;
}

/** Runs a parser over a body that anybody may have written: what it can't read counts as absent. */
export function attempt<T>(read: () => T): T | undefined {
  try {
    return read();
  } catch {
    return undefined;
  }
}

export function readTail(slice: Slice): Buffer {
  const parts: Buffer[] = [];
  for (
    let rest: Slice | null = slice;
    rest;
    rest = rest.remainingRefs > 0 ? rest.loadRef().beginParse() : null
  ) {
    parts.push(rest.loadBuffer(Math.floor(rest.remainingBits / 8)));
  }
  return Buffer.concat(parts);
}

/** The sender's words in a message body or in the payload that a token transfer forwards. */
export function readNote(slice: Slice): Note {
  if (slice.remainingBits < 32) return {};
  const operation = slice.loadUint(32);
  if (operation === operations.comment) {
    const comment = attempt(() => readTail(slice).toString('utf8'));
    return comment ? { comment } : {};
  }
  if (operation === operations.encryptedComment) {
    const cipher = attempt(() => readTail(slice).toString('hex'));
    return cipher ? { encrypted_comment: { encryption_type: 'simple', cipher_text: cipher } } : {};
  }
  return {};
}

/** A forwarded payload stands in the body itself or in a reference, as the bit before it says. */
export function readForwarded(slice: Slice): Slice {
  return slice.loadBit() ? slice.loadRef().beginParse() : slice;
}

export function readForwardedNote(slice: Slice): Note {
  return attempt(() => readNote(readForwarded(slice))) ?? {};
}
