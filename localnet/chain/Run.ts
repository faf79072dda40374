import { type Cell, Dictionary, loadMessage, type Transaction } from '@ton/core';
import type { Conditions, Ledger } from './Ledger';
import type { ChainTransaction, Trace } from './types';

interface Waiting {
  message: Cell;
  parent: ChainTransaction | null;
}

/** The messages that a transaction sends to other contracts, cell for cell, so that their hashes stay. */
function sentMessages({ raw }: Transaction): Cell[] {
  const messages = raw.beginParse().loadRef().beginParse();
  messages.loadMaybeRef();
  return messages
    .loadDict(Dictionary.Keys.Uint(15), Dictionary.Values.Cell())
    .values()
    .filter((message) => loadMessage(message.beginParse()).info.type === 'internal');
}

/** Handles an external message and, one step at a time, all that come of it. */
export class Run {
  readonly trace: Trace = { id: '', transactions: [], finished: false };
  private readonly waiting: Waiting[];

  constructor(message: Cell) {
    this.waiting = [{ message, parent: null }];
  }

  get done(): boolean {
    return this.waiting.length === 0;
  }

  async step(ledger: Ledger, conditions: Conditions): Promise<void> {
    const next = this.waiting.shift();
    if (!next) return;
    const { address, transaction } = await ledger.handle(next.message, conditions);
    const hash = transaction.hash().toString('hex');
    this.trace.id ||= hash;
    const handled: ChainTransaction = {
      transaction,
      address,
      hash,
      parentHash: next.parent?.hash ?? null,
      childHashes: [],
      traceId: this.trace.id,
    };
    next.parent?.childHashes.push(hash);
    this.trace.transactions.push(handled);
    this.waiting.push(...sentMessages(transaction).map((message) => ({ message, parent: handled })));
  }
}
