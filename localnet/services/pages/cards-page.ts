import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { faucetAddress } from '../../chain/faucet';
import { onSites } from '../../http/origin';
import { page } from './layout';

/** The card partner's app: it speaks to the wallet through the objects that the wallet puts into the page. */
export async function registerCardsPage(app: FastifyInstance): Promise<void> {
  const script = await readFile(join(__dirname, 'client', 'cards.js'), 'utf8');
  const body = `<p id="account" style="overflow-wrap: anywhere"></p>
<button name="top-up" class="secondary" data-receiver="${faucetAddress}">Top up with 1 TON</button>
<a class="button secondary" href="/?backPolicy=back&page=limits">Limits</a>
<button name="close" class="secondary">Back to the wallet</button>
<output></output>`;
  const cards = page('Your card', body, script);
  app.get('/', onSites('cards'), (_request, reply) => reply.type('text/html').send(cards));
}
