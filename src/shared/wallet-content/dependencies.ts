/*
 * Narrows the wallet's engine states to the slices that the asset list needs, and adds the lookups
 * and filters that work on them. A dependency takes its slice at construction, but follows the
 * engine only between `subscribeToDataProvider` and `destroy`. On an engine change it selects
 * again, and tells its own subscribers only if the slice differs. The receiver then drops the rows
 * of the providers that named this dependency, and they read the new `state` when they build
 * again.
 */
import { shallowEqual } from 'react-redux';
import { createListeners } from '@/platform/system/listeners';
import { findVouchers } from '@/shared/collectibles/vouchers';
import type { PlainAmount } from '@/utils/amounts/amount';
import type { WalletCurrency } from '@/utils/amounts/currencies';
import type { Inscription } from '@/wallet/indexer/replies/jettons';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import type { AccountStakingInfo, PoolInfo } from '@/wallet/indexer/replies/staking';
import type { BalancesState } from '@/wallet/managers/BalancesManager';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import type { JettonsState } from '@/wallet/managers/JettonsManager';
import type { StakingState } from '@/wallet/managers/StakingManager';
import { getStakingJettons } from '@/wallet/managers/staking-pools';
import type { TokenVerdicts } from '@/wallet/managers/TokenApprovalManager';
import { isInscriptionEnabled, isJettonListed } from '@/wallet/managers/token-visibility';
import type { TonPriceState } from '@/wallet/price/TonPriceManager';
import type { State } from '@/wallet/state/State';
import type { Wallet } from '@/wallet/Wallet';
import { toFiatRate } from './fiat-rate';

/** Watches a slice of one engine state, and emits when that slice is no longer shallow-equal. */
export class DependencyPrototype<Data extends object, Selection> {
  state: Selection;
  private readonly subscribers = createListeners<void>();
  private unsubscribe?: () => void;
  /**
   * Must stay below `subscribers`, because fields are initialised in the order they are written.
   */
  readonly subscribe = this.subscribers.subscribe;

  constructor(
    private readonly dataProvider: Pick<State<Data>, 'getSnapshot' | 'subscribe'>,
    private readonly selector: (data: Data) => Selection,
  ) {
    // Only reads the snapshot and subscribes to nothing, so a set that is built and then dropped
    // needs no cleaning up.
    this.state = selector(dataProvider.getSnapshot());
  }

  /** Also catches up with what has changed since the construction. */
  subscribeToDataProvider() {
    // Drops an earlier subscription first, so that a repeated call doesn't leave two.
    this.destroy();
    this.unsubscribe = this.dataProvider.subscribe(() => this.onStateChanged());
    // Comes after subscribing, so no change can slip in between. Those who want to hear of this
    // catch-up must have subscribed to the dependency beforehand, as the receiver does.
    this.onStateChanged();
  }

  /**
   * Ends only the engine subscription. The last `state` stays readable and the dependency's own
   * subscribers stay, so it can be started again.
   */
  destroy() {
    this.unsubscribe?.();
  }

  private onStateChanged() {
    const next = this.selector(this.dataProvider.getSnapshot());
    // Compares one level deep: field by field for an object, item by item for an array. A selector
    // may therefore return a new array of the same items without causing an emit, but an object
    // changed in place goes unnoticed.
    if (shallowEqual(this.state, next)) return;
    // Set before notifying, so that a listener reads the new slice.
    this.state = next;
    this.subscribers.notify();
  }
}

/** A dependency that selects some fields of its state. */
class FieldsDependency<Data extends object> extends DependencyPrototype<Data, Data> {
  /**
   * `fields` must name every key of `Data`. The cast hides a forgotten one, which would read as
   * undefined and never cause an emit.
   */
  constructor(dataProvider: Pick<State<Data>, 'getSnapshot' | 'subscribe'>, fields: (keyof Data)[]) {
    // `Object.fromEntries` forgets the keys' type.
    super(dataProvider, (data) => Object.fromEntries(fields.map((field) => [field, data[field]])) as Data);
  }
}

export class TonPriceDependency extends FieldsDependency<Pick<TonPriceState, 'ton' | 'currency'>> {
  constructor(wallet: Wallet) {
    super(wallet.tonPrice.state, ['ton', 'currency']);
  }

  /**
   * A TON is worth one TON, so `ton: 1` comes after the spread to win over it. With a fiat price
   * of 2, an amount of 5 gives a raw total of 10 and an `in_ton` of 5.
   */
  getFiatRate(amount: PlainAmount) {
    return toFiatRate({ ...this.state.ton, ton: 1 }, amount, this.state.currency);
  }

  getRawTotal(amount: PlainAmount) {
    return this.getFiatRate(amount).total.raw;
  }
}

/** Only lockup wallets have the last two. */
export enum TonBalanceType {
  /**
   * The values also serve as the keys of the Toncoin rows, so they must stay distinct.
   */
  Liquid = 'Liquid',
  Locked = 'Locked',
  Restricted = 'Restricted',
}

export interface TonBalance {
  type: TonBalanceType;
  balance: PlainAmount;
}

