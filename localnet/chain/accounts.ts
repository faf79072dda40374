import {
  type Account,
  type AccountStorage,
  type Address,
  beginCell,
  Cell,
  loadShardAccount,
  type ShardAccount,
  storeShardAccount,
} from '@ton/core';
import type { AccountState } from './types';

const nonexistent = serializeAccount({ account: null, lastTransactionHash: 0n, lastTransactionLt: 0n });

/** Accounts by address, each as the serialized text that the virtual machine takes and returns. */
export class Accounts {
  private readonly states = new Map<string, string>();
  private readonly described = new Map<string, AccountState>();

  /** With a parent, this is a copy of it that shares every account not written to since. */
  constructor(private readonly parent?: Accounts) {}

  get(address: Address): string {
    return this.find(address.toRawString()) ?? nonexistent;
  }

  set(address: Address, state: string): void {
    const key = address.toRawString();
    this.states.set(key, state);
    this.described.delete(key);
  }

  /** The same object for as long as the account doesn't change. */
  describe(address: Address): AccountState {
    const key = address.toRawString();
    const described = this.described.get(key) ?? describeAccount(address, this.get(address));
    this.described.set(key, described);
    return described;
  }

  /** Puts a contract in place of the account's own, and returns what undoes that. Balance and time stay. */
  lend(address: Address, contract: { code: Cell; data: Cell }): () => void {
    const swap = (state: AccountStorage['state']) => {
      const shard = parseAccount(this.get(address));
      if (!shard.account) throw new Error(`${address} has no money to send`);
      const previous = shard.account.storage.state;
      shard.account.storage.state = state;
      this.set(address, serializeAccount(shard));
      return previous;
    };
    const own = swap({ type: 'active', state: contract });
    return () => swap(own);
  }

  /** Gives an account a balance; one that doesn't exist begins to. */
  setBalance(address: Address, balance: bigint, now: number): void {
    const shard = parseAccount(this.get(address));
    if (shard.account) shard.account.storage.balance.coins = balance;
    else shard.account = newAccount(address, balance, now).account;
    this.set(address, serializeAccount(shard));
  }

  private find(key: string): string | undefined {
    return this.states.get(key) ?? this.parent?.find(key);
  }
}

export function serializeAccount(account: ShardAccount): string {
  return beginCell().store(storeShardAccount(account)).endCell().toBoc().toString('base64');
}

export function parseAccount(state: string): ShardAccount {
  return loadShardAccount(Cell.fromBase64(state).beginParse());
}

/** An account that holds money and, if given, a contract, as of the given time. */
export function newAccount(
  address: Address,
  balance: bigint,
  now: number,
  contract?: { code: Cell; data: Cell },
): ShardAccount {
  const account: Account = {
    addr: address,
    storage: {
      lastTransLt: 0n,
      balance: { coins: balance },
      state: contract ? { type: 'active', state: contract } : { type: 'uninit' },
    },
    storageStats: { used: { cells: 0n, bits: 0n }, lastPaid: now, storageExtra: null },
  };
  return { account, lastTransactionHash: 0n, lastTransactionLt: 0n };
}

function describeAccount(address: Address, state: string): AccountState {
  const { account, lastTransactionLt } = parseAccount(state);
  const stored = account?.storage.state;
  const contract = stored?.type === 'active' ? stored.state : null;
  return {
    address,
    status: stored?.type ?? 'nonexist',
    balance: account?.storage.balance.coins ?? 0n,
    code: contract?.code ?? null,
    data: contract?.data ?? null,
    lastTransactionLt,
    lastTransactionAt: account?.storageStats.lastPaid ?? 0,
  };
}
