import type { Address } from '@ton/core';
import { resolveDomain } from '../../chain/assets/resolve-domain';
import type { Contracts } from '../ledger/contracts';

/** A name lapses unless its owner touches it within this time. */
const LEASE_SECONDS = 366 * 86_400;

const suffixes = ['.ton', '.t.me'];

/** The names that stand for accounts. */
export class Domains {
  constructor(private readonly contracts: Contracts) {}

  resolve(name: string) {
    return resolveDomain(this.contracts, name);
  }

  /** The full name that an item stands for; null for one that is no domain or that its name doesn't lead to. */
  async nameOf(item: Address): Promise<string | null> {
    const label = await this.contracts.ask(item, 'get_domain', (answer) => answer.readCell());
    if (!label) return null;
    const slice = label.beginParse();
    const text = slice.loadBuffer(slice.remainingBits / 8).toString('utf8');
    for (const suffix of suffixes) {
      if ((await this.resolve(text + suffix))?.item.equals(item)) return text + suffix;
    }
    return null;
  }

  async expiryOf(item: Address): Promise<number | null> {
    const renewed = await this.contracts.ask(item, 'get_last_fill_up_time', (answer) => answer.readNumber());
    return renewed === undefined ? null : renewed + LEASE_SECONDS;
  }
}
