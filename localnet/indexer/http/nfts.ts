import type { FastifyInstance } from 'fastify';
import { RequestError } from '../../http/RequestError';
import { nftDocument } from '../assets/nft-document';
import type { Indexer } from '../Indexer';
import { accountIn } from './input';

export function registerNfts(app: FastifyInstance, indexer: Indexer): void {
  const { nfts } = indexer;

  app.get('/v2/accounts/:id/nfts', async ({ params }) => {
    const items = nfts.heldBy(accountIn(params)).map((item) => nftDocument(item, indexer));
    return { nft_items: await Promise.all(items) };
  });

  app.get('/v2/nfts/:id', async ({ params }) => {
    const item = await nfts.item(accountIn(params));
    if (!item) throw new RequestError(404, 'No such item');
    return nftDocument(item, indexer);
  });
}
