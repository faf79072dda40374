import type { Address, Cell, Transaction, TupleItem } from '@ton/core';
import type { NetworkName } from '../network';
import type { Directory } from './Directory';

/** A transaction with its place in the tree of messages that one incoming message set off. */
export interface ChainTransaction {
  transaction: Transaction;
  address: Address;
  /** Hash of the transaction in hex; that of a trace's first transaction is the trace's identifier. */
  hash: string;
  parentHash: string | null;
  /** Hashes of the transactions that this one's messages led to, known once they have run. */
  childHashes: string[];
  traceId: string;
}

export interface Trace {
  id: string;
  /** In the order in which the chain handled them; the first is the root. */
  transactions: ChainTransaction[];
  /** False while messages of this trace still wait to be handled. */
  finished: boolean;
}

export interface AccountState {
  address: Address;
  status: 'nonexist' | 'uninit' | 'active' | 'frozen';
  balance: bigint;
  code: Cell | null;
  data: Cell | null;
  lastTransactionLt: bigint;
  lastTransactionAt: number;
}

export interface EmulationOptions {
  /** Balances to assume for the run, keyed by raw address. */
  balances?: ReadonlyMap<string, bigint>;
}

export interface GetMethodResult {
  exitCode: number;
  stack: TupleItem[];
}

/** Thrown when a contract doesn't accept an external message. */
export class MessageRefused extends Error {
  readonly exitCode: number | null;

  constructor(message: string, exitCode: number | null = null) {
    super(message);
    this.name = 'MessageRefused';
    this.exitCode = exitCode;
  }
}

/** One TON network in a sandbox: what the indexer, the services and the control routes know of it. */
export interface Chain {
  readonly network: NetworkName;
  readonly directory: Directory;
  /** The chain's clock in unix seconds. */
  now(): number;
  /** The moment of the market whose prices hold now. */
  priceTime(): number;
  /** Moves the clock. Resolves once what has fallen due is done. */
  advance(seconds: number): Promise<void>;
  /** Called whenever the clock is moved, to do what has fallen due. */
  onAdvance(task: () => Promise<unknown>): void;
  /** The same object for as long as the account doesn't change. */
  account(address: Address): Promise<AccountState>;
  /** Takes a signed external message. Resolves with the trace's identifier once the first contract accepted it; the rest of the trace goes on. */
  send(message: Cell): Promise<string>;
  /** As a node takes it: resolves once the first contract would accept the message, which runs in its block. */
  submit(message: Cell): Promise<void>;
  /** Runs an external message on a copy of the chain, without checking its signature. */
  emulate(message: Cell, options?: EmulationOptions): Promise<Trace>;
  runGetMethod(address: Address, name: string | number, args?: TupleItem[]): Promise<GetMethodResult>;
  /** Money from outside, sent by the faucet. Resolves with the trace's identifier once it has arrived. */
  fund(address: Address, nano: bigint, comment?: string): Promise<string>;
  /** Milliseconds between the steps of a trace; 0 handles all at once. */
  setPace(milliseconds: number): void;
  /** Milliseconds from a submitted message to its block; 0 makes the block at once. */
  setBlockDelay(milliseconds: number): void;
  /** Called after each handled transaction and once more when its trace has finished. */
  subscribe(listener: (trace: Trace) => void): () => void;
}
