/*
 * Feeds `cellFromBase64` well-formed bags on either side of its limits for cells, depth and
 * branches. The last test goes through `parseSignRawMessages` instead, to show that a state init
 * meets the same limits there.
 */
import { beginCell, Cell } from '@ton/core';
import { asNanoAmount } from '@/utils/amounts/amount';
import { rawAddress } from '../testing/fixtures';
import { parseSignRawMessages } from '../transactions/sign-raw';
import { CellTooLargeError, cellFromBase64 } from './cellFromBase64';

/** Each cell refers to the next one so many times: twice, and the branches double with every cell. */
function chain(length: number, references: number) {
  let cell = Cell.EMPTY;
  // Starts at 1 because the empty cell is the first link: `chain(500, 1)` has 500 cells and a
  // depth of 499, within the 512 allowed.
  for (let index = 1; index < length; index++) {
    const builder = beginCell();
    for (let copy = 0; copy < references; copy++) builder.storeRef(cell);
    cell = builder.endCell();
  }
  return cell;
}

const toBase64 = (cell: Cell) => cell.toBoc().toString('base64');

test('reads what the chain would take', () => {
  const cell = chain(500, 1);
  expect(cellFromBase64(toBase64(cell)).hash()).toEqual(cell.hash());
});

// Forty doubling cells make 2^40 - 1 branches, though the bag stores just 40 cells. The other
// chain has only 600 branches, but its depth of 599 is over the limit.
test.each([
  ['branches without end', chain(40, 2)],
  ['a chain too long to walk', chain(600, 1)],
])('refuses %s', (_, cell) => {
  expect(() => cellFromBase64(toBase64(cell))).toThrow(CellTooLargeError);
});

test('refuses more cells than the chain takes before it reads them', () => {
  // The index keeps the leaves distinct, as a bag stores equal cells once. With their parents they
  // make 12,003 cells in about 88,000 characters: short enough to pass the length check, so the
  // header's count has to refuse them.
  const leaves = Array.from({ length: 9000 }, (_, index) => beginCell().storeUint(index, 16).endCell());
  let level = leaves;
  while (level.length > 1) {
    level = Array.from({ length: Math.ceil(level.length / 4) }, (_, index) =>
      level
        .slice(index * 4, index * 4 + 4)
        .reduce((builder, cell) => builder.storeRef(cell), beginCell())
        .endCell(),
    );
  }
  const text = toBase64(level[0]);
  const read = jest.spyOn(Cell, 'fromBase64');
  expect(() => cellFromBase64(text)).toThrow(CellTooLargeError);
  expect(read).not.toHaveBeenCalled();
});

test('a state init whose libraries share branches is refused before it is read', () => {
  // Every key of a dictionary with 256-bit keys, in as many cells.
  let libraries = beginCell().storeUint(0b00, 2).storeBit(0).storeRef(Cell.EMPTY).endCell();
  // Both references name the same cell, so 258 cells stand for 2^256 leaves. The depth stays
  // within 512, which leaves the refusal to the branch count.
  for (let bit = 0; bit < 256; bit++) {
    libraries = beginCell().storeUint(0b00, 2).storeRef(libraries).storeRef(libraries).endCell();
  }
  // The four zeros say that split depth, special, code and data are absent; the 1 announces the
  // libraries.
  const stateInit = toBase64(beginCell().storeUint(0, 4).storeBit(1).storeRef(libraries).endCell());
  const message = { address: rawAddress(1), amount: asNanoAmount(1), stateInit };
  expect(() => parseSignRawMessages([message])).toThrow(CellTooLargeError);
});
