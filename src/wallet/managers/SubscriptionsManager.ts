import * as v from 'valibot';
import type { KeyValueStorage } from '@/platform/system/storage';
import { config } from '../config/config';
import { address, amount, entries, maybe, text } from '../indexer/replies/fields';
import {
  WalletContractFeature,
  WalletContractFeatures,
  type WalletContractVersion,
} from '../model/contract-version';
import { network } from '../network';
import { keepUnchangedEntries } from '../state/keep-unchanged';
import { Loader } from './Loader';
import { Manager } from './Manager';

const numberOrText = v.pipe(v.union([v.string(), v.number()]), v.transform(String));

/** An invoice, or the subscription that came of it. */
export const subscriptionInvoice = v.object({
  id: numberOrText,
  /** The beneficiary. */
  address,
  /** The price of one interval. */
  amountNano: amount,
  intervalSec: v.number(),
  /** The subscription's number inside its plugin. */
  subscriptionId: v.number(),
  /** The installed plugin. */
  subscriptionAddress: maybe(address),
  /** "new" for an invoice, "created" once it is subscribed to. */
  status: text,
  isActive: v.fallback(v.boolean(), false),
  /** The last charge, in seconds since 1970. */
  chargedAt: maybe(v.number()),
  merchantName: text,
  merchantPhoto: text,
  productName: text,
  returnUrl: text,
  userReturnUrl: text,
  /** In TON. */
  fee: maybe(numberOrText),
});
export type SubscriptionInvoice = v.InferOutput<typeof subscriptionInvoice>;

const subscriptionsReply = v.object({ data: entries(subscriptionInvoice) });

export interface SubscriptionsState {
  isLoading: boolean;
  /** By the plugin's address. */
  subscriptions: Record<string, SubscriptionInvoice>;
}

/** The wallet's recurring payments, as the subscriptions service lists them. */
export class SubscriptionsManager extends Manager<SubscriptionsState> {
  static readonly INITIAL_STATE: SubscriptionsState = { isLoading: false, subscriptions: {} };

  private readonly loader = new Loader('SubscriptionsManager', this.state, ({ isLoading }) => ({
    isLoading,
  }));

  constructor(
    private readonly version: WalletContractVersion,
    persistPath: string,
    private readonly tonRawAddress: string,
    storage: KeyValueStorage,
  ) {
    super(SubscriptionsManager.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'subscriptions',
      storedFields: ['subscriptions'],
    });
  }

  async load(): Promise<void> {
    if (!WalletContractFeatures[this.version][WalletContractFeature.PLUGINS]) {
      return;
    }
    await this.loader.load(
      () => this.fetchSubscriptions(),
      (fetched) => ({ subscriptions: keepUnchangedEntries(this.state.data.subscriptions, fetched) }),
    );
  }

  reload(): Promise<void> {
    return this.load();
  }

  reset() {
    this.state.set(SubscriptionsManager.INITIAL_STATE);
  }

  private async fetchSubscriptions() {
    const reply = await network.get(`${config.get('subscriptionsHost')}/v1/subscriptions`, {
      params: { address: this.tonRawAddress },
    });
    return v.parse(subscriptionsReply, reply.data).data;
  }
}
