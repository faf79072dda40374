import { type Address, toNano } from '@ton/core';
import type { Chain } from '../../chain/types';
import { priceInDollars, toncoin } from '../../indexer/market/prices';
import type { BatteryAccounts } from './accounts';
import { withBonus } from './promo-codes';

/** What each pack of the phone's shop is worth to the battery, in dollars. */
const packs: Readonly<Record<string, number>> = {
  LargePack: 7.5,
  MediumPack: 5,
  SmallPack: 2.5,
  large_pack: 7.5,
  medium_pack: 5,
  small_pack: 2.5,
};

/** Turns receipts from the phone's shop into charge, each of them once. */
export class Purchases {
  private readonly used = new Set<string>();

  constructor(
    private readonly accounts: BatteryAccounts,
    private readonly chain: Chain,
  ) {}

  /** Resolves with whether the receipt is good, also when it was handed in before. */
  async redeem(owner: Address, product: string, receipt: string, promo?: string): Promise<boolean> {
    const dollars = Object.hasOwn(packs, product) ? packs[product] : undefined;
    if (dollars === undefined) return false;
    if (this.used.has(receipt)) return true;
    this.used.add(receipt);
    const price = priceInDollars(toncoin, this.chain.priceTime());
    await this.accounts.credit(owner, withBonus(toNano((dollars / price).toFixed(9)), promo), 'Purchase');
    return true;
  }
}
