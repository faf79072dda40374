/*
 * Keeps the staking pools on offer and the wallet's positions in them as one state. A load
 * requests both side by side, fetches metadata and rates for the liquid pools' jettons, then works
 * out the balance from pools and positions and writes the result in a single update. Overlapping
 * calls share one running load: a later call can add the request for positions or insist on
 * storing, but it starts no second load. Pools and positions may fail independently, and the
 * balance is then computed from whatever the state already holds.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import { asPlainAmount, BigNumber, type PlainAmount } from '@/utils/amounts/amount';
import { Address } from '../address/Address';
import type { AccountStakingInfo, PoolInfo } from '../indexer/replies/staking';
import type { Skyvane } from '../indexer/Skyvane';
import { keepIfEqual, keepUnchangedEntries, keepUnchangedItems } from '../state/keep-unchanged';
import type { JettonMetadata } from './JettonBalanceModel';
import type { JettonsManager } from './JettonsManager';
import { Manager } from './Manager';
import {
  arrangePools,
  calculatePoolBalance,
  getProviders,
  getStakingJettons,
  KNOWN_STAKING_IMPLEMENTATIONS,
  type StakingInfo,
  type StakingProvider,
} from './staking-pools';

export enum StakingApiStatus {
  BackgroundFetching = 'BackgroundFetching',
  Refreshing = 'Refreshing',
  Idle = 'Idle',
}

export interface StakingState {
  /**
   * Left out of the stored fields, so a restart begins with Idle even if the app stopped in the
   * middle of a load.
   */
  status: StakingApiStatus;
  /**
   * Keyed by the pool address exactly as the positions reply spells it.
   */
  stakingInfo: StakingInfo;
  /** The liquid pools' jettons, by master address. */
  stakingJettons: Partial<Record<string, JettonMetadata>>;
  /** In milliseconds since 1970. */
  stakingJettonsUpdatedAt: number;
  /** In display order. */
  pools: PoolInfo[];
  providers: StakingProvider[];
  /**
   * The first entry of pools, or null when that list is empty.
   */
  highestApyPool: PoolInfo | null;
  /** The sum of all positions, in TON. */
  stakingBalance: PlainAmount;
}

type PoolsReply = Awaited<ReturnType<Skyvane['staking']['getStakingPools']>>;
type PositionsReply = Awaited<ReturnType<Skyvane['staking']['getAccountNominatorsPools']>>;

const JETTON_METADATA_TTL_MS = 60 * 60 * 1000;

/** The staking pools on offer, and the wallet's positions in them. */
export class StakingManager extends Manager<StakingState> {
  static readonly KNOWN_STAKING_IMPLEMENTATIONS = KNOWN_STAKING_IMPLEMENTATIONS;
  static readonly calculatePoolBalance = calculatePoolBalance;
  static readonly INITIAL_STATE: StakingState = {
    status: StakingApiStatus.Idle,
    stakingInfo: {},
    stakingJettons: {},
    stakingJettonsUpdatedAt: 0,
    pools: [],
    providers: [],
    highestApyPool: null,
    stakingBalance: asPlainAmount('0'),
  };

  /**
   * Set while a load is running and cleared when it settles; its presence is what makes a later
   * call join.
   */
  private running?: Promise<boolean>;
  /** Of the running load, once one of those who wait for it wants them. */
  private positions?: Promise<PositionsReply | null>;
  /** Whether one of those who wait for the load wants it stored in any case. */
  private mustStore = false;

