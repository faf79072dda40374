/*
 * Answers three HTTP calls of a token relay: the settings, an estimate that turns token transfers
 * into a request to sign, and a publish that checks the signed request. Nothing is kept between
 * the calls. The client sends the whole request back, and its hash is worked out anew with the
 * same wallet implementation and chain ID that the settings hand out.
 */
import { randomInt } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { read } from '../http/input';
import { RequestError } from '../http/RequestError';
import { accountIdOf, hashTronRequest, isSignedBy, isTronAddress } from './tron-signature';

const tronAddress = v.pipe(v.string(), v.check(isTronAddress, 'is no Tron address'));
const amount = v.pipe(v.string(), v.regex(/^\d+$/, 'must be an amount in smallest units'));
/**
 * Digits come in pairs, so it holds whole bytes, and a bare 0x passes. The lengths demanded
 * further down count the prefix: 66 characters are 32 bytes, 132 are 65.
 */
const hex = v.pipe(v.string(), v.regex(/^0x([0-9a-f]{2})*$/i, 'must be hexadecimal'));

const WALLET_IMPLEMENTATION = 'TJmmqjb1DK9TTZbQXzRQ2AuA94z4gKAPFh';
const CHAIN_ID = 3_448_148_188;
const FEE_RECEIVER = 'TQooBX9o8iSSprLWW96YShBogx7Uwisuim';
const RELAY_FEE = 1_500_000;

const estimateSchema = v.object({
  lifeTime: v.pipe(v.number(), v.integer()),
  messages: v.pipe(
    v.array(v.object({ to: tronAddress, value: amount, assetAddress: tronAddress })),
    v.minLength(1),
  ),
});

const publishSchema = v.object({
  request: v.object({
    feeReceiver: tronAddress,
    feeToken: tronAddress,
    fee: amount,
    deadline: v.number(),
    nonce: v.number(),
    messages: v.array(v.object({ to: tronAddress, value: amount, data: hex })),
  }),
  hash: v.pipe(hex, v.length(66)),
  signature: v.pipe(hex, v.length(132)),
});

/** The relay for tokens on Tron. No Tron chain runs here: what its owner has signed is checked, and leads nowhere. */
export function registerTron(app: FastifyInstance): void {
  app.get('/api/v2/settings', () => ({ walletImplementation: WALLET_IMPLEMENTATION, chainId: CHAIN_ID }));

  // Each message goes to the token's contract with a value of 0; the recipient and the amount move
  // into its call data. The fee is paid in the token of the first message, which the schema's
  // minimum length guarantees.
  app.post('/api/v2/wallet/:owner/estimate', (request) => {
    const { lifeTime, messages } = read(estimateSchema, request.body);
    return {
      request: {
        feeReceiver: FEE_RECEIVER,
        feeToken: messages[0]?.assetAddress,
        fee: String(RELAY_FEE),
        deadline: lifeTime,
        nonce: randomInt(2 ** 32),
        messages: messages.map(({ to, value, assetAddress }) => ({
          to: assetAddress,
          value: '0',
          data: transferCall(to, BigInt(value)),
        })),
      },
    };
  });

  app.post<{ Params: { owner: string } }>('/api/v2/wallet/:owner/publish', ({ params, body }) => {
    const { request, hash, signature } = read(publishSchema, body);
    // The schema takes digits of either case, hence the lowering. This check ties the hash to the
    // request, so the signature over the hash then covers the request, too.
    if (hash.toLowerCase() !== hashTronRequest(request, WALLET_IMPLEMENTATION, CHAIN_ID)) {
      throw new RequestError(400, 'The hash is not that of the request');
    }
    if (!isSignedBy(params.owner, hash, signature)) throw new RequestError(403, 'Not signed by the owner');
    return { hash };
  });
}

/** The call transfer(address,uint256) of a token contract. */
function transferCall(to: string, value: bigint): string {
  // Both arguments fill 32 bytes, or 64 digits: an amount of 1000000 becomes f4240 behind 59
  // zeros.
  return `0xa9059cbb${accountIdOf(to).padStart(64, '0')}${value.toString(16).padStart(64, '0')}`;
}
