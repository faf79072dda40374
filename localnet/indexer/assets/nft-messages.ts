/*
 * Finds out who receives an NFT item, either from the body of a transfer order alone or from a
 * transaction that carried one out.
 */
import type { Address, Cell, Transaction } from '@ton/core';
import { attempt, type Note, operationOf, readForwardedNote } from '../ledger/bodies';
import { operations } from '../ledger/operations';

interface Handover {
  recipient: Address;
  note: Note;
}

/** An owner's order to hand an item on. */
export function readNftTransfer(body: Cell): Handover | undefined {
  if (operationOf(body) !== operations.nftTransfer) return undefined;
  return attempt(() => {
    // Skips the 32-bit operation and the 64-bit query id.
    const slice = body.beginParse().skip(32 + 64);
    const recipient = slice.loadAddress();
    // The results of these three loads are unused, but the note can only be read from behind them.
    slice.loadMaybeAddress();
    slice.loadMaybeRef();
    slice.loadCoins();
    return { recipient, note: readForwardedNote(slice) };
  });
}

/** Whom an item's transaction gave it to, if it did. */
export function newOwnerIn({ inMessage, description }: Transaction): Address | undefined {
  const isDone = description.type === 'generic' && !description.aborted;
  return isDone && inMessage ? readNftTransfer(inMessage.body)?.recipient : undefined;
}
