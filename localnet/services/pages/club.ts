import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, bocText, read } from '../../http/input';
import type { Indexer } from '../../indexer';
import { checkProof } from '../../indexer/proof/check';
import { escapeHtml, page } from './layout';

/** As the wallet adds it to the address that a collectible's button opens. */
const proofQuery = v.object({
  wallet: addressText,
  nftAddress: v.string(),
  timestamp: v.pipe(v.string(), v.digits(), v.transform(Number)),
  domain: v.string(),
  signature: v.pipe(v.string(), v.hexadecimal()),
  stateInit: bocText,
});

/** Lets in whoever proves, to this very host, which wallet comes and for which item. */
export function registerClub(app: FastifyInstance, indexer: Indexer): void {
  app.get('/club', async ({ query, hostname }, reply) => {
    const { wallet, nftAddress, ...claim } = read(proofQuery, query);
    const signature = Buffer.from(claim.signature, 'hex').toString('base64');
    const proof = {
      timestamp: claim.timestamp,
      domain: { value: claim.domain },
      payload: nftAddress,
      state_init: claim.stateInit,
      signature,
    };
    await checkProof(wallet, proof, indexer, hostname);
    const body = `<p>Welcome to the reading club.</p><output>${escapeHtml(wallet.toRawString())}</output>`;
    return reply.type('text/html').send(page('Reading Club', body));
  });
}
