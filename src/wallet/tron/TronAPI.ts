/*
 * Describes the relay's endpoints as typed calls over one shared requester, handing it a path, a
 * schema for the reply and, where needed, a body. The request that an estimate returns goes back
 * whole in publish, beside its hash and signature. The host is passed as a function, so the config
 * can still change after an instance is made.
 */
import * as v from 'valibot';
import type { NanoAmount } from '@/utils/amounts/amount';
import { config } from '../config/config';
import { createRequest, path, type Requester } from '../indexer/client';

const tronAddress = v.pipe(v.string(), v.regex(/^T[1-9A-HJ-NP-Za-km-z]{33}$/));
/**
 * A number must be a safe integer, since a larger one would lose digits as a double; larger values
 * have to come as decimal strings. BigInt takes both.
 */
const uint = v.union([v.pipe(v.number(), v.safeInteger(), v.minValue(0)), v.pipe(v.string(), v.digits())]);
const bytes = v.pipe(v.string(), v.regex(/^0x([\da-f]{2})*$/i));

/** Loose, because the relay gets it back unchanged. */
const relayRequest = v.looseObject({
  feeReceiver: tronAddress,
  feeToken: tronAddress,
  /** In the fee token's smallest units. */
  fee: uint,
  deadline: uint,
  nonce: uint,
  messages: v.array(v.looseObject({ to: tronAddress, value: uint, data: bytes })),
});
export type RelayRequest = v.InferOutput<typeof relayRequest>;

export interface TokenTransfer {
  to: string;
  value: NanoAmount;
  assetAddress: string;
}

interface Transfers {
  /** In seconds since 1970. */
  lifeTime: number;
  messages: TokenTransfer[];
}

/** The client of the Tron relay. Every failure is an HttpError. */
export class TronAPI {
  private readonly request: Requester;

  constructor({ baseUrl }: { baseUrl: () => string }) {
    this.request = createRequest({ baseUrl, baseHeaders: () => ({}) });
  }

  readonly settings = {
    getSettings: () =>
      this.request({
        path: '/api/v2/settings',
        reply: v.object({ walletImplementation: tronAddress, chainId: uint }),
      }),
  };

  readonly wallet = {
    estimate: (owner: string, body: Transfers) =>
      this.request({
        path: path`/api/v2/wallet/${owner}/estimate`,
        body,
        reply: v.object({ request: relayRequest }),
      }),

    publish: (owner: string, body: { request: RelayRequest; hash: string; signature: string }) =>
      this.request({
        path: path`/api/v2/wallet/${owner}/publish`,
        body,
        reply: v.string(),
        options: { format: 'text' },
      }),
  };
}

export const createTronApiInstance = (isTestnet = false) =>
  new TronAPI({ baseUrl: () => config.get(isTestnet ? 'tronapiTestnetHost' : 'tronapiHost') });