  constructor(
    persistPath: string,
    private readonly tonRawAddress: string,
    private readonly jettons: Pick<JettonsManager, 'loadRate'>,
    private readonly skyvane: Pick<Skyvane, 'staking' | 'jettons'>,
    storage: KeyValueStorage,
  ) {
    super(StakingManager.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'staking',
      storedFields: [
        'stakingInfo',
        'stakingJettons',
        'stakingJettonsUpdatedAt',
        'pools',
        'providers',
        'highestApyPool',
        'stakingBalance',
      ],
    });
  }

  /**
   * Never rejects; resolves with whether the pools on offer have arrived. A call during a load joins it. Without
   * `updateAlways` nothing is stored while the positions are unchanged; `skipPositions` is for an account that isn't
   * deployed.
   */
  load(inBackground = false, updateAlways = true, skipPositions = false): Promise<boolean> {
    // Must be read before running is assigned below, or a first call would look like a joining
    // one.
    const isJoining = this.running !== undefined;
    // Joining can raise this flag but not lower it. A value left from a finished load is ignored,
    // because isJoining is then false.
    this.mustStore = updateAlways || (isJoining && this.mustStore);
    if (!skipPositions) {
      // Assigned before fetchAndStore starts, which reads the field only after the offer has been
      // handled. That gap lets a joining call add positions to a load that began without them.
      this.positions ??= this.skyvane.staking.getAccountNominatorsPools(this.tonRawAddress).catch(() => null);
    }
    this.running ??= this.fetchAndStore()
      .catch(() => false)
      .then((hasPools) => {
        // Both fields are cleared before the status turns Idle, so a listener that reacts to Idle
        // by calling load starts a new one.
        this.running = undefined;
        this.positions = undefined;
        this.state.set({ status: StakingApiStatus.Idle });
        return hasPools;
      });
    // A foreground call shows Refreshing even when it joins a background load. A background call
    // that joins leaves the status alone, so it can't downgrade a visible refresh.
    if (!inBackground) {
      this.state.set({ status: StakingApiStatus.Refreshing });
    } else if (!isJoining) {
      this.state.set({ status: StakingApiStatus.BackgroundFetching });
    }
    return this.running;
  }

  async reload(): Promise<void> {
    await this.load();
  }

  /** The wallet's stake in a pool as it is now, if there is one. Rejects without an answer. */
  async fetchPosition(poolAddress: string): Promise<AccountStakingInfo | undefined> {
    // Asks the service directly: it neither joins a running load nor changes the state.
    const { pools } = await this.skyvane.staking.getAccountNominatorsPools(this.tonRawAddress);
    return pools.find(({ pool }) => Address.compare(pool, poolAddress));
  }

  reset() {
    // Clears what belongs to the wallet. Pools, providers and jettons stay, since they describe
    // the offer.
    const { stakingInfo, stakingBalance, status } = StakingManager.INITIAL_STATE;
    this.state.set({ stakingInfo, stakingBalance, status });
  }

  /** Pools and positions fail apart: what did arrive is stored. */
  private async fetchAndStore(): Promise<boolean> {
    const offer = await this.skyvane.staking
      .getStakingPools({ available_for: this.tonRawAddress, include_unverified: false })
      .catch(() => null);
    // An empty update means the offer failed; the positions below can still fill it.
    const update: Partial<StakingState> = offer ? await this.readOffer(offer) : {};
    const positions = await this.positions;
    if (positions) {
      const byPool = Object.fromEntries(positions.pools.map((position) => [position.pool, position]));
      const stakingInfo = keepUnchangedEntries<StakingInfo[string]>(this.state.data.stakingInfo, byPool);
      // Without a new offer the balance is worked out over the pools already held.
      const pools = update.pools ?? this.state.data.pools;
      const balances = pools.map((pool) => calculatePoolBalance(pool, stakingInfo));
      update.stakingInfo = stakingInfo;
      // The leading 0 gives the sum an argument when there are no pools, so the balance becomes 0.
      update.stakingBalance = asPlainAmount(BigNumber.sum(0, ...balances));
    }
    // Compared by identity, so this relies on keepUnchangedEntries returning the stored object
    // when nothing differs. If no positions arrived, update.stakingInfo is undefined, which
    // differs from the stored object, so a new offer is still written.
    if (this.mustStore || update.stakingInfo !== this.state.data.stakingInfo) {
      this.state.set(update);
    }
    return offer !== null;
  }

  private async readOffer(offer: PoolsReply) {
    // The jettons enter the state before the pools that need them are returned.
    await this.loadLiquidJettons(getStakingJettons(offer));
    const previous = this.state.data;
    const pools = keepUnchangedItems(previous.pools, arrangePools(offer.pools), (pool) => pool.address);
    return {
      pools,
      providers: keepIfEqual(previous.providers, getProviders(pools, offer.implementations)),
      highestApyPool: pools[0] ?? null,
    };
  }

  private async loadLiquidJettons(masters: string[]) {
    const { stakingJettons, stakingJettonsUpdatedAt } = this.state.data;
    const isStale = stakingJettonsUpdatedAt + JETTON_METADATA_TTL_MS <= Date.now();
    // Duplicate masters are requested once. While the stamp is fresh, just the masters without
    // metadata are due.
    const due = [...new Set(masters)].filter((master) => isStale || !stakingJettons[master]);
    await Promise.all(due.map((master) => this.loadLiquidJetton(master)));
    this.state.set({ stakingJettonsUpdatedAt: Date.now() });
  }

  private async loadLiquidJetton(master: string) {
    // Waits for the rate as well but drops its result; only the metadata is used here.
    const [{ metadata }] = await Promise.all([
      this.skyvane.jettons.getJettonInfo(master),
      this.jettons.loadRate(master),
    ]);
    const jetton = { ...metadata, address: master, decimals: Number(metadata.decimals) };
    // The function form matters: several of these run at once, and each must add to the latest
    // map. Spreading a copy taken before the request would lose jettons stored in the meantime.
    this.state.set(({ stakingJettons }) => ({ stakingJettons: { ...stakingJettons, [master]: jetton } }));
  }
}
