import type { AmountFormatter } from '@/utils/amounts/AmountFormatter';
import type { PrintedAmount } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { THIN_SPACE } from '@/utils/amounts/number-format';
import { useAreAmountsHidden } from './AlwaysShowAmounts';

/** What stands in for a hidden amount. */
export const STARS = ['*', '*', '*'].join(THIN_SPACE) as PrintedAmount;

type HideableFormatter = Pick<AmountFormatter, 'format' | 'formatNano'>;

const hidden: HideableFormatter = { format: () => STARS, formatNano: () => STARS };
const shown: HideableFormatter = {
  format: (value, options) => formatter.format(value, options),
  formatNano: (value, options) => formatter.formatNano(value, options),
};

/** The app's formatter, or stars. The result changes only with the privacy switch. */
export const useHideableFormatter = () => (useAreAmountsHidden() ? hidden : shown);
