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
    const [{ hashRequest }, { signHash }, { walletImplementation, chainId }] = await Promise.all([
      import('./request-hash'),
      import('./keys'),
      this.tronapi.settings.getSettings(),
    ]);
    const hash = hashRequest(request, walletImplementation, chainId);
    await this.tronapi.wallet.publish(owner, { request, hash, signature: signHash(hash, tonSecretKey) });
  }

  private get owner() {
    const { owner } = this.address.tron;
    if (!owner) {
      throw new Error('The wallet has no Tron address');
    }
    return owner;
  }
}
