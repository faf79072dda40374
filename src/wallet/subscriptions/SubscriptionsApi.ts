import * as v from 'valibot';
import { t } from '@/i18n/translator';
import { asPlainAmount } from '@/utils/amounts/amount';
import { config } from '../config/config';
import { createRequest, path } from '../indexer/client';
import { address, amount, entries, flag, maybe, text, timestamp } from '../indexer/replies/fields';

/** The version of the plugin's code: the service must derive the same address. */
const CONTRACT_VERSION = '0.0.58';

const numberOrText = v.pipe(v.union([v.string(), v.number()]), v.transform(String));

/** A number of the plugin's own. */
const uint32 = v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(2 ** 32 - 1));

/** An invoice, or the subscription that came of it. */
const subscriptionInvoice = v.object({
  id: numberOrText,
  /** The beneficiary. */
  address,
  /** The price of one interval. */
  amountNano: amount,
  intervalSec: uint32,
  /** The subscription's number inside its plugin. */
  subscriptionId: uint32,
  /** The installed plugin. */
  subscriptionAddress: maybe(address),
  /** "new" for an invoice, "created" once it is subscribed to. */
  status: text,
  isActive: flag,
  /** The last charge, in seconds since 1970. */
  chargedAt: maybe(timestamp),
  merchantName: text,
  merchantPhoto: text,
  productName: text,
  returnUrl: text,
  userReturnUrl: text,
  /** In TON. */
  fee: maybe(
    v.pipe(
      numberOrText,
      v.decimal(),
      v.transform((value) => asPlainAmount(value)),
    ),
  ),
});
export type SubscriptionInvoice = v.InferOutput<typeof subscriptionInvoice>;

const invoiceReply = v.object({ data: subscriptionInvoice });
const listReply = v.object({ data: entries(subscriptionInvoice) });

interface SignedSubscription {
  signedTx: string;
  walletAddress: string;
  subscriptionAddress: string;
  /** In nanotons. */
  fee: string;
  startAt: number;
}

/** The service that hands merchants' invoices out, and wallets' signed answers to the chain. */
export class SubscriptionsApi {
  private readonly request = createRequest({ baseUrl: () => this.host, baseHeaders: () => ({}) });

  constructor(private readonly isTestnet: boolean) {}

  /** Call it before signing. A v4 wallet's message is valid on both networks, and mainnet's service would spend real TON. */
  assertServesNetwork(): void {
    if (this.isTestnet && this.host === config.get('subscriptionsHost')) {
      throw new Error(t('subscriptions_no_testnet'));
    }
  }

  /** By the plugin's address. */
  async getSubscriptions(wallet: string): Promise<Record<string, SubscriptionInvoice>> {
    const query = { address: wallet };
    return (await this.request({ path: '/v1/subscriptions', query, reply: listReply })).data;
  }

  async getInvoice(id: string): Promise<SubscriptionInvoice> {
    const query = { contractVersion: CONTRACT_VERSION };
    return (await this.request({ path: path`/v1/subscribe/invoice/${id}`, query, reply: invoiceReply })).data;
  }

  confirm(id: string, signed: SignedSubscription): Promise<unknown> {
    return this.post(path`/v1/subscribe/confirm/${id}`, {
      signed_tx: signed.signedTx,
      wallet_address: signed.walletAddress,
      subscription_address: signed.subscriptionAddress,
      fee: signed.fee,
      startAt: signed.startAt,
    });
  }

  cancel(id: string, signedTx: string): Promise<unknown> {
    return this.post(path`/v1/subscribe/cancel/${id}`, { signed_tx: signedTx });
  }

  /** What a success says doesn't matter, but a page or an error with status 200 is none. */
  private post(route: string, body: object) {
    return this.request({ path: route, body, reply: v.string(), options: { format: 'text' } });
  }

  private get host() {
    return config.get('subscriptionsHost', this.isTestnet);
  }
}
