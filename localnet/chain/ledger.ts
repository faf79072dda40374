import { type Address, Cell, loadMessage, loadTransaction, type Transaction } from '@ton/core';
import { Accounts } from './accounts';
import { chainConfig, loadExecutor } from './executor';
import { refusal } from './refusal';

/** Transactions are this far apart in logical time; the messages that they send take the steps between. */
const logicalStep = 1_000_000n;

export interface Conditions {
  now: number;
  ignoreSignatures: boolean;
}

/** The chain at a moment: its accounts and its logical time. */
export class Ledger {
  readonly accounts: Accounts;
  private logicalTime: bigint;

  /** With an original, this is a copy that leaves it as it is. */
  constructor(original?: Ledger) {
    this.accounts = new Accounts(original?.accounts);
    this.logicalTime = original?.logicalTime ?? 0n;
  }

  /** Throws MessageRefused when the message comes from outside and the contract doesn't accept it. */
  async handle(
    message: Cell,
    { now, ignoreSignatures }: Conditions,
  ): Promise<{ address: Address; transaction: Transaction }> {
    const { info } = loadMessage(message.beginParse());
    if (info.type === 'external-out')
      throw new Error('A message to the outside has no contract to handle it');
    const executor = await loadExecutor();
    const { result } = await executor.runTransaction({
      config: chainConfig,
      libs: null,
      verbosity: 'short',
      shardAccount: this.accounts.get(info.dest),
      message,
      now,
      lt: this.logicalTime + logicalStep,
      randomSeed: null,
      ignoreChksig: ignoreSignatures,
      debugEnabled: false,
    });
    if (!result.success) throw refusal(result);
    this.logicalTime += logicalStep;
    this.accounts.set(info.dest, result.shardAccount);
    return {
      address: info.dest,
      transaction: loadTransaction(Cell.fromBase64(result.transaction).beginParse()),
    };
  }
}
