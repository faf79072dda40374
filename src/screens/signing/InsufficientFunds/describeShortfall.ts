import { t } from '@/i18n/translator';
import type { NanoAmount } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { fromNano } from '@/utils/amounts/units';
import type { ShortfallDetails } from '@/wallet/send/funds';

const TEXTS = 'txActions.signRaw.insufficientFunds';

/** How much is needed, and how much there is. */
export function describeShortfall(params: ShortfallDetails): string {
  const { currency = 'TON', decimals = 9, stakingFee, fee, isStakingDeposit } = params;
  // Every digit: cut to two, a large amount and the balance just below it would look the same.
  const print = (nano: NanoAmount) =>
    formatter.format(fromNano(nano, decimals), { decimals, forceRespectDecimalPlaces: true });
  const amount = print(params.totalAmount);
  const yourBalance = t(`${TEXTS}.yourBalance`, { balance: print(params.balance), currency });

  if (isStakingDeposit) {
    return t(`${TEXTS}.stakingDeposit`, { amount, currency }) + yourBalance;
  }
  if (stakingFee && fee) {
    return t(`${TEXTS}.stakingFee`, { count: stakingFee, fee });
  }
  const withFees = params.currency === undefined ? t(`${TEXTS}.withFees`) : '';
  return t(`${TEXTS}.toBePaid`, { amount, currency }) + withFees + yourBalance;
}
