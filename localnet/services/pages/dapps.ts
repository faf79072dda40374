/*
 * Serves the demo apps on shared paths, with one page and one TonConnect manifest for each; the
 * site that a request names decides which app answers. The routes are limited to the catalogue's
 * sites and one look-alike, and a site without a description ends in a 404. The buttons' names are
 * the keys by which the client script finds its actions.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { faucetAddress } from '../../chain/faucet';
import { onSites, originOf, siteOf } from '../../http/origin';
import { RequestError } from '../../http/RequestError';
import { appIds, describeApp } from '../app-api/catalogue';
import { escapeHtml, page } from './layout';

/** Looks like Tideswap and shows Tideswap's manifest, but is another site. */
const LOOK_ALIKE = 'tideswap-app';

/** The apps of the catalogue: each connects to the wallet, asks for a payment and says what came back. */
export async function registerDapps(app: FastifyInstance): Promise<void> {
  const script = await readFile(join(__dirname, 'client', 'dapp.js'), 'utf8');
  const sites = onSites(...appIds, LOOK_ALIKE);

  const find = (request: FastifyRequest) => {
    const site = siteOf(request) ?? '';
    // The look-alike borrows Tideswap's entry, so its manifest speaks for Tideswap while the page
    // stands on a site of another name.
    const found = describeApp(site === LOOK_ALIKE ? 'tideswap' : site, originOf(request));
    if (!found) throw new RequestError(404, `No app ${site}`);
    return found;
  };

  app.get('/', sites, (request, reply) => {
    const { name, description, icon } = find(request);
    const body = `<img src="${icon}" width="72" height="72" alt="">
<p>${escapeHtml(description)}</p>
<button name="connect">Connect wallet</button>
<button name="pay" class="secondary" data-receiver="${faucetAddress}">Pay 0.1 TON</button>
<button name="disconnect" class="secondary">Disconnect</button>
<output></output>`;
    return reply.type('text/html').send(page(name, body, script));
  });

  app.get('/tonconnect-manifest.json', sites, (request) => {
    const { url, name, icon } = find(request);
    return { url, name, iconUrl: icon };
  });
}
