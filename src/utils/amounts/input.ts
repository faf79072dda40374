import type { FieldText, PlainAmount, TypedAmount } from './amount';
import {
  ARABIC_DECIMAL_SIGN,
  getNumberFormat,
  groupDigits,
  readNumber,
  toLocaleNumber,
} from './number-format';

const MAX_DIGITS = 16;
const MAX_FRACTION_DIGITS = 255;

/** Tidies up an amount field after each change. A plain amount gets in by `toTypedAmount`. */
export function formatInputAmount(
  text: FieldText,
  decimals: number,
  isUnbounded = false,
  dropsEmptyFraction = false,
) {
  const { decimalSeparator, groupingSeparator } = getNumberFormat();
  const [allIntegerDigits, ...fractions] = text
    .replaceAll(ARABIC_DECIMAL_SIGN, decimalSeparator)
    // Whichever decimal sign the keyboard offers starts the fraction.
    .replace(/[.,]$/, decimalSeparator)
    .replaceAll(groupingSeparator, '')
    .replace(decimalSeparator === ',' ? /[^\d,]/g : /[^\d.]/g, '')
    .replaceAll(',', '.')
    .replace(/^\.+/, '0.')
    .replace(/^0+(?=\d)/, '')
    .split('.');

  const integer = isUnbounded ? allIntegerDigits : allIntegerDigits.slice(0, MAX_DIGITS);
  const room = isUnbounded ? MAX_FRACTION_DIGITS : MAX_DIGITS - integer.length;
  const fraction = fractions.join('').slice(0, Math.min(decimals, room));
  const hasFraction = fractions.length > 0 && (fraction !== '' || !dropsEmptyFraction);

  const groups = groupDigits(integer, groupingSeparator);
  return (hasFraction ? groups + decimalSeparator + fraction : groups) as TypedAmount;
}

/** Puts an amount into an amount field. */
export const toTypedAmount = (amount: PlainAmount, decimals: number, isUnbounded = false) =>
  formatInputAmount(toLocaleNumber(amount), decimals, isUnbounded);

/** Reads an amount field; empty when the field is. */
export const parseLocaleNumber = (text: TypedAmount | '') => readNumber(text, getNumberFormat());
