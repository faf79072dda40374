import { type Address, beginCell, type TupleReader } from '@ton/core';
import type { Airdrop, Directory, DirectoryEntry } from '../../chain/Directory';
import type { Contracts } from '../ledger/contracts';
import { type Metadata, readContent } from './content';

const DEFAULT_DECIMALS = 9;

/** An account that keeps one owner's tokens of one kind. */
export interface JettonWallet {
  address: Address;
  owner: Address;
  master: Address;
}

export interface JettonHolding extends JettonWallet {
  balance: bigint;
}

/** A kind of token as other documents mention it. */
export interface JettonPreview {
  address: string;
  name: string;
  symbol: string;
  decimals: number;
  image: string;
  verification: NonNullable<DirectoryEntry['trust']> | 'none';
}

export interface Jetton {
  preview: JettonPreview;
  mintable: boolean;
  totalSupply: bigint;
  metadata: Metadata;
}

function readHolding(answer: TupleReader): Omit<JettonHolding, 'address'> {
  const balance = answer.readBigNumber();
  return { balance, owner: answer.readAddress(), master: answer.readAddress() };
}

function readJetton(answer: TupleReader) {
  const totalSupply = answer.readBigNumber();
  const mintable = answer.readBoolean();
  return { totalSupply, mintable, metadata: readContent(answer.skip().readCell()) };
}

function readDecimals(text: unknown): number {
  const decimals = Number(text ?? DEFAULT_DECIMALS);
  return Number.isInteger(decimals) && decimals >= 0 && decimals <= 255 ? decimals : DEFAULT_DECIMALS;
}

/** The tokens of every owner, kept up to date by the transactions of their jetton wallets. */
export class Jettons {
  private readonly wallets = new Map<string, JettonWallet>();
  private readonly held = new Map<string, Map<string, JettonHolding>>();

  constructor(
    private readonly contracts: Contracts,
    private readonly directory: Directory,
  ) {}

  /** The jetton wallet at the address, if there is one and its master vouches for it. */
  async wallet(address: Address): Promise<JettonWallet | null> {
    return this.wallets.get(address.toRawString()) ?? (await this.refresh(address));
  }

  /** Reads a jetton wallet anew after a transaction has changed it. */
  async refresh(address: Address): Promise<JettonHolding | null> {
    const answer = await this.contracts.ask(address, 'get_wallet_data', readHolding);
    const holding = answer && { address, ...answer };
    if (!holding || !(await this.isGenuine(holding))) return null;
    const key = address.toRawString();
    this.wallets.set(key, holding);
    const owner = holding.owner.toRawString();
    const held = this.held.get(owner) ?? new Map<string, JettonHolding>();
    this.held.set(owner, held.set(key, holding));
    return holding;
  }

  /** What is on the chain; see `unclaimed` for the rest. */
  heldBy(owner: Address): JettonHolding[] {
    return [...(this.held.get(owner.toRawString())?.values() ?? [])];
  }

  /** The owner's airdrops of compressed tokens that no transfer has claimed yet. */
  async unclaimed(owner: Address): Promise<Airdrop[]> {
    const airdrops: Airdrop[] = [];
    for (const airdrop of this.directory.airdropsOf(owner)) {
      const { wallet: address, master } = airdrop;
      // The claim is emulated before there is a contract to ask.
      this.wallets.set(address.toRawString(), { address, owner, master });
      if (!(await this.contracts.ask(address, 'is_claimed', (answer) => answer.readBoolean())))
        airdrops.push(airdrop);
    }
    return airdrops;
  }

  /** The part of a jetton wallet's balance that can't be moved yet. */
  async lockOf(wallet: Address, now: number): Promise<{ amount: bigint; till: number } | undefined> {
    const read = (answer: TupleReader) => ({ amount: answer.readBigNumber(), till: answer.readNumber() });
    const lock = await this.contracts.ask(wallet, 'get_lock', read);
    return lock && lock.amount > 0n && lock.till > now ? lock : undefined;
  }

  async walletAddress(master: Address, owner: Address): Promise<Address | null> {
    const read = (answer: TupleReader) => answer.readAddress();
    const cell = beginCell().storeAddress(owner).endCell();
    return (await this.contracts.ask(master, 'get_wallet_address', read, [{ type: 'slice', cell }])) ?? null;
  }

  async jetton(master: Address): Promise<Jetton | null> {
    const jetton = await this.contracts.ask(master, 'get_jetton_data', readJetton);
    if (!jetton) return null;
    const { name, symbol, decimals, image } = jetton.metadata;
    const preview = {
      address: master.toRawString(),
      name: String(name ?? ''),
      symbol: String(symbol ?? ''),
      decimals: readDecimals(decimals),
      image: String(image ?? ''),
    };
    return { ...jetton, preview: { ...preview, verification: this.verify(master, preview.symbol) } };
  }

  async preview(master: Address): Promise<JettonPreview> {
    const unknown = {
      name: '',
      symbol: '',
      decimals: DEFAULT_DECIMALS,
      image: '',
      verification: 'none',
    } as const;
    return (await this.jetton(master))?.preview ?? { address: master.toRawString(), ...unknown };
  }

  /** Only the address counts: a copy can have the same code, texts and admin. */
  private verify(master: Address, symbol: string): JettonPreview['verification'] {
    return this.directory.of(master).trust ?? (this.directory.hasSymbol(symbol) ? 'blacklist' : 'none');
  }

  /** Anybody can deploy a contract that claims to hold tokens; only the master knows its own wallets. */
  private async isGenuine({ address, owner, master }: JettonWallet): Promise<boolean> {
    if (this.wallets.has(address.toRawString())) return true;
    return (await this.walletAddress(master, owner))?.equals(address) ?? false;
  }
}
