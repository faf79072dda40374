/*
 * Offers subscriptions paid through wallet plugins: it shows invoices, checks and forwards the
 * signed messages that install or remove a plugin, and lists what a wallet has. The list in memory
 * remembers which offer a plugin belongs to, while the chain decides whether it is still active
 * and when it last charged. Confirming an invoice adds to that list, and moving the chain's clock
 * goes through it to collect what is due.
 */
import { type Address, fromNano, toNano } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import {
  isPluginInstalled,
  readInstallation,
  readLastPayment,
  readPluginOrder,
} from '../chain/assets/subscription-plugin';
import { faucetAddress } from '../chain/faucet';
import { externalMessage } from '../chain/sign-transfer';
import { type Chain, MessageRefused } from '../chain/types';
import { addressText, bocText, parsed, read } from '../http/input';
import { originOf } from '../http/origin';
import { RequestError } from '../http/RequestError';
import { attempt } from '../indexer/ledger/bodies';
import { drawing } from './pictures/drawings';

const DAY_SECONDS = 86_400;

interface Offer {
  merchantName: string;
  productName: string;
  icon: string;
  hue: number;
  /**
   * Whole TON as text, turned into nanotons for the invoice: "0.5" becomes "500000000".
   */
  price: string;
  intervalSec: number;
}

/**
 * The position of a key makes the subscription's number: coffee is 1, news is 2. Plugins carry
 * that number and confirming compares it, so add new offers at the end and don't reorder them.
 */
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
  /**
   * Must be a key of the offers, as charging looks the interval up without a check. Confirming
   * ensures this by describing the invoice first.
   */
  offerId: string;
  wallet: Address;
  /** The plugin. */
  address: Address;
  /** The last charge that was seen, since a plugin that is removed leaves nothing behind. */
  chargedAt: number;
  /** In TON. */
  fee: string;
}

const listSchema = v.object({ address: addressText });
/**
 * The fee comes in nanotons and is kept in TON: "10000000" becomes "0.01".
 */
const confirmSchema = v.object({
  signed_tx: bocText,
  wallet_address: addressText,
  subscription_address: addressText,
  fee: parsed((text) => fromNano(text), 'must be nanotons as text'),
});
const cancelSchema = v.object({ signed_tx: bocText });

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

  of(wallet: Address) {
    return Promise.all(
      this.all.filter((entry) => entry.wallet.equals(wallet)).map((entry) => this.look(entry)),
    );
  }

  /** A subscription counts for as long as the wallet's contract lists its plugin. */
  private async look(subscription: Subscription) {
    const { wallet, address } = subscription;
    // Writes to the stored entry, so the last known charge outlives the plugin. What is returned
    // is a copy that also says whether the plugin is active.
    subscription.chargedAt = (await readLastPayment(this.chain, address)) ?? subscription.chargedAt;
    return { ...subscription, isActive: await isPluginInstalled(this.chain, wallet, address) };
  }

  private async chargeDue(): Promise<void> {
    for (const subscription of this.all) {
      const { offerId, address, isActive, chargedAt } = await this.look(subscription);
      // Coffee charged at second 1,000 is due from second 2,593,000, which is 30 days of 86,400
      // seconds later.
      if (!isActive || this.chain.now() < chargedAt + offers[offerId].intervalSec) continue;
      try {
        // One message for each move of the clock, however many periods have passed.
        await this.chain.send(externalMessage(address));
      } catch (error) {
        // The plugin counts its periods from a later start: the next move of the clock asks again.
        if (!(error instanceof MessageRefused)) throw error;
      }
    }
  }
}

/** Merchants' invoices, and the subscriptions that came of them. */
export function registerSubscriptions(app: FastifyInstance, subscriptions: Subscriptions): void {
  const { chain } = subscriptions;

  const describe = (id: string, origin: string) => {
    // Looks at own keys only, so an id such as "constructor" gives 404 and not something
    // inherited.
    const offer = Object.hasOwn(offers, id) ? offers[id] : undefined;
    if (!offer) throw new RequestError(404, `No invoice ${id}`);
    // The price, icon and hue are turned into other fields below; the names and the interval are
    // passed on as they are.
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
      status: 'new',
      isActive: false,
    };
  };

  app.get('/v1/subscriptions', async (request) => {
    const own = await subscriptions.of(read(listSchema, request.query).address);
    const origin = originOf(request);
    const entries = own.map(({ offerId, address, isActive, chargedAt, fee }) => {
      const subscriptionAddress = address.toRawString();
      const state = { status: 'created', isActive, chargedAt, fee, subscriptionAddress };
      // The state must come last, to replace the "new" and inactive of a bare invoice.
      return [subscriptionAddress, { ...describe(offerId, origin), ...state }];
    });
    return { data: Object.fromEntries(entries) };
  });

  app.get<Invoice>('/v1/subscribe/invoice/:id', (request) => ({
    data: describe(request.params.id, originOf(request)),
  }));

  app.post<Invoice>('/v1/subscribe/confirm/:id', async (request) => {
    const { id } = request.params;
    const { signed_tx, wallet_address: wallet, fee, ...body } = read(confirmSchema, request.body);
    const address = body.subscription_address;
    // The origin only serves to build links, and none of them is used here.
    const invoice = describe(id, '');
    const order = attempt(() => readPluginOrder(signed_tx));
    const plugin = order && readInstallation(order.action);
    // Everything is compared before the message reaches the chain. The wallet must match in the
    // request, the order and the plugin, and the payment sent along must equal the full price. A
    // message that couldn't be read leaves these values undefined and so fails as well.
    const isAsInvoiced =
      plugin?.address.equals(address) &&
      order?.wallet.equals(wallet) &&
      plugin.wallet.equals(wallet) &&
      plugin.beneficiary.equals(faucetAddress) &&
      String(plugin.amount) === invoice.amountNano &&
      plugin.paid === plugin.amount &&
      plugin.period === invoice.intervalSec &&
      plugin.subscriptionId === invoice.subscriptionId;
    if (!isAsInvoiced) throw new RequestError(400, "The message doesn't subscribe to this invoice");

    await chain.send(signed_tx);
    // A message that was sent may still fail to install the plugin, so the wallet's contract is
    // asked before anything is stored.
    if (!(await isPluginInstalled(chain, wallet, address))) {
      throw new RequestError(402, "The wallet couldn't install the plugin");
    }
    // The first period was paid with the installation, so the next charge is due one interval from
    // now.
    subscriptions.add({ offerId: id, wallet, address, chargedAt: chain.now(), fee });
    return { ok: true };
  });

  app.post<Invoice>('/v1/subscribe/cancel/:id', async (request) => {
    const message = read(cancelSchema, request.body).signed_tx;
    const order = attempt(() => readPluginOrder(message));
    // Any other action gives null, which matches no subscription and ends in 404.
    const plugin = order?.action.type === 'removePlugin' ? order.action.address : null;
    const own = order ? await subscriptions.of(order.wallet) : [];
    // The plugin has to belong to the wallet that signed, to the offer in the path, and still be
    // active.
    const isOurs = own.some(
      ({ offerId, address, isActive }) =>
        offerId === request.params.id && isActive && plugin?.equals(address),
    );
    if (!isOurs) throw new RequestError(404, 'This wallet has no such subscription');
    // The entry stays in the list. Once the plugin is gone from the wallet, later reads report it
    // as inactive.
    await chain.send(message);
    return { ok: true };
  });
}
