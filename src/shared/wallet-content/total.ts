import { BigNumber, toBN } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import type { WalletContent } from './WalletContentReceiver';

const WHOLE_FROM = 1000;

/** What all rows are worth: `raw` in the chosen currency, or `in_ton`. */
export const sumWorth = ({ cellItems }: WalletContent, unit: 'raw' | 'in_ton') =>
  BigNumber.sum(0, ...cellItems.map(({ fiatRate }) => fiatRate?.total[unit] ?? 0));

/** False while a balance is unknown, or the price of something that the wallet holds. */
export const isTotalKnown = ({ cellItems, isLoaded }: WalletContent) =>
  isLoaded && !cellItems.some(({ fiatRate }) => fiatRate?.isPending && toBN(fiatRate.total.in_ton).gt(0));

/** The total as the wallet tab shows it; nothing while it is unknown. */
export function formatTotal(content: WalletContent) {
  if (!isTotalKnown(content)) return undefined;
  const total = sumWorth(content, 'raw');
  return formatter.format(total, {
    currency: content.currency,
    decimals: total.gte(WHOLE_FROM) ? 0 : 2,
    forceRespectDecimalPlaces: true,
  });
}
