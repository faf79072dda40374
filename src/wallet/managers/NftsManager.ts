/*
 * Keeps the NFTs that a wallet owns and, apart from them, items of any owner that were fetched
 * singly. A load replaces the owned ones, leaves out those marked hidden and picks the selected
 * diamond again from the new set. Fetched items live only in memory: `fetchByAddress` fills that
 * cache, `updateNftOwner` edits it and `getCachedByAddress` falls back on it. Both maps are keyed
 * by raw address, so methods that look an item up convert the address first.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import { Address } from '../address/Address';
import { config } from '../config/config';
import type { NftItem } from '../indexer/replies/nfts';
import type { Skyvane } from '../indexer/Skyvane';
import { keepUnchangedEntries } from '../state/keep-unchanged';
import { type CustomNftItem, makeCustomNftItem } from './CustomNftItem';
import type { JettonsManager } from './JettonsManager';
import { idleStatus, Loader, type LoadStatus } from './Loader';
import { Manager } from './Manager';

export interface NftsState extends LoadStatus {
  /** Until the first load an empty list doesn't mean that there are no NFTs. */
  isLoaded: boolean;
  /** What the wallet owns, also through a sale contract; by raw address. */
  accountNfts: Record<string, NftItem>;
  /** Items of any owner that were fetched one by one; by raw address. */
  nfts: Record<string, NftItem>;
  /** The TON Diamonds NFT that gives the app its accent. */
  selectedDiamond: NftItem | null;
}

/**
 * A class of its own lets callers tell an item that doesn't exist from a request that failed.
 */
export class NftNotFoundError extends Error {
  override name = 'NftNotFoundError';

  constructor() {
    super('No nftItem');
  }
}

const toRaw = (address: string) => Address.parse(address).toRaw();

export class NftsManager extends Manager<NftsState> {
  static readonly INITIAL_STATE: NftsState = {
    ...idleStatus,
    isLoaded: false,
    accountNfts: {},
    nfts: {},
    selectedDiamond: null,
  };

  readonly makeCustomNftItem = makeCustomNftItem;
  private readonly loader = new Loader('NftsManager', this.state, (status) => status);

  constructor(
    persistPath: string,
    private readonly tonRawAddress: string,
    private readonly skyvane: Pick<Skyvane, 'accounts' | 'nfts'>,
    storage: KeyValueStorage,
    private readonly jettons: Pick<JettonsManager, 'loadRate'>,
  ) {
    super(NftsManager.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'nfts',
      storedFields: ['accountNfts', 'selectedDiamond', 'isLoaded'],
    });
  }

  load(): Promise<void> {
    return this.loader.load(
      () =>
        this.skyvane.accounts.getAccountNftItems({ accountId: this.tonRawAddress, indirect_ownership: true }),
      ({ nft_items: items }) => {
        // Gets the items before the hidden ones are filtered out, so a hidden voucher also has its
        // rate loaded.
        this.loadVoucherRate(items);
        const shown = items.filter((item) => item.metadata.render_type !== 'hidden');
        const { accountNfts: previous, selectedDiamond } = this.state.data;
        // An NFT equal to the one before keeps its object, so readers that compare by reference
        // see no change.
        const accountNfts = keepUnchangedEntries(
          previous,
          Object.fromEntries(shown.map((item) => [item.address, item])),
        );
        // The diamond is looked up anew, so it carries fresh data, and it becomes null once the
        // wallet no longer owns it or it is hidden.
        return {
          isLoaded: true,
          accountNfts,
          selectedDiamond: (selectedDiamond && accountNfts[selectedDiamond.address]) ?? null,
        };
      },
    );
  }

  reload(): Promise<void> {
    return this.loader.reload(() => this.load());
  }

  reset() {
    // `set` merges fields; this clears everything because the initial state names each of them.
    this.state.set(NftsManager.INITIAL_STATE);
  }

  /** An NFT that the wallet doesn't own clears the choice, as null does. */
  setSelectedDiamond(address: string | null | undefined) {
    // Looks only among the owned NFTs; one that was merely fetched can't be selected.
    this.state.set(({ accountNfts }) => ({
      selectedDiamond: (address && accountNfts[toRaw(address)]) || null,
    }));
  }

  getCachedByAddress(address: string, item?: NftItem): CustomNftItem | null {
    const { accountNfts, nfts } = this.state.data;
    // A given `item` wins and the address isn't even parsed. Then an owned item comes before a
    // fetched one.
    const cached = item ?? accountNfts[toRaw(address)] ?? nfts[toRaw(address)];
    return cached ? makeCustomNftItem(cached) : null;
  }

  async fetchByAddress(address: string): Promise<CustomNftItem> {
    // Asks the service even when the item is cached, and so refreshes the cache.
    const item = await this.skyvane.nfts.getNftItemByAddress(address);
    if (!item) {
      throw new NftNotFoundError();
    }
    this.cache(item);
    return makeCustomNftItem(item);
  }

  updateNftOwner(nftAddress: string, ownerAddress: string) {
    const item = this.state.data.nfts[toRaw(nftAddress)];
    // An item that was never fetched, or has no owner, is left alone. The change is made on a
    // copy, not on the object that readers already hold.
    if (item?.owner) {
      this.cache({ ...item, owner: { ...item.owner, address: toRaw(ownerAddress) } });
    }
  }

  private cache(item: NftItem) {
    // The updater builds on the state at the time of the write, so fetches that end close together
    // don't lose each other's items.
    this.state.set(({ nfts }) => ({ nfts: { ...nfts, [item.address]: item } }));
  }

  /** Notcoin vouchers are priced by the jetton that they stand for. */
  private loadVoucherRate(items: NftItem[]) {
    const vouchers = config.get('notcoin_nft_collection');
    if (items.some(({ collection }) => collection && Address.compare(collection.address, vouchers))) {
      // Not awaited: the NFTs don't wait for the price, and `loadRate` never rejects.
      void this.jettons.loadRate(config.get('notcoin_jetton_master'));
    }
  }
}
