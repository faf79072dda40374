/*
 * Keeps one wallet's subscriptions in state that Manager is told to persist, and refreshes them
 * from the service. A load hands the loader a request and a function that merges its reply into
 * what the state holds. Wallets whose version has no plugins make no request at all.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import { Loader } from '../managers/Loader';
import { Manager } from '../managers/Manager';
import {
  WalletContractFeature,
  WalletContractFeatures,
  type WalletContractVersion,
} from '../model/contract-version';
import { keepUnchangedEntries } from '../state/keep-unchanged';
import { type SubscriptionInvoice, SubscriptionsApi } from './SubscriptionsApi';

export interface SubscriptionsState {
  isLoading: boolean;
  /** By the plugin's address. */
  subscriptions: Record<string, SubscriptionInvoice>;
}

/** The wallet's recurring payments, as the subscriptions service lists them. */
export class SubscriptionsManager extends Manager<SubscriptionsState> {
  static readonly INITIAL_STATE: SubscriptionsState = { isLoading: false, subscriptions: {} };

  readonly api: SubscriptionsApi;
  /**
   * Field initializers run after super() returns, so this.state is there to pass on. The
   * constructor sets api itself because isTestnet is not kept as a field.
   */
  private readonly loader = new Loader('SubscriptionsManager', this.state, ({ isLoading }) => ({
    isLoading,
  }));

  constructor(
    private readonly version: WalletContractVersion,
    persistPath: string,
    private readonly tonRawAddress: string,
    isTestnet: boolean,
    storage: KeyValueStorage,
  ) {
    // Only the list is stored: isLoading describes a request that ends with the app.
    super(SubscriptionsManager.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'subscriptions',
      storedFields: ['subscriptions'],
    });
    this.api = new SubscriptionsApi(isTestnet);
  }

  async load(): Promise<void> {
    // Returns before the loader is touched, so the state stays as it is.
    if (!WalletContractFeatures[this.version][WalletContractFeature.PLUGINS]) {
      return;
    }
    await this.loader.load(
      () => this.api.getSubscriptions(this.tonRawAddress),
      (fetched) => ({ subscriptions: keepUnchangedEntries(this.state.data.subscriptions, fetched) }),
    );
  }

  reload(): Promise<void> {
    return this.load();
  }

  reset() {
    this.state.set(SubscriptionsManager.INITIAL_STATE);
  }
}
