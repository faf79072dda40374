import type { Address, Cell } from '@ton/core';

/** What is known of an account that its contract can't tell, or could lie about. */
export interface DirectoryEntry {
  name?: string;
  /** A deposit without a comment would be lost. */
  memoRequired?: boolean;
  /** For tokens and collections; strangers' are in no list. */
  trust?: 'whitelist' | 'graylist' | 'blacklist';
  /** A whitelisted token's symbol: any other token that bears it is a fake. */
  symbol?: string;
  /** A token whose wallets refuse every transfer. */
  isNonTransferable?: boolean;
  /** It has staked and traded by `chain.impersonate`, although its contract isn't deployed. */
  hasActed?: boolean;
}

export interface Airdrop {
  master: Address;
  amount: bigint;
  /** The owner's jetton wallet, which the claim deploys. */
  wallet: Address;
  stateInit: Cell;
}

/** The lists that an indexer's maintainers keep off the chain. Whoever deploys an asset enters it. */
export class Directory {
  private readonly entries = new Map<string, DirectoryEntry>();
  private readonly symbols = new Set<string>();
  private readonly airdrops = new Map<string, Airdrop[]>();

  enter(address: Address, entry: DirectoryEntry): void {
    this.entries.set(address.toRawString(), entry);
    if (entry.symbol) this.symbols.add(entry.symbol.toLowerCase());
  }

  of(address: Address): DirectoryEntry {
    return this.entries.get(address.toRawString()) ?? {};
  }

  hasSymbol(symbol: string): boolean {
    return this.symbols.has(symbol.toLowerCase());
  }

  grant(owner: Address, airdrop: Airdrop): void {
    this.airdrops.set(owner.toRawString(), [...this.airdropsOf(owner), airdrop]);
  }

  airdropsOf(owner: Address): Airdrop[] {
    return this.airdrops.get(owner.toRawString()) ?? [];
  }
}
