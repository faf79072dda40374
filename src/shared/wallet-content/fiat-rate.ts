import { Trend } from '@/shared/tokens/ListItemRate';
import { asPlainAmount, type PlainAmount, type PrintedAmount, toBN } from '@/utils/amounts/amount';
import type { WalletCurrency } from '@/utils/amounts/currencies';
import { formatter } from '@/utils/amounts/formatter';
import { isFiatPending, type TokenRate } from '@/wallet/price/token-rate';

/** A row's unit price, and what the holding is worth. */
export interface FiatRate {
  /** The change over 24 hours, as the rates service writes it. */
  percent?: string;
  price: { raw: PlainAmount; formatted: PrintedAmount };
  trend: Trend;
  total: { in_ton: PlainAmount; raw: PlainAmount; formatted: PrintedAmount };
  /** The price hasn't arrived in this currency, so the fiat zeros are placeholders. */
  isPending: boolean;
}

export function getTrendByDiff(diff: string): Trend {
  if (diff.startsWith('+')) return Trend.Positive;
  return diff.startsWith('0') ? Trend.Neutral : Trend.Negative;
}

export function toFiatRate(
  rate: Partial<TokenRate>,
  amount: PlainAmount,
  currency: WalletCurrency,
): FiatRate {
  const { fiat = 0, ton = 0, diff_24h = '' } = rate;
  const worth = toBN(amount).times(fiat);
  return {
    percent: ton === 0 ? undefined : diff_24h,
    price: { raw: asPlainAmount(toBN(fiat)), formatted: formatter.format(fiat, { currency }) },
    trend: getTrendByDiff(diff_24h),
    total: {
      in_ton: asPlainAmount(toBN(amount).times(ton)),
      raw: asPlainAmount(worth),
      formatted: formatter.format(worth, { currency }),
    },
    isPending: isFiatPending({ fiat, ton }),
  };
}
