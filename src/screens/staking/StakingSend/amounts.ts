import { asPlainAmount, BigNumber, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';

/** The liquid pool's 1 TON of gas, and the fee. */
const LIQUID_DEPOSIT_RESERVE = '1.2';

interface Holdings {
  pool: PoolInfo;
  isWithdrawal: boolean;
  /** Both in TON. */
  ton: PlainAmount;
  staked: PlainAmount;
}

/** What may be entered, in TON. */
export function getAmountLimits({ pool, isWithdrawal, ton, staked }: Holdings) {
  if (isWithdrawal) return { max: staked };
  const isLiquid = pool.implementation === PoolImplementationType.LiquidTF;
  const max = isLiquid ? asPlainAmount(BigNumber.max(toBN(ton).minus(LIQUID_DEPOSIT_RESERVE), 0)) : ton;
  return { max, min: fromNano(pool.min_stake) };
}

/** A lockup wallet may spend more than its liquid balance. */
export function isAmountReady(
  amount: PlainAmount,
  { min, max }: { min?: PlainAmount; max: PlainAmount },
  isLockup: boolean,
) {
  const entered = toBN(amount);
  return entered.gt(0) && entered.gte(min ?? 0) && (isLockup || entered.lte(max));
}

export const getYearlyReward = ({ apy }: PoolInfo, staked: BigNumber) => staked.times(apy).div(100);
