/*
 * Serves a shop that signs people in by a wallet proof: its page and scripts, the manifest and
 * wallet list for the SDK, and the sign-in endpoints. The server issues a payload, the wallet
 * signs it, and sign-in checks the proof and then uses the payload up. The payload store is made
 * once per registration, for the chain of the given indexer.
 */
import { readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { expo as manifest } from '../../../app.json';
import { faucetAddress } from '../../chain/faucet';
import { read } from '../../http/input';
import { originOf, prefixOf, siteOf, siteOrigin } from '../../http/origin';
import { RequestError } from '../../http/RequestError';
import type { Indexer } from '../../indexer';
import { checkProof, proofRequest } from '../../indexer/proof/check';
import { Payloads } from '../../indexer/proof/Payloads';
import { drawing } from '../pictures/drawings';
import { page } from './layout';

/**
 * Taken from the first data entry of the first Android intent filter, so reordering those in
 * app.json changes the wallet's universal link.
 */
const APP_LINK_HOST = manifest.android.intentFilters[0].data[0].host;
const NAME = 'Lantern Books';

const body = `<p>Sign in with your wallet, and pay with it.</p>
<button name="connect">Sign in</button>
<a class="button secondary" hidden>Open the wallet</a>
<button name="pay" class="secondary" data-receiver="${faucetAddress}">Buy a book for 0.1 TON</button>
<button name="disconnect" class="secondary">Sign out</button>
<output></output>`;

/** An app outside the wallet, made with the official SDK. Like any good one, it believes no address without a proof. */
export async function registerShop(app: FastifyInstance, indexer: Indexer): Promise<void> {
  // Goes two folders up from the folder of the SDK's entry file, so it depends on where the
  // package keeps that file.
  const sdkFolder = join(dirname(require.resolve('@tonconnect/sdk')), '../..');
  const scripts = {
    'sdk.js': await readFile(join(sdkFolder, 'dist/tonconnect-sdk.min.js'), 'utf8'),
    'shop.js': await readFile(join(__dirname, 'client', 'shop.js'), 'utf8'),
  };
  // The addresses are relative, so from /shop they keep the network's prefix. The SDK comes first,
  // because shop.js uses its global while loading.
  const html = page(NAME, `${body}<script src="shop/sdk.js"></script><script src="shop/shop.js"></script>`);
  const payloads = new Payloads(indexer.chain);
  const urlOf = (request: FastifyRequest) => {
    const site = siteOf(request);
    const origin = site ? siteOrigin(site, originOf(request)) : originOf(request);
    return `${origin}${prefixOf(indexer.chain.network)}/shop`;
  };

  app.get('/shop', (_request, reply) => reply.type('text/html').send(html));
  for (const [name, script] of Object.entries(scripts)) {
    app.get(`/shop/${name}`, (_request, reply) => reply.type('text/javascript').send(script));
  }
  app.get('/shop/manifest.json', (request) => ({
    url: urlOf(request),
    name: NAME,
    iconUrl: `${originOf(request)}/localnet/pictures/${drawing('tile', 'book-open', 35)}`,
  }));

  // Offers one wallet with two ways to reach it: the event-stream bridge, and the object that its
  // browser puts into the page.
  app.get('/shop/wallets.json', (request) => [
    {
      // The SDK looks the connected wallet up by the name that it gives itself.
      app_name: manifest.name,
      name: manifest.name,
      image: `${originOf(request)}/localnet/pictures/${drawing('tile', 'wallet', 200)}`,
      about_url: `${originOf(request)}/pages/faq`,
      platforms: ['ios', 'android'],
      universal_url: `https://${APP_LINK_HOST}/ton-connect`,
      bridge: [
        { type: 'sse', url: `${originOf(request)}/bridge` },
        { type: 'js', key: 'verdane' },
      ],
    },
  ]);

  app.get('/shop/payload', () => ({ payload: payloads.issue() }));
  app.post('/shop/sign-in', async (request) => {
    const { address, proof } = read(proofRequest, request.body);
    await checkProof(address, proof, indexer, request.hostname);
    // Redeeming comes after the check, so a failed proof does not use the payload up; a second
    // sign-in with the same one gets a 401.
    if (!payloads.redeem(proof.payload)) throw new RequestError(401, 'The payload is unknown or used up');
    return { address: address.toString({ bounceable: false }) };
  });
}
