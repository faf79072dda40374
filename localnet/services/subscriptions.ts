import { type Address, Cell, toNano } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { faucetAddress } from '../chain/faucet';
import { externalMessage } from '../chain/sign-transfer';
import { type Chain, MessageRefused } from '../chain/types';
import { addressText, bocText, read } from '../http/input';
import { originOf } from '../http/origin';
import { RequestError } from '../http/RequestError';
import { readRequest } from './battery/request';
import { drawing } from './pictures/drawings';

const DAY_SECONDS = 86_400;

interface Offer {
  merchantName: string;
  productName: string;
  icon: string;
  hue: number;
  price: string;
  intervalSec: number;
}

export const offers: Readonly<Record<string, Offer>> = {
  coffee: {
    merchantName: 'Corner Café',
    productName: 'A coffee every morning',
    icon: 'coffee',
    hue: 30,
    price: '5',
    intervalSec: 30 * DAY_SECONDS,
  },
  news: {
    merchantName: 'The Daily Block',
    productName: 'Weekend edition',
    icon: 'newspaper',
    hue: 210,
    price: '0.5',
    intervalSec: 7 * DAY_SECONDS,
  },
};

interface Subscription {
  offerId: string;
  wallet: Address;
  /** The plugin. */
  address: Address;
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

/** What wallets have subscribed to. Whenever the clock is moved, the plugins that are due are told to charge. */
export class Subscriptions {
  private readonly all: Subscription[] = [];

  constructor(readonly chain: Chain) {
    chain.onAdvance(() => this.chargeDue());
  }

  add(subscription: Subscription): void {
    this.all.push(subscription);
  }

  of(wallet: Address): Subscription[] {
    return this.all.filter((subscription) => subscription.wallet.equals(wallet));
  }

  private async chargeDue(): Promise<void> {
    for (const subscription of this.all) {
      const { offerId, address, isActive, chargedAt } = subscription;
      if (!isActive || this.chain.now() < chargedAt + offers[offerId].intervalSec) continue;
      try {
        await this.chain.send(externalMessage(address));
        subscription.chargedAt = this.chain.now();
      } catch (error) {
        // The plugin is gone, or counts its periods from a later start: the next move of the clock asks again.
        if (!(error instanceof MessageRefused)) throw error;
      }
    }
  }
}

/** Merchants' invoices, and the subscriptions that came of them. */
export function registerSubscriptions(app: FastifyInstance, subscriptions: Subscriptions): void {
  const { chain } = subscriptions;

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
      ...(subscription && {
        subscriptionAddress: subscription.address.toRawString(),
        chargedAt: subscription.chargedAt,
      }),
    };
  };

  app.get('/v1/subscriptions', (request) => {
    const own = subscriptions.of(read(listSchema, request.query).address);
    const origin = originOf(request);
    return {
      data: Object.fromEntries(
        own.map((entry) => [entry.address.toRawString(), describe(entry.offerId, origin, entry)]),
      ),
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
    subscriptions.add({
      offerId: id,
      wallet: wallet_address,
      address: subscription_address,
      isActive: true,
      chargedAt: startAt,
    });
    return { ok: true };
  });

  app.post<Invoice>('/v1/subscribe/cancel/:id', async (request) => {
    const message = read(cancelSchema, request.body).signed_tx;
    const subscription = subscriptions
      .of(readRequest(message).wallet)
      .find((entry) => entry.offerId === request.params.id && entry.isActive);
    if (!subscription) throw new RequestError(404, 'This wallet has no such subscription');
    await chain.send(Cell.fromBase64(message));
    subscription.isActive = false;
    return { ok: true };
  });
}
