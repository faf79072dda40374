import type { Address } from '@ton/core';
import { mintJetton, type SandboxChain } from '../../chain';
import { swapOrder } from '../../chain/assets/markets';
import { RequestError } from '../../http/RequestError';
import { priceOf, type RechargeMethods, worthOf } from '../battery/methods';

const FEE_PER_MILLE = 3n;

/** A token by its master; null stands for Toncoin. */
export type Asset = Address | null;

export interface SwapMessage {
  address: string;
  amount: string;
  payload: string;
}

/** Quotes swaps at the market's price and writes the orders that the router fills. */
export class Market {
  constructor(
    private readonly chain: SandboxChain,
    private readonly router: Address,
    private readonly tokens: RechargeMethods,
  ) {}

  /** What one gets for the amount, both in smallest units. */
  async quote(from: Asset, to: Asset, amount: bigint): Promise<bigint> {
    const [given, wanted] = await Promise.all([this.tokens.find(from), this.tokens.find(to)]);
    if (!given || !wanted) throw new RequestError(404, 'Nobody trades this token');
    return (priceOf(worthOf(amount, given), wanted) * (1000n - FEE_PER_MILLE)) / 1000n;
  }

  /** The message by which a wallet swaps. The router gets the tokens to pay out now. */
  async order(trader: Address, from: Asset, to: Asset, amount: bigint): Promise<SwapMessage> {
    const wanted = { jetton: to, amount: await this.quote(from, to, amount) };
    if (to) await mintJetton(this.chain, to, this.router, wanted.amount);
    const order = await swapOrder(this.chain, this.router, {
      trader,
      given: { jetton: from, amount },
      wanted,
    });
    return {
      address: order.to.toRawString(),
      amount: String(order.value),
      payload: order.body.toBoc().toString('base64'),
    };
  }
}
