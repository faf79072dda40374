import { Address, toNano } from '@ton/core';
import { WalletContractV4 } from '@ton/ton';
import type { Wallets } from '../../indexer/ledger/Wallets';

/** Held back from the first recharge; the app takes it off what it promises. */
export const RESERVED_AMOUNT = '0.3';

export interface HistoryEntry {
  at: number;
  what: string;
  nano: bigint;
}

export interface BatteryAccount {
  balance: bigint;
  reserved: bigint;
  history: HistoryEntry[];
}

/**
 * Prepaid credit, one account for all wallets of a key: a token always speaks for the key's v4R2 wallet,
 * while recharges come from any.
 */
export class BatteryAccounts {
  private readonly accounts = new Map<string, BatteryAccount>();

  constructor(private readonly wallets: Wallets) {}

  async of(wallet: Address): Promise<BatteryAccount> {
    await this.findOwners();
    return this.at(await this.ownerOf(wallet));
  }

  async credit(wallet: Address, nano: bigint, what: string): Promise<void> {
    const account = await this.of(wallet);
    const reserve = account.reserved === 0n ? min(nano, toNano(RESERVED_AMOUNT)) : 0n;
    account.reserved += reserve;
    account.balance += nano - reserve;
    account.history.push({ at: Date.now(), what, nano });
  }

  /** Resolves with how to give the charge back. */
  async charge(wallet: Address, nano: bigint): Promise<() => void> {
    const account = await this.of(wallet);
    const entry = { at: Date.now(), what: 'Network fees', nano: -nano };
    account.balance -= nano;
    account.history.push(entry);
    return () => {
      account.balance += nano;
      account.history.splice(account.history.indexOf(entry), 1);
    };
  }

  private at(owner: string): BatteryAccount {
    const account = this.accounts.get(owner) ?? { balance: 0n, reserved: 0n, history: [] };
    this.accounts.set(owner, account);
    return account;
  }

  private async ownerOf(wallet: Address): Promise<string> {
    const publicKey = await this.wallets.publicKey(wallet);
    const owner = publicKey ? WalletContractV4.create({ workchain: 0, publicKey }).address : wallet;
    return owner.toRawString();
  }

  /** A wallet that got a gift before its first transaction has told its key by now. */
  private async findOwners(): Promise<void> {
    for (const [wallet, gift] of this.accounts) {
      const owner = await this.ownerOf(Address.parseRaw(wallet));
      if (owner === wallet || !this.accounts.delete(wallet)) continue;
      const account = this.at(owner);
      account.balance += gift.balance;
      account.reserved += gift.reserved;
      account.history.push(...gift.history);
    }
  }
}

const min = (a: bigint, b: bigint) => (a < b ? a : b);
