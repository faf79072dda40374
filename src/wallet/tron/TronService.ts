import type { PlainAmount } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { getTimeSec } from '@/utils/getTimeSec';
import type { RelayRequest, TronAPI } from './TronAPI';

const USDT_DECIMALS = 6;
const LIFETIME_SEC = 600;

interface Transfer {
  to: string;
  amount: PlainAmount;
  tokenAddress: string;
}

/** Sends USDT on Tron through the relay: the relay builds a request, the wallet signs it, the relay publishes it. */
export class TronService {
  constructor(
    private readonly address: { tron: { owner: string } },
    private readonly tronapi: TronAPI,
  ) {}

  estimate(transfer: Transfer) {
    return this.estimatePayload(transfer);
  }

  async estimatePayload({ to, amount, tokenAddress }: Transfer) {
    return this.tronapi.wallet.estimate(this.owner, {
      lifeTime: getTimeSec() + LIFETIME_SEC,
      messages: [{ to, value: toNano(amount, USDT_DECIMALS), assetAddress: tokenAddress }],
    });
  }

  /** Rejects when the relay refuses. */
  async send(tonSecretKey: Uint8Array, request: RelayRequest): Promise<void> {
    const { owner } = this;
    const settings = await this.tronapi.settings.getSettings();
    // One import: what two late chunks share, Metro moves into the start-up script.
    const { signRequest } = await import('./signing');
    await this.tronapi.wallet.publish(owner, signRequest(request, settings, tonSecretKey));
  }

  private get owner() {
    const { owner } = this.address.tron;
    if (!owner) {
      throw new Error('The wallet has no Tron address');
    }
    return owner;
  }
}
