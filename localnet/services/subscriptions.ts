import { Cell, toNano } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { faucetAddress } from '../chain/faucet';
import type { Chain } from '../chain/types';
import { addressText, bocText, read } from '../http/input';
import { originOf } from '../http/origin';
import { RequestError } from '../http/RequestError';
import { readRequest } from './battery/request';
import { drawing } from './pictures/drawings';

const day = 86_400;

interface Offer {
  merchantName: string;
  productName: string;
  icon: string;
  hue: number;
  price: string;
  intervalSec: number;
}

const offers: Readonly<Record<string, Offer>> = {
  coffee: {
    merchantName: 'Corner Café',
    productName: 'A coffee every morning',
    icon: 'coffee',
    hue: 30,
    price: '5',
    intervalSec: 30 * day,
  },
  news: {
    merchantName: 'The Daily Block',
    productName: 'Weekend edition',
    icon: 'newspaper',
    hue: 210,
    price: '0.5',
    intervalSec: 7 * day,
  },
};

interface Subscription {
  offerId: string;
  wallet: string;
  address: string;
  isActive: boolean;
  chargedAt: number;
}

const listSchema = v.object({ address: addressText });
const confirmSchema = v.object({
  signed_tx: bocText,
  wallet_address: addressText,
  subscription_address: addressText,
  fee: v.string(),
  startAt: v.number(),
});
const cancelSchema = v.object({ signed_tx: v.string() });

type Invoice = { Params: { id: string } };

/** Merchants' invoices, and the subscriptions that came of them. */
export function registerSubscriptions(app: FastifyInstance, chain: Chain): void {
  const subscriptions: Subscription[] = [];

  const describe = (id: string, origin: string, subscription?: Subscription) => {
    const offer = Object.hasOwn(offers, id) ? offers[id] : undefined;
    if (!offer) throw new RequestError(404, `No invoice ${id}`);
    const { icon, hue, price, ...texts } = offer;
    return {
      ...texts,
      id,
      subscriptionId: Object.keys(offers).indexOf(id) + 1,
      address: faucetAddress.toRawString(),
      amountNano: String(toNano(price)),
      merchantPhoto: `${origin}/localnet/pictures/${drawing('tile', icon, hue)}`,
      returnUrl: `${origin}/pages/${id}`,
      userReturnUrl: `${origin}/pages/${id}`,
      status: subscription ? 'created' : 'new',
      isActive: subscription?.isActive ?? false,
      ...(subscription && { subscriptionAddress: subscription.address, chargedAt: subscription.chargedAt }),
    };
  };

  app.get('/v1/subscriptions', (request) => {
    const wallet = read(listSchema, request.query).address.toRawString();
    const own = subscriptions.filter((subscription) => subscription.wallet === wallet);
    const origin = originOf(request);
    return {
      data: Object.fromEntries(own.map((entry) => [entry.address, describe(entry.offerId, origin, entry)])),
    };
  });

  app.get<Invoice>('/v1/subscribe/invoice/:id', (request) => ({
    data: describe(request.params.id, originOf(request)),
  }));

  app.post<Invoice>('/v1/subscribe/confirm/:id', async (request) => {
    const { id } = request.params;
    const { signed_tx, wallet_address, subscription_address, startAt } = read(confirmSchema, request.body);
    describe(id, '');
    await chain.send(signed_tx);
    subscriptions.push({
      offerId: id,
      wallet: wallet_address.toRawString(),
      address: subscription_address.toRawString(),
      isActive: true,
      chargedAt: startAt,
    });
    return { ok: true };
  });

  app.post<Invoice>('/v1/subscribe/cancel/:id', async (request) => {
    const message = read(cancelSchema, request.body).signed_tx;
    const wallet = readRequest(message).wallet.toRawString();
    const subscription = subscriptions.find(
      (entry) => entry.offerId === request.params.id && entry.wallet === wallet && entry.isActive,
    );
    if (!subscription) throw new RequestError(404, 'This wallet has no such subscription');
    await chain.send(Cell.fromBase64(message));
    subscription.isActive = false;
    return { ok: true };
  });
}
