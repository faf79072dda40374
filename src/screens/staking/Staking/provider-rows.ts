/*
 * Turns providers, pool entries and the TON balance into display rows in two groups, liquid and
 * other. Providers are first narrowed to those with an unstaked pool, then each is described with
 * ready-translated text. Only liquid rows get a yearly estimate, which depends on what the wallet
 * has staked elsewhere or, failing that, on its free balance.
 */
import { t } from '@/i18n/translator';
import type { StakingPoolEntry } from '@/shared/staking/pools';
import { BigNumber, type NanoAmount, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { fromNano } from '@/utils/amounts/units';
import { PoolImplementationType } from '@/wallet/indexer/words';
import type { StakingState } from '@/wallet/managers/StakingManager';
import type { StakingProvider } from '@/wallet/managers/staking-pools';

export interface ProviderRow {
  id: string;
  name: string;
  description: string;
  hasHighestApy: boolean;
  /** What a year would bring. */
  message?: string;
}

const MIN_BALANCE_FOR_ESTIMATE = 10;

/**
 * Takes provider ids as well as pool implementations, since a provider's id equals the
 * implementation of its pools.
 */
const isLiquid = (implementation: string) => implementation === PoolImplementationType.LiquidTF;

/** "10", or "10K" from a thousand on. */
function formatMinStake(minStake: NanoAmount) {
  // The limit is stored in nano units, so it is converted before the comparison with 1000. An
  // amount of 1500 TON becomes 1.5 and then "2K".
  const ton = toBN(fromNano(minStake));
  if (ton.lt(1000)) return formatter.format(ton.dp(0, BigNumber.ROUND_HALF_UP), { decimals: 0 });
  return `${ton.div(1000).dp(0, BigNumber.ROUND_HALF_UP)}K`;
}

/** Compares with the stakes that stand elsewhere, else takes the balance for staked. */
function estimateProfit({ maxApy }: StakingProvider, pools: StakingPoolEntry[], ton: PlainAmount) {
  const stakes = pools.filter(({ implementation, balance }) => balance && !isLiquid(implementation));
  // For 100 TON at 3% against a maxApy of 5, the gain is 100 × 2 / 100 = 2 TON a year. A stake
  // that already earns more than maxApy counts as negative and lowers the total.
  const gains = stakes.map(({ balance, apy }) =>
    toBN(balance)
      .times(maxApy - apy)
      .div(100),
  );
  // The leading 0 gives the sum a value when there are no stakes. A total that is negative or
  // rounds to 0 at nine decimals falls through to the balance estimate.
  const gain = BigNumber.sum(0, ...gains).dp(9);
  if (gain.gt(0)) return t('staking.estimated_profit_compare', { amount: formatter.format(gain) });

  const balance = toBN(ton);
  // A balance of exactly 10 still gets an estimate; anything less gives a row without a message.
  if (balance.lt(MIN_BALANCE_FOR_ESTIMATE)) return undefined;
  return t('staking.estimated_profit', { amount: formatter.format(balance.times(maxApy).div(100)) });
}

/** The providers with a pool that the wallet isn't in yet. */
export function getProviderRows(
  { providers, highestApyPool }: Pick<StakingState, 'providers' | 'highestApyPool'>,
  pools: StakingPoolEntry[],
  ton: PlainAmount,
) {
  // One unstaked pool is enough to keep a provider, and a provider with no pool entries drops out.
  const open = providers.filter(({ id }) =>
    pools.some(({ implementation, balance }) => implementation === id && !balance),
  );
  const describe = (provider: StakingProvider): ProviderRow => ({
    id: provider.id,
    name: provider.name,
    description: t('staking.staking_desc', {
      maxApy: provider.maxApy.toFixed(2),
      minStake: formatMinStake(provider.minStake),
    }),
    hasHighestApy: highestApyPool?.implementation === provider.id,
    message: isLiquid(provider.id) ? estimateProfit(provider, pools, ton) : undefined,
  });
  return {
    recommended: open.filter(({ id }) => isLiquid(id)).map(describe),
    others: open.filter(({ id }) => !isLiquid(id)).map(describe),
  };
}
