/*
 * Signs a wallet's owner in: one route hands out a payload, the other takes a proof containing it
 * and answers with a token for the address.
 */
import type { FastifyInstance } from 'fastify';
import { read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import { issue } from '../../http/tokens';
import type { Indexer } from '../Indexer';
import { checkProof, proofRequest } from '../proof/check';
import { Payloads } from '../proof/Payloads';

export function registerProof(app: FastifyInstance, indexer: Indexer): void {
  // Both routes share this store, so a payload must be redeemed where it was issued.
  const payloads = new Payloads(indexer.chain);

  app.get('/v2/tonconnect/payload', () => ({ payload: payloads.issue() }));

  app.post('/v2/wallet/auth/proof', async ({ body }) => {
    const { address, proof } = read(proofRequest, body);
    await checkProof(address, proof, indexer);
    // Redeeming comes last, so a proof that checkProof rejects doesn't use up its payload.
    if (!payloads.redeem(proof.payload)) throw new RequestError(401, 'The payload is unknown or used up');
    return { token: issue(address, indexer.chain.network) };
  });
}
