import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import type { Indexer } from '../Indexer';
import { listingOf } from '../market/listings';
import { quote } from '../market/prices';
import { accountIn, list } from './input';

const balancesQuery = v.object({ currencies: v.optional(list) });
const payloadPath = v.object({ jetton: addressText, id: addressText });

export function registerJettons(app: FastifyInstance, { chain, jettons, refer }: Indexer): void {
  app.get('/v2/accounts/:id/jettons', async ({ params, query }) => {
    const { currencies } = read(balancesQuery, query);
    const balances = jettons.heldBy(accountIn(params)).map(async ({ address, master, balance }) => {
      const jetton = await jettons.preview(master);
      return {
        balance: balance.toString(),
        wallet_address: await refer(address),
        jetton,
        extensions: [],
        ...(currencies && { price: quote(listingOf(jetton), currencies, chain.now()) }),
      };
    });
    return { balances: await Promise.all(balances) };
  });

  app.get('/v2/jettons/:id', async ({ params }) => {
    const jetton = await jettons.jetton(accountIn(params));
    if (!jetton) throw new RequestError(404, 'No such token');
    const { preview, mintable, totalSupply, metadata } = jetton;
    const { verification, decimals, ...texts } = preview;
    return {
      mintable,
      total_supply: totalSupply.toString(),
      metadata: { ...metadata, ...texts, decimals: String(decimals) },
      verification,
    };
  });

  // Tokens here have their wallets on the chain, so a transfer needs nothing that proves a balance.
  app.get('/v2/jettons/:jetton/transfer/:id/payload', async ({ params }) => {
    const { jetton } = read(payloadPath, params);
    if (!(await jettons.jetton(jetton))) throw new RequestError(404, 'No such token');
    return {};
  });
}
