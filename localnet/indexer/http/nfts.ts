import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../../server/input';
import { RequestError } from '../../server/request-error';
import { nftDocument } from '../assets/nft-document';
import type { Indexer } from '../indexer';
import { accountIn, manyIds, wholeNumber } from './input';

const itemsQuery = v.object({
  collection: v.optional(addressText),
  limit: v.optional(v.pipe(wholeNumber, v.minValue(1), v.maxValue(1000)), '1000'),
  offset: v.optional(wholeNumber, '0'),
});

export function registerNfts(app: FastifyInstance, indexer: Indexer): void {
  const { nfts } = indexer;

  app.get('/v2/accounts/:id/nfts', async ({ params, query }) => {
    const { collection, limit, offset } = read(itemsQuery, query);
    const items = nfts
      .heldBy(accountIn(params))
      .filter((item) => !collection || item.collection?.equals(collection))
      .slice(offset, offset + limit);
    return { nft_items: await Promise.all(items.map((item) => nftDocument(item, indexer))) };
  });

  app.get('/v2/nfts/:id', async ({ params }) => {
    const item = await nfts.item(accountIn(params));
    if (!item) throw new RequestError(404, 'No such item');
    return nftDocument(item, indexer);
  });

  app.post('/v2/nfts/_bulk', async ({ body }) => {
    const items = await Promise.all(read(manyIds, body).account_ids.map((address) => nfts.item(address)));
    const found = items.filter((item) => item !== null);
    return { nft_items: await Promise.all(found.map((item) => nftDocument(item, indexer))) };
  });
}
