/*
 * Quotes tokens in the currencies asked for, now or as a chart over time. Both routes turn the
 * client's text into a listing through find, and both work in price time, which can differ from
 * the chain's clock.
 */
import { Address } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import type { Indexer } from '../Indexer';
import { attempt } from '../ledger/bodies';
import { listingOf } from '../market/listings';
import { chart, type Listing, type Quote, quote, toncoin } from '../market/prices';
import { list, wholeNumber } from './input';

const DAY_SECONDS = 86_400;

const ratesQuery = v.object({ tokens: list, currencies: list });
const chartQuery = v.object({
  token: v.string(),
  currency: v.optional(v.string(), 'USD'),
  start_date: v.optional(wholeNumber),
  end_date: v.optional(wholeNumber),
});

export function registerRates(app: FastifyInstance, { chain, contracts, jettons }: Indexer): void {
  /** Null for a token that nobody trades. */
  const find = async (token: string): Promise<Listing | null> => {
    if (token.toUpperCase() === toncoin.token) return toncoin;
    const master = attempt(() => Address.parse(token));
    if (!master) throw new RequestError(400, `${token} is neither "TON" nor the address of a token`);
    return listingOf(await jettons.preview(master), contracts);
  };

  app.get('/v2/rates', async ({ query }) => {
    const { tokens, currencies } = read(ratesQuery, query);
    const rates: Record<string, Quote> = {};
    for (const token of tokens) {
      // The key is the token as the client wrote it, so the answer can be matched with the request
      // in whatever form the address came.
      rates[token] = quote(await find(token), currencies, chain.priceTime());
    }
    return { rates };
  });

  app.get('/v2/rates/chart', async ({ query }) => {
    // The end is read before the start, whose default depends on it: with only end_date=200000 the
    // start is 113600.
    const {
      token,
      currency,
      end_date: end = chain.now(),
      start_date: start = end - DAY_SECONDS,
    } = read(chartQuery, query);
    const listing = await find(token);
    // Prices are looked up on their own clock and shown on the chain's. If the chain is at 1000
    // and prices at 940, the lag is 60: a range of 400 to 1000 is read as 340 to 940, and each
    // point is moved 60 forward again.
    const lag = chain.now() - chain.priceTime();
    const points = listing ? chart(listing, currency, start - lag, end - lag) : [];
    return { points: points.map(([time, price]) => [time + lag, price]) };
  });
}
