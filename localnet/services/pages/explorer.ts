import type { FastifyInstance } from 'fastify';
import { page } from './layout';

const script = `const [, network = '', kind, id = ''] =
  /^(\\/testnet)?\\/explorer(?:\\/(transaction|nft))?(?:\\/(.*))?$/.exec(location.pathname) ?? [];
const path = { transaction: '/v2/events/', nft: '/v2/nfts/' }[kind] ?? '/v2/accounts/';
const output = document.querySelector('pre');
if (!id) output.textContent = 'Add an address to this page\\'s own: /explorer/EQ…';
else fetch(network + path + id.replace('/jetton/', '/jettons/'))
  .then((reply) => reply.json())
  .then((document) => { output.textContent = JSON.stringify(document, null, 2); });`;

/** A block explorer of the plainest kind: what the indexer knows of an account, an event or an item. */
export function registerExplorer(app: FastifyInstance): void {
  const explorer = page('Explorer', '<pre></pre>', script);
  for (const path of ['/explorer', '/explorer/*']) {
    app.get(path, (_request, reply) => reply.type('text/html').send(explorer));
  }
}
