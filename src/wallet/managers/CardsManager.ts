import * as v from 'valibot';
import type { KeyValueStorage } from '@/platform/system/storage';
import { network } from '@/utils/requests/network';
import { Address } from '../address/Address';
import { config } from '../config/config';
import { amount, text } from '../indexer/replies/fields';
import { Loader } from './Loader';
import { Manager } from './Manager';

export enum CardKind {
  VIRTUAL = 'virtual',
}

const cardAccount = v.object({
  balance: amount,
  /** The partner may name other kinds than `CardKind`. */
  cards: v.array(v.object({ lastFourDigits: text, kind: text })),
});
export type CardAccount = v.InferOutput<typeof cardAccount>;

const accountsReply = v.object({ accounts: v.array(cardAccount) });

export interface CardsState {
  onboardBannerDismissed: boolean;
  accounts: CardAccount[];
  accountsLoading: boolean;
}

/** The wallet's accounts at the payment card partner. */
export class CardsManager extends Manager<CardsState> {
  static readonly INITIAL_STATE: CardsState = {
    onboardBannerDismissed: false,
    accounts: [],
    accountsLoading: false,
  };

  private readonly loader = new Loader('CardsManager', this.state, ({ isLoading }) => ({
    accountsLoading: isLoading,
  }));

  constructor(
    persistPath: string,
    private readonly tonRawAddress: string,
    private readonly isTestnet: boolean,
    storage: KeyValueStorage,
  ) {
    super(CardsManager.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'cards',
      storedFields: ['onboardBannerDismissed', 'accounts'],
    });
  }

  fetchAccount(): Promise<void> {
    const params = {
      walletKind: 'verdane',
      network: this.isTestnet ? 'ton-testnet' : 'ton-mainnet',
      address: Address.parse(this.tonRawAddress).toFriendly({ testOnly: this.isTestnet }),
    };
    return this.loader.load(
      () => network.post(`${config.get('holdersService')}/v2/public/accounts`, { params }),
      ({ data }) => v.parse(accountsReply, data),
    );
  }

  load(): Promise<void> {
    return this.fetchAccount();
  }

  dismissOnboardBanner() {
    this.state.set({ onboardBannerDismissed: true });
  }

  clear() {
    this.state.clear();
  }
}
