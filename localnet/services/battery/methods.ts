import type { Address } from '@ton/core';
import { BigNumber } from 'bignumber.js';
import type { Indexer } from '../../indexer';
import { listingOf } from '../../indexer/market/listings';
import { price } from '../../indexer/market/prices';

/** What a battery can be charged with, as the app reads it. */
export interface RechargeMethod {
  type: 'ton' | 'jetton';
  jetton_master?: string;
  symbol: string;
  image: string;
  decimals: number;
  /** TON for one unit of the token. */
  rate: string;
  /** With this many tokens a wallet may start without any TON. */
  min_bootstrap_value?: string;
  support_gasless: boolean;
  support_recharge: boolean;
}

/** The smallest payment that is worth more than the fees of making it. */
const BOOTSTRAP_TON = '0.3';

const ton: RechargeMethod = {
  type: 'ton',
  symbol: 'TON',
  image: '',
  decimals: 9,
  rate: '1',
  support_gasless: false,
  support_recharge: true,
};

/** The tokens that the service takes, at the market's price of the moment. */
export class RechargeMethods {
  constructor(
    private readonly indexer: Indexer,
    private readonly masters: readonly Address[],
  ) {}

  async list(): Promise<RechargeMethod[]> {
    const jettons = await Promise.all(this.masters.map((master) => this.find(master)));
    return [ton, ...jettons.filter((method) => method !== undefined)];
  }

  /** Toncoin without a master. */
  async find(master: Address | null): Promise<RechargeMethod | undefined> {
    if (!master) return ton;
    if (!this.masters.some((accepted) => accepted.equals(master))) return undefined;
    const preview = await this.indexer.jettons.preview(master);
    const listing = await listingOf(preview, this.indexer.contracts);
    const rate = new BigNumber((listing && price(listing, 'TON', this.indexer.chain.priceTime())) ?? 0);
    if (rate.isZero()) return undefined;
    const { symbol, image, decimals } = preview;
    return {
      type: 'jetton',
      jetton_master: master.toRawString(),
      symbol,
      image,
      decimals,
      rate: rate.toFixed(9),
      min_bootstrap_value: new BigNumber(BOOTSTRAP_TON).div(rate).toFixed(decimals, BigNumber.ROUND_UP),
      support_gasless: true,
      support_recharge: true,
    };
  }
}

/** What an amount in the token's smallest units is worth in nano TON. */
export function worthOf(amount: bigint, { decimals, rate }: RechargeMethod): bigint {
  const nano = new BigNumber(String(amount)).shiftedBy(9 - decimals).times(rate);
  return BigInt(nano.toFixed(0, BigNumber.ROUND_DOWN));
}

/** How much of the token pays for that many nano TON, in its smallest units. */
export function priceOf(nano: bigint, { decimals, rate }: RechargeMethod): bigint {
  const amount = new BigNumber(String(nano)).shiftedBy(decimals - 9).div(rate);
  return BigInt(amount.toFixed(0, BigNumber.ROUND_UP));
}
