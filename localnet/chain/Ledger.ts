import {
  type Address,
  Cell,
  loadMessage,
  loadTransaction,
  parseTuple,
  type Transaction,
  type TupleItem,
} from '@ton/core';
import { Accounts } from './accounts';
import { chainConfig, execute } from './executor';
import { refusal } from './refusal';
import type { AccountState, GetMethodResult } from './types';
import type { V5Beta } from './V5Beta';

/** Transactions are this far apart in logical time; the messages that they send take the steps between. */
const LT_STEP = 1_000_000n;
/** What the real network answers for an account without a contract. */
const EXIT_CODE_NO_CONTRACT = -256;

export interface Conditions {
  now: number;
  ignoreSignatures: boolean;
}

/** The chain at a moment: its accounts and its logical time. */
export class Ledger {
  constructor(
    private readonly v5Beta: V5Beta,
    readonly accounts = new Accounts(),
    private logicalTime = 0n,
  ) {}

  /** Whatever happens on the copy leaves this one as it is. */
  copy(): Ledger {
    return new Ledger(this.v5Beta, new Accounts(this.accounts), this.logicalTime);
  }

  account(address: Address): AccountState {
    const state = this.accounts.describe(address);
    state.code &&= this.v5Beta.toShow(state.code);
    return state;
  }

  /** Throws MessageRefused when the message comes from outside and the contract doesn't accept it. */
  async handle(
    message: Cell,
    { now, ignoreSignatures }: Conditions,
  ): Promise<{ address: Address; transaction: Transaction }> {
    const { info, init } = loadMessage(message.beginParse());
    if (info.type === 'external-out')
      throw new Error('A message to the outside has no contract to handle it');
    const address = info.dest;
    const found = this.accounts.get(address);
    const state = init ? this.v5Beta.deploy(found, address, init, now) : found;
    const { result } = await execute((executor) =>
      executor.runTransaction({
        config: chainConfig,
        libs: null,
        verbosity: 'short',
        shardAccount: state,
        message,
        now,
        lt: this.logicalTime + LT_STEP,
        randomSeed: null,
        ignoreChksig: ignoreSignatures,
        debugEnabled: false,
      }),
    );
    if (!result.success) throw refusal(result);
    this.logicalTime += LT_STEP;
    this.accounts.set(address, result.shardAccount);
    const transaction = loadTransaction(Cell.fromBase64(result.transaction).beginParse());
    // The machine found the wallet set up already, but it was this message that did it.
    if (state !== found) transaction.oldStatus = 'uninitialized';
    return { address, transaction };
  }

  async runGetMethod(address: Address, id: number, args: TupleItem[], now: number): Promise<GetMethodResult> {
    const { code, data, balance } = this.account(address);
    if (!code || !data) return { exitCode: EXIT_CODE_NO_CONTRACT, stack: [] };
    const { output } = await execute((executor) =>
      executor.runGetMethod({
        code: this.v5Beta.toRun(code),
        data,
        address,
        balance,
        methodId: id,
        stack: args,
        config: chainConfig,
        verbosity: 'short',
        unixTime: now,
        randomSeed: Buffer.alloc(32),
        gasLimit: 10_000_000n,
        debugEnabled: false,
      }),
    );
    if (!output.success) throw new Error(`Get-method ${id} could not run: ${output.error}`);
    return { exitCode: output.vm_exit_code, stack: parseTuple(Cell.fromBase64(output.stack)) };
  }
}
