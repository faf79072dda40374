import { asNanoAmount, BigNumber, type NanoAmount, toBN } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import type { AccountStakingInfo, PoolImplementation, PoolInfo } from '../indexer/replies/staking';
import { PoolImplementationType } from '../indexer/words';

/** The wallet's positions, by pool address. */
export type StakingInfo = Partial<Record<string, AccountStakingInfo>>;

/** All pools of one implementation. */
export interface StakingProvider extends PoolImplementation {
  id: string;
  maxApy: number;
  minStake: NanoAmount;
}

/** In the order in which providers are listed. */
export const KNOWN_STAKING_IMPLEMENTATIONS: readonly string[] = [
  PoolImplementationType.Whales,
  PoolImplementationType.Tf,
  PoolImplementationType.LiquidTF,
];

const WHALES_CYCLE_SEC = 36 * 60 * 60;

const withCycleStart = (pool: PoolInfo): PoolInfo =>
  pool.implementation === PoolImplementationType.Whales
    ? { ...pool, cycle_start: pool.cycle_end > 0 ? pool.cycle_end - WHALES_CYCLE_SEC : 0 }
    : pool;

function rankByName({ name }: PoolInfo) {
  if (!name.includes('Verdane')) return 2;
  return name.includes('#1') ? 0 : 1;
}

/** The best yield first; among equals our own pools, then the earliest cycle. */
export const arrangePools = (pools: PoolInfo[]) =>
  pools
    .map(withCycleStart)
    .sort((a, b) => b.apy - a.apy || rankByName(a) - rankByName(b) || a.cycle_start - b.cycle_start);

function rankProvider({ id }: StakingProvider) {
  const index = KNOWN_STAKING_IMPLEMENTATIONS.indexOf(id);
  return index < 0 ? KNOWN_STAKING_IMPLEMENTATIONS.length : index;
}

export function getProviders(pools: PoolInfo[], implementations: Record<string, PoolImplementation>) {
  const providers = Object.entries(implementations).flatMap(([id, implementation]): StakingProvider[] => {
    const own = pools.filter((pool) => pool.implementation === id);
    if (own.length === 0) {
      return [];
    }
    const maxApy = Math.max(...own.map((pool) => pool.apy));
    const minStake = asNanoAmount(BigNumber.min(...own.map((pool) => pool.min_stake)));
    return [{ id, maxApy, minStake, ...implementation }];
  });
  return providers.sort((a, b) => rankProvider(a) - rankProvider(b));
}

/** The wallet's TON in a pool. Only a liquid pool takes a pending withdrawal out of `amount`. */
export function calculatePoolBalance(pool: PoolInfo, stakingInfo: StakingInfo): BigNumber {
  const position = stakingInfo[pool.address];
  if (!position) {
    return toBN(0);
  }
  const { amount, pending_deposit, ready_withdraw, pending_withdraw } = position;
  const isLiquid = pool.implementation === PoolImplementationType.LiquidTF;
  return toBN(
    fromNano(BigNumber.sum(amount, pending_deposit, ready_withdraw, isLiquid ? pending_withdraw : 0)),
  );
}

/** The masters of the liquid pools' jettons. */
export const getStakingJettons = ({ pools }: { pools: PoolInfo[] }) =>
  pools.flatMap((pool) => pool.liquid_jetton_master ?? []);
