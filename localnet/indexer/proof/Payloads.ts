import { randomBytes } from 'node:crypto';
import type { Chain } from '../../chain/types';

const TTL_SECONDS = 20 * 60;

/** Texts for wallets to sign, each good for one proof. */
export class Payloads {
  private readonly expiry = new Map<string, number>();

  constructor(private readonly chain: Chain) {}

  issue(): string {
    const now = this.chain.now();
    for (const [payload, end] of this.expiry) {
      if (end >= now) break;
      this.expiry.delete(payload);
    }
    const payload = randomBytes(32).toString('hex');
    this.expiry.set(payload, now + TTL_SECONDS);
    return payload;
  }

  /** True if the text was issued here and is used for the first time. */
  redeem(payload: string): boolean {
    const end = this.expiry.get(payload);
    this.expiry.delete(payload);
    return end !== undefined && end >= this.chain.now();
  }
}
