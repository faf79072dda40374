import type { PlainAmount } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { getCorrectedTime } from '../proof/chain-clock';
import { isUnanswered, MismatchError, UnknownOutcomeError } from '../send/errors';
import type { RelayRequest, TronAPI } from './TronAPI';

const USDT_DECIMALS = 6;
const LIFETIME_SEC = 600;

interface Transfer {
  to: string;
  amount: PlainAmount;
  tokenAddress: string;
}

const loadSigning = () => import('./signing');

/** Sends USDT on Tron through the relay: the relay builds a request, the wallet signs it, the relay publishes it. */
export class TronService {
  constructor(
    private readonly address: { tron: { owner: string } },
    private readonly tronapi: TronAPI,
  ) {}

  estimate(transfer: Transfer) {
    return this.estimatePayload(transfer);
  }

  /** The request is checked here, since the user sees no more of it than its fee. */
  async estimatePayload({ to, amount, tokenAddress }: Transfer) {
    const transfer = { to, value: toNano(amount, USDT_DECIMALS), assetAddress: tokenAddress };
    const reply = await this.tronapi.wallet.estimate(this.owner, {
      lifeTime: getCorrectedTime() + LIFETIME_SEC,
      messages: [transfer],
    });
    const { isRequestFor } = await loadSigning();
    if (!isRequestFor(reply.request, transfer)) throw new MismatchError();
    return reply;
  }

  /** Takes a request of `estimate`. Rejects when the relay refuses, or with `UnknownOutcomeError` if it is silent. */
  async send(tonSecretKey: Uint8Array, request: RelayRequest): Promise<void> {
    const { owner } = this;
    const settings = await this.tronapi.settings.getSettings();
    const { signRequest } = await loadSigning();
    const signed = signRequest(request, settings, tonSecretKey);
    await this.tronapi.wallet.publish(owner, signed).catch((error) => {
      throw isUnanswered(error) ? new UnknownOutcomeError() : error;
    });
  }

  private get owner() {
    const { owner } = this.address.tron;
    if (!owner) {
      throw new Error('The wallet has no Tron address');
    }
    return owner;
  }
}
