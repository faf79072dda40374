import { Address, beginCell, type Cell, type TupleItem, TupleReader } from '@ton/core';
import type { Chain } from '../../chain/types';
import { attempt } from './bodies';
import { walletInterface } from './wallet-codes';

export interface Contract {
  /** Those get-methods that wallets and explorers ask for and that this contract answers. */
  methods: readonly string[];
  interfaces: readonly string[];
}

const nobody: Cell = beginCell()
  .storeAddress(new Address(0, Buffer.alloc(32)))
  .endCell();
const empty: Cell = beginCell().endCell();

const probes: Record<string, TupleItem[]> = {
  seqno: [],
  get_public_key: [],
  get_subwallet_id: [],
  get_plugin_list: [],
  get_balances: [],
  get_wallet_data: [],
  get_jetton_data: [],
  get_wallet_address: [{ type: 'slice', cell: nobody }],
  get_nft_data: [],
  get_collection_data: [],
  get_nft_address_by_index: [{ type: 'int', value: 0n }],
  get_nft_content: [
    { type: 'int', value: 0n },
    { type: 'cell', cell: empty },
  ],
  royalty_params: [],
  get_domain: [],
  get_last_fill_up_time: [],
  dnsresolve: [
    { type: 'slice', cell: beginCell().storeUint(0, 8).endCell() },
    { type: 'int', value: 0n },
  ],
};

const interfaceOf: Record<string, string> = {
  get_balances: 'lockup',
  get_wallet_data: 'jetton_wallet',
  get_jetton_data: 'jetton_master',
  get_nft_data: 'nft_item',
  get_collection_data: 'nft_collection',
  dnsresolve: 'dns',
};

export const noContract: Contract = { methods: [], interfaces: [] };

const walletMethods = ['seqno', 'get_public_key'];

export function isWallet({ interfaces }: Contract): boolean {
  return interfaces.some((name) => name.startsWith('wallet'));
}

/** Tells what stands at an address by asking it, once for each code that it meets. */
export class Contracts {
  private readonly byCode = new Map<string, Promise<Contract>>();

  constructor(private readonly chain: Chain) {}

  async at(address: Address): Promise<Contract> {
    const { status, code } = await this.chain.account(address);
    if (status !== 'active' || !code) return noContract;
    const key = code.hash().toString('hex');
    const known = this.byCode.get(key);
    if (known) return known;
    const probing = this.probe(address, code);
    this.byCode.set(key, probing);
    probing.catch(() => this.byCode.delete(key));
    return probing;
  }

  /** What a get-method says, or undefined when the contract has no answer of that form. */
  async ask<T>(
    address: Address,
    method: string,
    read: (answer: TupleReader) => T,
    args: TupleItem[] = [],
  ): Promise<T | undefined> {
    const { exitCode, stack } = await this.chain.runGetMethod(address, method, args);
    return exitCode === 0 || exitCode === 1 ? attempt(() => read(new TupleReader(stack))) : undefined;
  }

  private async probe(address: Address, code: Cell): Promise<Contract> {
    const methods: string[] = [];
    for (const [name, args] of Object.entries(probes)) {
      if (await this.ask(address, name, () => true, args)) methods.push(name);
    }
    const interfaces = methods.flatMap((name) => interfaceOf[name] ?? []);
    const looksLikeWallet = walletMethods.every((name) => methods.includes(name));
    const wallet = walletInterface(code) ?? (looksLikeWallet ? 'wallet' : undefined);
    return { methods, interfaces: wallet ? [wallet, ...interfaces] : interfaces };
  }
}
