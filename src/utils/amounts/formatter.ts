import { AmountFormatter } from './AmountFormatter';
import { getNumberFormat } from './number-format';

/** How the app writes amounts: the smaller one is, the more of its digits show. */
export const formatter = new AmountFormatter({
  getLocaleFormat: getNumberFormat,
  getDefaultDecimals(value) {
    if (value.isZero()) return 0;
    if (value.isLessThan(0)) return 2;
    if (value.isLessThan(0.0001)) return 8;
    return value.isLessThan(0.01) ? 4 : 2;
  },
});

/** Rewards grow by small steps, which two digits would hide. */
export const stakingFormatter = new AmountFormatter({
  getLocaleFormat: getNumberFormat,
  getDefaultDecimals: (value) => (value.isZero() ? 0 : value.isLessThan(100) ? 4 : 2),
});
