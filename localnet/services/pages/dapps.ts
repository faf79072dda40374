import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { faucetAddress } from '../../chain/faucet';
import { originOf } from '../../http/origin';
import { RequestError } from '../../http/RequestError';
import { describeApp } from '../app-api/catalogue';
import { escapeHtml, page } from './layout';

type ById = { Params: { id: string } };

/** The apps of the catalogue: each connects to the wallet, asks for a payment and says what came back. */
export async function registerDapps(app: FastifyInstance): Promise<void> {
  const script = await readFile(join(__dirname, 'client', 'dapp.js'), 'utf8');

  const find = (id: string, origin: string) => {
    const found = describeApp(id, origin);
    if (!found) throw new RequestError(404, `No app ${id}`);
    return found;
  };

  app.get<ById>('/dapps/:id', (request, reply) => {
    const { name, description, icon } = find(request.params.id, originOf(request));
    const body = `<img src="${icon}" width="72" height="72" alt="">
<p>${escapeHtml(description)}</p>
<button name="connect">Connect wallet</button>
<button name="pay" class="secondary" data-receiver="${faucetAddress}">Pay 0.1 TON</button>
<button name="disconnect" class="secondary">Disconnect</button>
<output></output>`;
    return reply.type('text/html').send(page(name, body, script));
  });

  app.get<ById>('/dapps/:id/tonconnect-manifest.json', (request) => {
    const { url, name, icon } = find(request.params.id, originOf(request));
    return { url, name, iconUrl: icon };
  });
}
