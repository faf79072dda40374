/*
 * Serves the items of an account and single items by address. Both routes find items in the same
 * registry and turn them into answers with nftDocument, so an item looks alike in a list and
 * alone.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import { nftDocument } from '../assets/nft-document';
import type { Indexer } from '../Indexer';
import { accountIn } from './input';

const itemsQuery = v.object({ indirect_ownership: v.optional(v.string()) });

export function registerNfts(app: FastifyInstance, indexer: Indexer): void {
  const { nfts } = indexer;

  app.get('/v2/accounts/:id/nfts', async ({ params, query }) => {
    // Only the exact text "true" switches this on; "1", "TRUE" or a missing value count as no.
    const indirectly = read(itemsQuery, query).indirect_ownership === 'true';
    const items = nfts.heldBy(accountIn(params), indirectly).map((item) => nftDocument(item, indexer));
    return { nft_items: await Promise.all(items) };
  });

  app.get('/v2/nfts/:id', async ({ params }) => {
    const item = await nfts.item(accountIn(params));
    if (!item) throw new RequestError(404, 'No such item');
    return nftDocument(item, indexer);
  });
}
