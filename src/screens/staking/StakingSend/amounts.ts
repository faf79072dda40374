import { LIQUID_STAKE_RESERVE } from '@/shared/staking/usePoolInfo';
import { asPlainAmount, BigNumber, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';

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
  const isLiquid = pool.implementation === PoolImplementationType.LiquidTF;
  const max = isLiquid ? asPlainAmount(BigNumber.max(toBN(ton).minus(LIQUID_STAKE_RESERVE), 0)) : ton;
  const min = fromNano(pool.min_stake);
  const missing = toBN(min).minus(max);
  return { max, min, missing: missing.gt(0) ? asPlainAmount(missing) : undefined };
}

/** A lockup wallet may spend more than its liquid balance. */
export function isAmountReady(amount: PlainAmount, { min, max }: AmountLimits, isLockup: boolean) {
  const entered = toBN(amount);
  return entered.gt(0) && entered.gte(min ?? 0) && (isLockup || entered.lte(max));
}

export const getYearlyReward = ({ apy }: PoolInfo, staked: BigNumber) => staked.times(apy).div(100);
