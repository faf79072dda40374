import {
  asPlainAmount,
  BigNumber,
  type PlainAmount,
  type PlainValue,
  type PrintedAmount,
  toBN,
} from './amount';
import { getNumberFormat, groupDigits, THIN_SPACE } from './number-format';

const grouped = { decimalSeparator: '.', groupSeparator: THIN_SPACE, groupSize: 3 };

/** Cuts an amount to `decimals` fraction digits; grouped, its integer digits stand in threes. */
export function formatAmount(amount: PlainValue, decimals: number): PlainAmount;
export function formatAmount(amount: PlainValue, decimals: number, isGrouped: boolean): PrintedAmount;
export function formatAmount(amount: PlainValue, decimals: number, isGrouped = false) {
  const shortened = toBN(amount).dp(decimals, BigNumber.ROUND_DOWN);
  return isGrouped ? shortened.toFormat(grouped) : asPlainAmount(shortened);
}

/** Keeps `digits` fraction digits after the fraction's leading zeros, so that small amounts stay readable. */
export function truncateDecimal(
  amount: PlainAmount | null | undefined,
  digits: number,
  forcesPoint = false,
  isGrouped = false,
) {
  if (!amount) {
    return '?';
  }
  const [integer, fraction] = amount.split('.');
  const start = isGrouped ? groupDigits(integer, THIN_SPACE) : integer;
  if (!fraction) {
    return start;
  }
  const zeros = fraction.search(/[^0]|$/);
  const point = forcesPoint ? '.' : getNumberFormat().decimalSeparator;
  return start + point + fraction.slice(0, zeros + digits);
}
