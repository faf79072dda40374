/*
 * Serves plain pages from a fixed table of titles and texts, together with a page of sample links
 * and a redirect. The name in the path picks the entry, and an unknown one ends in a 404. Fastify
 * prefers a static path to a parameter, so the links page and the redirect win over the named
 * route although they are registered after it.
 */
import type { FastifyInstance } from 'fastify';
import { faucetAddress } from '../../chain/faucet';
import { originOf, siteOrigin } from '../../http/origin';
import { RequestError } from '../../http/RequestError';
import { escapeHtml, page } from './layout';

const texts: Readonly<Record<string, [title: string, text: string]>> = {
  faq: ['Help centre', 'How do I get TON? On the local network they come from POST /localnet/fund.'],
  'faq-ru': ['Центр помощи', 'Откуда взять TON? В локальной сети их присылает POST /localnet/fund.'],
  support: ['Support', 'Nobody is here, but the page opens.'],
  signer: ['Sealwick', 'The app that keeps your keys on a phone of its own.'],
  pro: ['Verdane Pro', 'The edition for people who manage many wallets.'],
  'notcoin-bot': ['Notcoin', 'Tap, tap, tap.'],
  staking: ['About staking', 'A pool locks your TON for a cycle and pays rewards when it ends.'],
  'other-ways': ['Other ways to buy', 'Ask a friend: a transfer takes a few seconds.'],
  terms: ['Terms', 'The local network promises nothing and charges nothing.'],
  privacy: ['Privacy', 'The local network forgets everything when it stops.'],
  coffee: ['Corner Café', 'See you tomorrow morning.'],
  usernames: ['Usernames', 'Bids, sales and settings of Telegram usernames.'],
  news: ['News', 'Nothing new on the local network.'],
};

/** Links of every kind that a page may hold. */
const links = `<a class="button" href="ton://transfer/${faucetAddress}?amount=1000000000&text=Coffee">Pay 1 TON</a>
<a class="button secondary" href="mailto:hello@localhost">Write to us</a>
<a class="button secondary" href="/pages/moved">Tideswap, by its old address</a>
<a class="button secondary" href="/pages/nowhere">A page that is gone</a>`;

/** Every outside page that the app links to. */
export function registerTextPages(app: FastifyInstance): void {
  app.get<{ Params: { name: string } }>('/pages/:name', (request, reply) => {
    const { name } = request.params;
    // Without the own-key check, /pages/constructor would find an inherited function instead of
    // ending in the 404.
    const found = Object.hasOwn(texts, name) ? texts[name] : undefined;
    if (!found) throw new RequestError(404, `No page ${name}`);
    const [title, text] = found;
    return reply.type('text/html').send(page(title, `<p>${escapeHtml(text)}</p>`));
  });
  // The last of these links, /pages/nowhere, has no entry in the table and so shows the 404.
  app.get('/pages/links', (_request, reply) => reply.type('text/html').send(page('Links', links)));
  // Only the scheme changes: an https origin becomes http, and one that is http already stays as
  // it is.
  app.get('/pages/moved', (request, reply) =>
    reply.redirect(siteOrigin('tideswap', originOf(request)).replace('https', 'http')),
  );
}
