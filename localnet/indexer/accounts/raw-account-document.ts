/*
 * Turns an account's state into a plain document, with code and data as hex of their serialised
 * cells and the storage use counted over both together.
 */
import type { Cell } from '@ton/core';
import type { AccountState } from '../../chain/types';

/** What the network charges storage for: equal cells count once. */
function measure(roots: readonly (Cell | null)[]): { cells: number; bits: number } {
  const seen = new Map<string, Cell>();
  const visit = (cell: Cell) => {
    // The map is shared by both roots, so a 100-bit leaf found under code and again under data
    // adds 1 cell and 100 bits, not 2 and 200.
    const hash = cell.hash().toString('hex');
    if (seen.has(hash)) return;
    seen.set(hash, cell);
    cell.refs.forEach(visit);
  };
  for (const root of roots) if (root) visit(root);
  return { cells: seen.size, bits: [...seen.values()].reduce((sum, { bits }) => sum + bits.length, 0) };
}

export function rawAccountDocument(account: AccountState) {
  const { address, balance, code, data, lastTransactionLt, lastTransactionAt, status } = account;
  const used = measure([code, data]);
  return {
    address: address.toRawString(),
    balance,
    ...(code && { code: code.toBoc().toString('hex') }),
    ...(data && { data: data.toBoc().toString('hex') }),
    last_transaction_lt: Number(lastTransactionLt),
    status,
    storage: {
      used_cells: used.cells,
      used_bits: used.bits,
      used_public_cells: 0,
      last_paid: lastTransactionAt,
      due_payment: 0,
    },
  };
}
