import { AmountFormatter } from './AmountFormatter';
import { asPlainAmount, BigNumber, type PlainAmount, type PrintedAmount, type TypedAmount } from './amount';
import { FiatCurrencySymbolsConfig } from './currencies';
import { parseLocaleNumber, toTypedAmount } from './input';
import { getNumberFormat, groupDigits, THIN_SPACE, toLocaleNumber } from './number-format';
import { formatAmount, truncateDecimal } from './shorten';

const ZERO = asPlainAmount('0');
const MINUS = AmountFormatter.sign.minus + THIN_SPACE;

const currencySymbols: typeof FiatCurrencySymbolsConfig = {
  ...FiatCurrencySymbolsConfig,
  irr: { symbol: 'IRR', side: 'end' },
};

/** Rounds half up. Unlike typed text, the result keeps every integer digit. */
function convert(
  value: TypedAmount | '',
  rate: number | undefined,
  decimals: number,
  compute: (amount: BigNumber, rate: number) => BigNumber,
) {
  if (!rate || rate < 0) return toTypedAmount(ZERO, 0);
  const amount = new BigNumber(parseLocaleNumber(value) || 0);
  const result = amount.isZero() ? amount : compute(amount, rate);
  if (!result.isFinite()) return '' as TypedAmount;
  const plain = result.isGreaterThan(0) ? result.toFixed(decimals, BigNumber.ROUND_HALF_UP) : ZERO;
  // `asPlainAmount` would drop the trailing zeros.
  return toTypedAmount(plain as PlainAmount, decimals, true);
}

/** max(0, value − fee) × rate */
export const cryptoToFiat = (
  value: TypedAmount | '',
  rate: number | undefined,
  decimals: number,
  fee = ZERO,
) => convert(value, rate, decimals, (amount, price) => amount.minus(fee).times(price));

/** value ÷ rate + fee; zero stays zero, so that an empty field never sends the fee. */
export const fiatToCrypto = (
  value: TypedAmount | '',
  rate: number | undefined,
  decimals: number,
  fee = ZERO,
) => convert(value, rate, decimals, (amount, price) => amount.div(price).plus(fee));

/** "1.23 TON". `keptDigits` counts fraction digits after the leading zeros. */
export function formatCryptoCurrency(
  amount: string,
  currency: string,
  decimals: number,
  keptDigits?: number,
  isGrouped = false,
) {
  const code = currency.toUpperCase();
  if (!amount) return ` ${code}` as PrintedAmount;
  const cut = formatAmount(asPlainAmount(amount.replace(',', '.')), decimals);
  const number = keptDigits === undefined ? cut : truncateDecimal(cut, keptDigits, true);
  const grouped = isGrouped ? number.replace(/\d+/, (digits) => groupDigits(digits, THIN_SPACE)) : number;
  return `${toLocaleNumber(grouped.replace('-', MINUS))} ${code}` as PrintedAmount;
}

/** "$12.5", "12.5₽", or "12.5 SGD" for a currency without a symbol. Prints the digits as they are given. */
export function formatFiatCurrencyAmount(
  amount: string,
  currency: string,
  hasGap = false,
  isNegative = false,
) {
  const number = toLocaleNumber(amount);
  const entry = Object.hasOwn(currencySymbols, currency) ? currencySymbols[currency] : undefined;
  const parts = entry?.side === 'start' ? [entry.symbol, number] : [number, entry?.symbol];
  const text = entry ? parts.join(hasGap ? THIN_SPACE : '') : `${number} ${currency.toUpperCase()}`;
  return (isNegative ? MINUS + text : text) as PrintedAmount;
}

/** "12.000" becomes "12"; "12.50" and "12." stay. */
export function trimZeroDecimals(text: TypedAmount) {
  const [integer, fraction = ''] = text.split(getNumberFormat().decimalSeparator);
  return /^0+$/.test(fraction) ? (integer as TypedAmount) : text;
}
