/*
 * Puts the market behind HTTP: the tokens on offer, a quote, an order to sign, and a page that
 * lets somebody swap by hand. Queries are turned into addresses and whole numbers before they
 * reach the market, which does all the reckoning.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../../http/input';
import type { RechargeMethods } from '../battery/methods';
import { page } from '../pages/layout';
import type { Market } from './Market';

/**
 * "TON" becomes null, which is how the market writes Toncoin; anything else must be an address.
 */
const asset = v.union([
  v.pipe(
    v.literal('TON'),
    v.transform(() => null),
  ),
  addressText,
]);
/**
 * Kept as text until it is a BigInt, so large amounts lose no digits. The pattern shuts out signs,
 * fractions and the empty string.
 */
const amount = v.pipe(
  v.string(),
  v.regex(/^\d{1,30}$/, 'must be an amount in smallest units'),
  v.transform((digits) => BigInt(digits)),
);

const quoteSchema = v.object({ fromAsset: asset, toAsset: asset, fromAmount: amount });
const orderSchema = v.object({ ...quoteSchema.entries, wallet: addressText });

/** Quotes and orders for the app and for the swap page, and the page itself. */
export async function registerSwaps(
  app: FastifyInstance,
  market: Market,
  tokens: RechargeMethods,
): Promise<void> {
  app.get('/swaps/tokens', async () => ({ tokens: await tokens.list() }));

  app.get('/swaps/calculate', async (request) => {
    const { fromAsset, toAsset, fromAmount } = read(quoteSchema, request.query);
    // JSON can't hold a BigInt, so both amounts go out as text.
    const toAmount = String(await market.quote(fromAsset, toAsset, fromAmount));
    return { provider: 'stonfi', trades: [{ fromAmount: String(fromAmount), toAmount }] };
  });

  app.get('/swaps/order', (request) => {
    const { wallet, fromAsset, toAsset, fromAmount } = read(orderSchema, request.query);
    // More than a read: when a token is wanted, each order mints the payout to the router.
    return market.order(wallet, fromAsset, toAsset, fromAmount);
  });

  // Read once at registration, so a missing script stops the start and a changed one needs a
  // restart.
  const script = await readFile(join(__dirname, '../pages/client/swap.js'), 'utf8');
  const swapPage = page(
    'Swap',
    `<label><span>You give</span> <input id="amount" inputmode="decimal" value="1"><select id="from"></select></label>
<label><span>You get</span> <output id="quote"></output><select id="to"></select></label>
<button id="swap">Swap</button>
<button id="close" class="secondary">Close</button>
<output id="problem"></output>`,
    script,
  );
  app.get('/swap', (_request, reply) => reply.type('text/html').send(swapPage));
}
