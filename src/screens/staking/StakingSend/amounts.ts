import { getStakeReserve } from '@/shared/staking/usePoolInfo';
import { asPlainAmount, BigNumber, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';

interface Holdings {
  pool: PoolInfo;
  isWithdrawal: boolean;
  /** Both in TON. */
  ton: PlainAmount;
  staked: PlainAmount;
}

interface AmountLimits {
  max: PlainAmount;
  min?: PlainAmount;
  /** How much more the balance would have to hold for the least stake. */
  missing?: PlainAmount;
}

/** What may be entered, in TON. */
export function getAmountLimits({ pool, isWithdrawal, ton, staked }: Holdings): AmountLimits {
  if (isWithdrawal) return { max: staked };
  const free = toBN(ton).minus(getStakeReserve(pool));
  const min = fromNano(pool.min_stake);
  const missing = toBN(min).minus(free);
  return {
    max: asPlainAmount(BigNumber.max(free, 0)),
    min,
    missing: missing.gt(0) ? asPlainAmount(missing) : undefined,
  };
}

/** A lockup wallet may spend more than its liquid balance. */
export function isAmountReady(amount: PlainAmount, { min, max }: AmountLimits, isLockup: boolean) {
  const entered = toBN(amount);
  return entered.gt(0) && entered.gte(min ?? 0) && (isLockup || entered.lte(max));
}

export const getYearlyReward = ({ apy }: PoolInfo, staked: BigNumber) => staked.times(apy).div(100);
