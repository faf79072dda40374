/*
 * Turns the chart's numbers and times into display strings. Prices and the fiat change go through
 * `formatPrice`, whose decimals depend on the size of the price, while the time functions pick a
 * date pattern by the period. Times come in as seconds and are multiplied to milliseconds for
 * `format`.
 */
import { format } from '@/i18n/dates';
import { i18n } from '@/i18n/translator';
import { formatFiatCurrencyAmount } from '@/utils/amounts/currency';
import { THIN_SPACE, toLocaleNumber } from '@/utils/amounts/number-format';
import { ChartPeriod } from './chart-data';

const { ONE_HOUR, ONE_DAY, SEVEN_DAYS } = ChartPeriod;

/** With two decimals, a token cheaper than a cent would read as worthless. */
const getDecimals = (price: number) => (price > 0 && price < 0.01 ? 8 : 2);

export const formatPrice = (price: number, currency: string, decimals = getDecimals(price)) =>
  formatFiatCurrencyAmount(price.toFixed(decimals), currency, true);

/**
 * From 0.0001 downwards eight decimals are used, because four could not show a price such as
 * 0.00005.
 */
export const formatRate = (price: number, currency: string) =>
  formatPrice(price, currency, price > 0.0001 ? 4 : 8);

/** A change that rounds to zero reads as none. */
export function describeChange(first: number, current: number, currency: string) {
  // A first price of 0 would divide by zero, so it counts as no change. Rounding comes before the
  // sign is read: 2 to 1.99999 is -0.0005 %, which rounds to zero and takes the neutral colour.
  const change = first === 0 ? 0 : Number((((current - first) / first) * 100).toFixed(2));
  const percent = `${toLocaleNumber(Math.abs(change))}${THIN_SPACE}%`;
  // Computed from the rounded percentage, so the two figures agree: 2 at -5.5 % gives 0.11. The
  // decimals follow the first price, so a tiny difference on a price of 2 still shows two.
  const fiat = formatPrice(Math.abs((first * change) / 100), currency, getDecimals(first));

  if (change === 0) return { percent, fiat, color: 'foregroundSecondary' } as const;
  return change > 0
    ? ({ percent: `+${THIN_SPACE}${percent}`, fiat, color: 'accentPositive' } as const)
    : ({ percent: `-${THIN_SPACE}${percent}`, fiat, color: 'accentNegative' } as const);
}

export function formatTouchedTime(seconds: number, period: ChartPeriod) {
  const weekday = i18n.locale === 'ru' ? 'cccccc' : 'ccc';
  const time = [ONE_HOUR, ONE_DAY, SEVEN_DAYS].includes(period) ? 'HH:mm' : '';
  return format(seconds * 1000, `${weekday}, dd MMM ${time}`);
}

export const formatAxisTime = (seconds: number, period: ChartPeriod) =>
  format(seconds * 1000, [ONE_HOUR, ONE_DAY].includes(period) ? 'HH:mm' : 'dd MMM');