export class TonBalancesDependency extends FieldsDependency<
  Pick<BalancesState, 'ton' | 'tonLocked' | 'tonRestricted' | 'isLoaded'>
> {
  constructor(private readonly wallet: Wallet) {
    super(wallet.balances.state, ['ton', 'tonLocked', 'tonRestricted', 'isLoaded']);
  }

  get balances(): TonBalance[] {
    const { ton, tonLocked, tonRestricted } = this.state;
    const liquid = { type: TonBalanceType.Liquid, balance: ton };
    // `isLockup` is read from the wallet on each access and isn't part of the watched slice, so a
    // change of it alone emits nothing.
    if (!this.wallet.isLockup) return [liquid];
    return [
      liquid,
      { type: TonBalanceType.Locked, balance: tonLocked },
      { type: TonBalanceType.Restricted, balance: tonRestricted },
    ];
  }
}

/**
 * Kept apart from `StakingDependency`, though both watch the same engine state: token rows depend
 * on this one, and so aren't built again when only a staked amount changes.
 */
export class StakingJettonsDependency extends DependencyPrototype<StakingState, string[]> {
  constructor(wallet: Wallet) {
    super(wallet.staking.state, getStakingJettons);
  }

  /** A liquid pool's jetton shows in that pool's row, and as a token once the pool is no longer listed. */
  readonly filterTokensBalancesFn = ({ jettonAddress }: JettonBalanceModel) =>
    !this.state.includes(jettonAddress);
}

export class TokenApprovalDependency extends FieldsDependency<{ tokens: TokenVerdicts }> {
  constructor(wallet: Wallet) {
    super(wallet.tokenApproval.state, ['tokens']);
  }

  /**
   * Arrow fields keep `this` when handed bare to `filter`, and read the verdicts at the time of
   * the call.
   */
  readonly filterTokensBalancesFn = (jetton: JettonBalanceModel) => isJettonListed(jetton, this.state.tokens);
  readonly filterInscriptionsFn = (item: Inscription) => isInscriptionEnabled(item, this.state.tokens);
}

export class JettonBalancesDependency extends FieldsDependency<
  Pick<JettonsState, 'jettonBalances' | 'jettonRates' | 'isLoaded'>
> {
  constructor(wallet: Wallet) {
    super(wallet.jettons.state, ['jettonBalances', 'jettonRates', 'isLoaded']);
  }

  /**
   * Pools without a liquid jetton pass null or undefined here and get nothing. Addresses are
   * compared as plain strings, so both must be in the same form.
   */
  findJetton(master: string | null | undefined) {
    return master ? this.state.jettonBalances.find((jetton) => jetton.jettonAddress === master) : undefined;
  }

  /** `master` is in raw form. Nothing for a jetton without a price. */
  getJettonRate(master: string, balance: PlainAmount, currency: WalletCurrency) {
    // Without a rate the row gets no `fiatRate`, and sorts below the priced rows of its priority.
    const rate = this.state.jettonRates[master];
    return rate ? toFiatRate(rate, balance, currency) : undefined;
  }
}

export interface Stake {
  pool: PoolInfo;
  info?: AccountStakingInfo;
}

export class StakingDependency extends FieldsDependency<Pick<StakingState, 'pools' | 'stakingInfo'>> {
  constructor(wallet: Wallet) {
    super(wallet.staking.state, ['pools', 'stakingInfo']);
  }

  /** Every pool, with the wallet's position if it has one. */
  get stakes(): Stake[] {
    // Pairs are made anew on each read. `info` is undefined for a pool that has no entry under its
    // address.
    return this.state.pools.map((pool) => ({ pool, info: this.state.stakingInfo[pool.address] }));
  }
}

export class InscriptionsDependency extends DependencyPrototype<{ items: Inscription[] }, Inscription[]> {
  constructor(wallet: Wallet) {
    super(wallet.tonInscriptions.state, ({ items }) => items);
  }
}

export class NotCoinVouchersDependency extends DependencyPrototype<
  { accountNfts: Record<string, NftItem> },
  NftItem[]
> {
  constructor(wallet: Wallet) {
    // Other NFTs may come and go without an emit, as long as the vouchers found are the same
    // objects in the same order.
    super(wallet.nfts.state, ({ accountNfts }) => findVouchers(accountNfts));
  }
}

/**
 * The keys are the role names that providers list in `dependsOn`, and the receiver starts and
 * stops every entry, so a dependency added here needs no further wiring.
 */
export const createDependencies = (wallet: Wallet) => ({
  tonPrice: new TonPriceDependency(wallet),
  tonBalances: new TonBalancesDependency(wallet),
  stakingJettons: new StakingJettonsDependency(wallet),
  tokenApproval: new TokenApprovalDependency(wallet),
  jettonBalances: new JettonBalancesDependency(wallet),
  staking: new StakingDependency(wallet),
  inscriptions: new InscriptionsDependency(wallet),
  vouchers: new NotCoinVouchersDependency(wallet),
});

export type Dependencies = ReturnType<typeof createDependencies>;
