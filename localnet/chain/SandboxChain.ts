import {
  Address,
  type Cell,
  comment as commentBody,
  getMethodId,
  internal,
  type MessageRelaxed,
  type TupleItem,
} from '@ton/core';
import type { NetworkName } from '../network';
import { newAccount, serializeAccount } from './accounts';
import { faucetAddress, newFaucet, signAsFaucet } from './faucet';
import { type Conditions, Ledger } from './Ledger';
import { Pace } from './Pace';
import { Run } from './Run';
import { checkExternal } from './refusal';
import {
  type AccountState,
  type Chain,
  type EmulationOptions,
  type GetMethodResult,
  MessageRefused,
  type Trace,
} from './types';
import type { V5Beta } from './V5Beta';

export class SandboxChain implements Chain {
  private readonly ledger: Ledger;
  private readonly pace = new Pace();
  private readonly listeners = new Set<(trace: Trace) => void>();
  private turn: Promise<unknown> = Promise.resolve();
  private secondsAhead = 0;

  constructor(
    readonly network: NetworkName,
    v5Beta: V5Beta,
  ) {
    this.ledger = new Ledger(v5Beta);
    this.ledger.accounts.set(faucetAddress, serializeAccount(newFaucet(this.now())));
  }

  now(): number {
    return Math.floor(Date.now() / 1000 + this.secondsAhead);
  }

  advance(seconds: number): void {
    if (!(seconds >= 0)) throw new RangeError("The chain's clock only goes forward");
    this.secondsAhead += seconds;
  }

  async account(address: Address): Promise<AccountState> {
    return this.ledger.account(address);
  }

  async send(message: Cell): Promise<string> {
    const { trace } = await this.start(() => message);
    return trace.id;
  }

  emulate(message: Cell, { balances }: EmulationOptions = {}): Promise<Trace> {
    checkExternal(message);
    return this.inTurn(async () => {
      const conditions = this.conditions(true);
      const copy = this.ledger.copy();
      for (const [address, balance] of balances ?? []) {
        copy.accounts.setBalance(Address.parseRaw(address), balance, conditions.now);
      }
      const run = new Run(message);
      while (!run.done) await run.step(copy, conditions);
      run.trace.finished = true;
      return run.trace;
    });
  }

  runGetMethod(address: Address, name: string | number, args: TupleItem[] = []): Promise<GetMethodResult> {
    const id = typeof name === 'string' ? getMethodId(name) : name;
    return this.ledger.runGetMethod(address, id, args, this.now());
  }

  async fund(address: Address, nano: bigint, comment?: string): Promise<string> {
    const body = comment ? commentBody(comment) : undefined;
    const { id } = await this.pay([internal({ to: address, value: nano, bounce: false, body })]);
    return id;
  }

  /** Sends messages from the faucet. Resolves once all that come of them are done. */
  async pay(messages: MessageRelaxed[]): Promise<Trace> {
    const { trace, finished } = await this.start(() =>
      signAsFaucet(this.ledger.account(faucetAddress), messages, this.now()),
    );
    await finished;
    if (trace.transactions.length <= messages.length) {
      throw new MessageRefused('The faucet could not send everything');
    }
    return trace;
  }

  /** Puts a contract at an address without a transaction. */
  place(address: Address, contract: { code: Cell; data: Cell }, balance: bigint): void {
    this.ledger.accounts.set(address, serializeAccount(newAccount(address, balance, this.now(), contract)));
  }

  setPace(milliseconds: number): void {
    this.pace.set(milliseconds);
  }

  subscribe(listener: (trace: Trace) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  private conditions(ignoreSignatures: boolean): Conditions {
    return { now: this.now(), ignoreSignatures };
  }

  /** One run of the virtual machine at a time, so that each finds the accounts as the last one left them. */
  private inTurn<T>(work: () => Promise<T>): Promise<T> {
    const result = this.turn.then(work);
    this.turn = result.catch(() => undefined);
    return result;
  }

  private async start(createMessage: () => Cell): Promise<{ trace: Trace; finished: Promise<void> }> {
    const run = await this.inTurn(async () => {
      const message = createMessage();
      checkExternal(message);
      const begun = new Run(message);
      await begun.step(this.ledger, this.conditions(false));
      return begun;
    });
    const finished = this.finish(run).catch((error) => {
      console.error(`Trace ${run.trace.id} broke off`, error);
    });
    if (this.pace.immediate) await finished;
    return { trace: run.trace, finished };
  }

  private async finish(run: Run): Promise<void> {
    this.tell(run.trace);
    while (!run.done) {
      await this.pace.pause();
      await this.inTurn(() => run.step(this.ledger, this.conditions(false)));
      this.tell(run.trace);
    }
    run.trace.finished = true;
    this.tell(run.trace);
  }

  private tell(trace: Trace): void {
    for (const listener of this.listeners) {
      try {
        listener(trace);
      } catch (error) {
        console.error('A listener of the chain failed', error);
      }
    }
  }
}
