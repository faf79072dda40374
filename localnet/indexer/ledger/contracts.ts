/*
 * Finds out what a contract is by running a fixed list of get-methods against it, and answers
 * further questions about it. A probe's result is kept under the hash of the code, so accounts
 * that share code are probed once between them. Callers with a question use `ask`, which consults
 * that result before it runs a listed method and turns failures into undefined. Both paths end in
 * `runGetMethod`, which keeps raw answers for each account state.
 */
import { Address, beginCell, type Cell, type TupleItem, TupleReader } from '@ton/core';
import type { AccountState, Chain, GetMethodResult } from '../../chain/types';
import { attempt } from './bodies';
import { walletInterface } from './wallet-codes';

export interface Contract {
  /** Those get-methods that wallets and explorers ask for and that this contract answers. */
  methods: readonly string[];
  /**
   * A wallet's name comes first, the others follow in the order of `probes`.
   */
  interfaces: readonly string[];
}

const nobody: Cell = beginCell()
  .storeAddress(new Address(0, Buffer.alloc(32)))
  .endCell();
const empty: Cell = beginCell().endCell();

/**
 * Arguments for each trial call. The keys also steer `ask`: a method listed here is run only if
 * the probe succeeded with it, while one that isn't, such as `get_rate`, is run straight away.
 */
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
  get_sale_data: [],
  get_auction_data: [],
  get_router_data: [],
  get_pool_data: [],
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
  get_sale_data: 'nft_sale',
  get_auction_data: 'nft_auction',
  get_router_data: 'swap_router',
  get_pool_data: 'staking_pool',
};

/**
 * TVM ends normally with either 0 or 1, so both count as an answer.
 */
const succeeded = ({ exitCode }: GetMethodResult) => exitCode === 0 || exitCode === 1;

export const noContract: Contract = { methods: [], interfaces: [] };

const walletMethods = ['seqno', 'get_public_key'];

export function isWallet({ interfaces }: Contract): boolean {
  // The prefix takes in `wallet` and `wallet_v4r2` but not `jetton_wallet`.
  return interfaces.some((name) => name.startsWith('wallet'));
}

function keyOf(item: TupleItem): string {
  if (item.type === 'int') return String(item.value);
  return 'cell' in item ? item.cell.hash().toString('hex') : item.type;
}

/** Tells what stands at an address by asking it, once for each code that it meets. */
export class Contracts {
  /**
   * Holds promises rather than results, so callers that come during a probe wait for that one.
   */
  private readonly byCode = new Map<string, Promise<Contract>>();
  private readonly answers = new WeakMap<AccountState, Map<string, GetMethodResult>>();

  constructor(private readonly chain: Chain) {}

  async at(address: Address): Promise<Contract> {
    const { status, code } = await this.chain.account(address);
    if (status !== 'active' || !code) return noContract;
    const key = code.hash().toString('hex');
    const known = this.byCode.get(key);
    if (known) return known;
    const probing = this.probe(address, code);
    this.byCode.set(key, probing);
    // A failed probe is forgotten so that the next call tries again; those already waiting still
    // get the error.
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
    if (Object.hasOwn(probes, method) && !(await this.at(address)).methods.includes(method)) return undefined;
    const result = await this.runGetMethod(address, method, args);
    // `read` has to be synchronous: `attempt` catches what it throws on an unexpected stack, but
    // not a later rejection.
    return succeeded(result) ? attempt(() => read(new TupleReader(result.stack))) : undefined;
  }

  /** Answers are kept until the account changes, so this is not for methods that read the clock. */
  async runGetMethod(
    address: Address,
    method: string | number,
    args: TupleItem[] = [],
  ): Promise<GetMethodResult> {
    const account = await this.chain.account(address);
    const answers = this.answers.get(account) ?? new Map<string, GetMethodResult>();
    this.answers.set(account, answers);
    // Item 0 of a collection gives `get_nft_address_by_index,0`; cells stand in the key by their
    // hash.
    const key = [method, ...args.map(keyOf)].join();
    const answer = answers.get(key) ?? (await this.chain.runGetMethod(address, method, args));
    answers.set(key, answer);
    return answer;
  }

  private async probe(address: Address, code: Cell): Promise<Contract> {
    const methods: string[] = [];
    for (const [name, args] of Object.entries(probes)) {
      // This can't go through `ask`, which would wait for the very probe that is running.
      if (succeeded(await this.runGetMethod(address, name, args))) methods.push(name);
    }
    const interfaces = methods.flatMap((name) => interfaceOf[name] ?? []);
    const looksLikeWallet = walletMethods.every((name) => methods.includes(name));
    // A known code gives the exact version; otherwise answering both wallet methods earns the
    // plain name.
    const wallet = walletInterface(code) ?? (looksLikeWallet ? 'wallet' : undefined);
    return { methods, interfaces: wallet ? [wallet, ...interfaces] : interfaces };
  }
}
