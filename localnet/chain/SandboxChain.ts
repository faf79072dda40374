import {
  Address,
  beginCell,
  type Cell,
  comment as commentBody,
  getMethodId,
  internal,
  type MessageRelaxed,
  storeMessage,
  type TupleItem,
} from '@ton/core';
import type { NetworkName } from '../network';
import { newAccount, serializeAccount } from './accounts';
import { Directory } from './Directory';
import { faucetAddress, faucetContract, newFaucet, signAsFaucet } from './faucet';
import { type Conditions, Ledger } from './Ledger';
import { Pace } from './Pace';
import { Run } from './Run';
import { checkExternal } from './refusal';
import { nextSeqno } from './sign-transfer';
import {
  type AccountState,
  type Chain,
  type EmulationOptions,
  type GetMethodResult,
  MessageRefused,
  type Trace,
} from './types';
import type { V5Beta } from './V5Beta';

/** Any moment will do: with one that is always the same, a test finds the same market every day. */
const MARKET_START = 1_800_000_000;

export class SandboxChain implements Chain {
  readonly directory = new Directory();
  /** Prices stand still until the clock is moved, so that a test can compare two amounts. */
  hasLivePrices = false;
  private readonly ledger: Ledger;
  private readonly pace = new Pace();
  private readonly blockDelay = new Pace();
  private readonly listeners = new Set<(trace: Trace) => void>();
  private readonly dueTasks: (() => Promise<unknown>)[] = [];
  private turn: Promise<unknown> = Promise.resolve();
  private secondsAhead = 0;

  constructor(
    readonly network: NetworkName,
    v5Beta: V5Beta,
  ) {
    this.ledger = new Ledger(v5Beta);
    this.ledger.accounts.set(faucetAddress, serializeAccount(newFaucet(this.now())));
    this.directory.enter(faucetAddress, { name: 'Faucet' });
  }

  now(): number {
    return Math.floor(Date.now() / 1000 + this.secondsAhead);
  }

  priceTime(): number {
    return this.hasLivePrices ? this.now() : Math.floor(MARKET_START + this.secondsAhead);
  }

  async advance(seconds: number): Promise<void> {
    if (!(seconds >= 0)) throw new RangeError("The chain's clock only goes forward");
    this.secondsAhead += seconds;
    for (const task of this.dueTasks) await task();
  }

  onAdvance(task: () => Promise<unknown>): void {
    this.dueTasks.push(task);
  }

  async account(address: Address): Promise<AccountState> {
    return this.ledger.account(address);
  }

  async send(message: Cell): Promise<string> {
    const { trace } = await this.start(async () => {
      checkExternal(message);
      return this.begin(message);
    });
    return trace.id;
  }

  async submit(message: Cell): Promise<void> {
    if (this.blockDelay.immediate) {
      await this.send(message);
      return;
    }
    checkExternal(message);
    await this.inTurn(() => new Run(message).step(this.ledger.copy(), this.conditions(false)));
    // A block leaves out what its contract no longer accepts, and nobody is told.
    void this.blockDelay.pause().then(() => this.send(message).catch(() => {}));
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
    return this.sendAll(messages, async () => {
      const seqno = nextSeqno(this.ledger.account(faucetAddress));
      return this.begin(await signAsFaucet(faucetAddress, { seqno, timeout: this.now() + 60, messages }));
    });
  }

  /** Sends messages from any account, at its own cost, without its key. Its contract and seqno stay as they are. */
  async impersonate(sender: Address, messages: MessageRelaxed[]): Promise<Trace> {
    return this.sendAll(messages, async () => {
      const order = await signAsFaucet(sender, { seqno: 0, timeout: this.now() + 60, messages });
      const restore = this.ledger.accounts.lend(sender, faucetContract);
      return this.begin(order).finally(restore);
    });
  }

  /** A message in the faucet's name that no transaction of its own sent: half the work, for seeding in bulk. */
  async inject({ info, ...content }: MessageRelaxed): Promise<Trace> {
    if (info.type !== 'internal') throw new Error('Only internal messages can be injected');
    const message = storeMessage({ ...content, info: { ...info, src: faucetAddress } });
    const { trace, finished } = await this.start(() => this.begin(beginCell().store(message).endCell()));
    await finished;
    return trace;
  }

  /** Puts a contract at an address without a transaction. */
  place(address: Address, contract: { code: Cell; data: Cell }, balance: bigint): void {
    this.ledger.accounts.set(address, serializeAccount(newAccount(address, balance, this.now(), contract)));
  }

  setPace(milliseconds: number): void {
    this.pace.set(milliseconds);
  }

  setBlockDelay(milliseconds: number): void {
    this.blockDelay.set(milliseconds);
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

  /** Runs a trace's first transaction. */
  private async begin(message: Cell): Promise<Run> {
    const run = new Run(message);
    await run.step(this.ledger, this.conditions(false));
    return run;
  }

  private async sendAll(messages: MessageRelaxed[], begin: () => Promise<Run>): Promise<Trace> {
    const { trace, finished } = await this.start(begin);
    await finished;
    if (trace.transactions.length <= messages.length) {
      throw new MessageRefused('The sender could not send everything');
    }
    return trace;
  }

  private async start(begin: () => Promise<Run>): Promise<{ trace: Trace; finished: Promise<void> }> {
    const run = await this.inTurn(begin);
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
