import { Cell } from '@ton/core';

/** The chain takes 64 kB in one transfer. In Base64 that is a third more. */
const MAX_LENGTH = 90_000;
/** The chain's own limits for one message. */
const MAX_CELLS = 8192;
const MAX_DEPTH = 512;

export class CellTooLargeError extends Error {
  override name = 'CellTooLargeError';
}

/** As the bag's own header has it: each cell is hashed while it is read, which takes a phone a while for thousands. */
function readCellCount(text: string) {
  const header = Buffer.from(text.slice(0, 16), 'base64');
  return header.readUIntBE(6, header[4] & 7);
}

/** The cells that a walk down every branch would meet. */
function countBranches(cell: Cell, counts: Map<Cell, number>): number {
  const known = counts.get(cell);
  if (known !== undefined) return known;
  let count = 1;
  // A loop: phones end a recursion through callbacks, as `reduce` would make it, long before the depth that is allowed.
  for (const ref of cell.refs) count += countBranches(ref, counts);
  counts.set(cell, count);
  return count;
}

/**
 * Reads a bag of cells that anyone may have written. Forty cells that each name the next one twice hold a trillion
 * branches, and a walk down all of them never ends: such a bag throws, so whoever reads the cell may walk as it likes.
 */
export function cellFromBase64(text: string): Cell {
  if (text.length > MAX_LENGTH || readCellCount(text) > MAX_CELLS) throw new CellTooLargeError();
  const cell = Cell.fromBase64(text);
  if (cell.depth() > MAX_DEPTH || countBranches(cell, new Map()) > MAX_CELLS) throw new CellTooLargeError();
  return cell;
}

/** The same for hex, as the indexer gives payloads and state inits. */
export const cellFromHex = (hex: string) => cellFromBase64(Buffer.from(hex, 'hex').toString('base64'));
