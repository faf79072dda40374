/*
 * Serves small pages that fetch a JSON answer from the network's API in the browser and print it
 * indented. They differ only in their title and in how the API path is built from the route's
 * parameters. For transactions, a map filled by the chain's subscription leads from an event id to
 * the address of its first transaction, which the API path needs.
 */
import type { FastifyInstance } from 'fastify';
import type { Chain } from '../../chain/types';
import { prefixOf } from '../../http/origin';
import { RequestError } from '../../http/RequestError';
import { page } from './layout';

type Parameters = Record<string, string>;

/** A block explorer of the plainest kind: what the indexer says of an account, an event or an item. */
export function registerExplorer(app: FastifyInstance, chain: Chain): void {
  const starters = new Map<string, string>();
  chain.subscribe(({ id, transactions: [first] }) => {
    if (first) starters.set(id, first.address.toRawString());
  });

  const show = (url: string, title: string, pathOf: (parameters: Parameters) => string) =>
    app.get<{ Params: Parameters }>(url, ({ params }, reply) => {
      // Stringifying makes the path a literal for the script. Account, token and item ids are
      // percent-encoded before, so a slash stays inside its segment.
      const path = JSON.stringify(prefixOf(chain.network) + pathOf(params));
      const script = `fetch(${path}).then((reply) => reply.json()).then((answer) => {
  document.querySelector('pre').textContent = JSON.stringify(answer, null, 2);
});`;
      return reply.type('text/html').send(page(title, '<pre></pre>', script));
    });

  show('/explorer', 'Network', () => '/v2/status');
  show('/explorer/:id', 'Account', ({ id = '' }) => `/v2/accounts/${encodeURIComponent(id)}`);
  show(
    '/explorer/:id/jetton/:jetton',
    'Token',
    ({ id = '', jetton = '' }) =>
      `/v2/accounts/${encodeURIComponent(id)}/jettons/${encodeURIComponent(jetton)}/history`,
  );
  show('/explorer/nft/:id', 'Collectible', ({ id = '' }) => `/v2/nfts/${encodeURIComponent(id)}`);
  show('/explorer/transaction/:id', 'Transaction', ({ id = '' }) => {
    const starter = starters.get(id);
    if (!starter) throw new RequestError(404, `No transaction ${id}`);
    return `/v2/accounts/${starter}/events/${id}`;
  });
}
