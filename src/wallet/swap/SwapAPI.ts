/*
 * Asks the swap service what a trade would yield, and checks the reply against a schema before a
 * caller sees it. The base URL is a function, so the configuration is read when it is called, not
 * when the client is made.
 */
import * as v from 'valibot';
import type { NanoAmount } from '@/utils/amounts/amount';
import { config } from '../config/config';
import { type ClientOptions, createRequest } from '../indexer/client';
import { amount } from '../indexer/replies/fields';

export enum ProviderEnum1 {
  Stonfi = 'stonfi',
}

interface QuoteRequest {
  /** Jetton masters. */
  fromAsset: string;
  toAsset: string;
  fromAmount: NanoAmount;
  provider: ProviderEnum1;
  referral: string;
}

/**
 * Valibot drops keys that the schema doesn't name, and an empty trades list passes.
 */
const quote = v.object({ trades: v.array(v.object({ toAmount: amount })) });

/** The client of the swap service. Every failure is an HttpError. */
export class SwapAPI {
  readonly swap;

  constructor(options: ClientOptions) {
    const request = createRequest(options);
    this.swap = {
      calculateSwap: (query: QuoteRequest) => request({ path: '/calculate', query, reply: quote }),
    };
  }
}

export const createSwapInstance = (isTestnet = false) =>
  new SwapAPI({ baseUrl: () => config.get('web_swaps_url', isTestnet), baseHeaders: () => ({}) });
