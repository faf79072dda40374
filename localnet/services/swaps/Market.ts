import { type Address, beginCell, type Cell, type Slice, toNano } from '@ton/core';
import { mintJetton, type SandboxChain } from '../../chain';
import { jettonTransfer } from '../../chain/assets/transfers';
import { RequestError } from '../../http/RequestError';
import type { Indexer } from '../../indexer';
import { attempt } from '../../indexer/ledger/bodies';
import { priceOf, type RechargeMethods, worthOf } from '../battery/methods';
import type { IncomingPayment } from '../incoming-payment';
import { ServiceWallet } from '../ServiceWallet';

const swapOrder = 0x73776170;

/** Of a thousand parts, what the market keeps. */
const fee = 3n;

/** A token by its master; nothing stands for Toncoin. */
export type Asset = Address | null;

export interface SwapMessage {
  address: string;
  amount: string;
  payload: string;
}

/** Swaps any two tokens at the market's price: what arrives is kept, the other token comes from the faucet. */
export class Market {
  private readonly wallet: ServiceWallet;

  constructor(
    private readonly chain: SandboxChain,
    private readonly indexer: Indexer,
    private readonly tokens: RechargeMethods,
  ) {
    this.wallet = new ServiceWallet(chain, 'market');
    this.wallet.onPayment('A swap', (payment) => this.settle(payment));
  }

  /** What one gets for the amount, both in smallest units. */
  async quote(from: Asset, to: Asset, amount: bigint): Promise<bigint> {
    const [given, wanted] = await Promise.all([this.tokens.find(from), this.tokens.find(to)]);
    if (!given || !wanted) throw new RequestError(404, 'Nobody trades this token');
    return (priceOf(worthOf(amount, given), wanted) * (1000n - fee)) / 1000n;
  }

  /** The message by which a wallet swaps. */
  async order(owner: Address, from: Asset, to: Asset, amount: bigint): Promise<SwapMessage> {
    const order = beginCell().storeUint(swapOrder, 32).storeAddress(to).endCell();
    if (!from) return message(this.wallet.address, amount, order);
    const jettonWallet = await this.indexer.jettons.walletAddress(from, owner);
    if (!jettonWallet) throw new RequestError(404, 'This is no token');
    const transfer = jettonTransfer(amount, { to: this.wallet.address, leftoverTo: owner }, order);
    return message(jettonWallet, toNano('0.1'), transfer);
  }

  private async settle({ from: owner, jettonWallet, amount, payload }: IncomingPayment): Promise<void> {
    const order = attempt(() => readOrder(payload));
    if (!order) return;
    const given = jettonWallet ? (await this.indexer.jettons.wallet(jettonWallet))?.master : null;
    if (given === undefined) return;
    const received = await this.quote(given, order.wanted, amount);
    if (order.wanted) await mintJetton(this.chain, order.wanted, owner, received, 'Swap');
    else await this.chain.fund(owner, received, 'Swap');
  }
}

function message(to: Address, amount: bigint, payload: Cell): SwapMessage {
  return {
    address: to.toRawString(),
    amount: String(amount),
    payload: payload.toBoc().toString('base64'),
  };
}

function readOrder(payload: Slice): { wanted: Asset } | undefined {
  return payload.loadUint(32) === swapOrder ? { wanted: payload.loadMaybeAddress() } : undefined;
}
