import { type Address, beginCell, type TupleReader } from '@ton/core';
import { faucetAddress } from '../../chain/faucet';
import type { Contracts } from '../ledger/contracts';
import { type Metadata, readContent } from './content';

const usualDecimals = 9;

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
  verification: 'whitelist' | 'blacklist' | 'none';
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
  return {
    totalSupply: answer.readBigNumber(),
    mintable: answer.readBoolean(),
    admin: answer.readAddressOpt(),
    metadata: readContent(answer.readCell()),
  };
}

function readDecimals(text: unknown): number {
  const decimals = Number(text ?? usualDecimals);
  return Number.isInteger(decimals) && decimals >= 0 && decimals <= 255 ? decimals : usualDecimals;
}

/** The tokens of every owner, kept up to date by the transactions of their jetton wallets. */
export class Jettons {
  private readonly wallets = new Map<string, JettonWallet>();
  private readonly held = new Map<string, Map<string, JettonHolding>>();
  private readonly ownSymbols = new Set<string>();

  constructor(private readonly contracts: Contracts) {}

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

  heldBy(owner: Address): JettonHolding[] {
    return [...(this.held.get(owner.toRawString())?.values() ?? [])];
  }

  async walletAddress(master: Address, owner: Address): Promise<Address | null> {
    const read = (answer: TupleReader) => answer.readAddress();
    const cell = beginCell().storeAddress(owner).endCell();
    return (await this.contracts.ask(master, 'get_wallet_address', read, [{ type: 'slice', cell }])) ?? null;
  }

  async jetton(master: Address): Promise<Jetton | null> {
    const answer = await this.contracts.ask(master, 'get_jetton_data', readJetton);
    if (!answer) return null;
    const { admin, ...jetton } = answer;
    const { name, symbol, decimals, image } = jetton.metadata;
    const preview = {
      address: master.toRawString(),
      name: String(name ?? ''),
      symbol: String(symbol ?? ''),
      decimals: readDecimals(decimals),
      image: String(image ?? ''),
    };
    return { ...jetton, preview: { ...preview, verification: this.verify(preview.symbol, admin) } };
  }

  async preview(master: Address): Promise<JettonPreview> {
    const unknown = {
      name: '',
      symbol: '',
      decimals: usualDecimals,
      image: '',
      verification: 'none',
    } as const;
    return (await this.jetton(master))?.preview ?? { address: master.toRawString(), ...unknown };
  }

  /** The faucet issues the network's own tokens; a stranger's token with the symbol of one is a fake. */
  private verify(symbol: string, admin: Address | null): JettonPreview['verification'] {
    const name = symbol.toLowerCase();
    if (!admin?.equals(faucetAddress)) return this.ownSymbols.has(name) ? 'blacklist' : 'none';
    this.ownSymbols.add(name);
    return 'whitelist';
  }

  /** Anybody can deploy a contract that claims to hold tokens; only the master knows its own wallets. */
  private async isGenuine({ address, owner, master }: JettonWallet): Promise<boolean> {
    if (this.wallets.has(address.toRawString())) return true;
    return (await this.walletAddress(master, owner))?.equals(address) ?? false;
  }
}
