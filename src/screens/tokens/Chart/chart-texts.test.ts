/*
 * Pins down the texts around the chart as whole strings: the change with its colour, the price,
 * and the times for a touched point and for the axis. The tables are written with plain spaces,
 * which `thin` swaps for the thin spaces of the real output.
 */
import { ChartPeriod } from './chart-data';
import { describeChange, formatAxisTime, formatRate, formatTouchedTime } from './chart-texts';

const thin = (text: string) => text.replaceAll(' ', '\u2009');

test.each([
  [2, 2.1, '+ 5 %', '$ 0.10', 'accentPositive'],
  [2, 1.89, '- 5.5 %', '$ 0.11', 'accentNegative'],
  [0.002, 0.0021, '+ 5 %', '$ 0.00010000', 'accentPositive'],
  [2, 2, '0 %', '$ 0.00', 'foregroundSecondary'],
  [2, 1.99999, '0 %', '$ 0.00', 'foregroundSecondary'],
  [0, 2, '0 %', '$ 0.00', 'foregroundSecondary'],
])('the change from %d to %d reads %s', (first, current, percent, fiat, color) => {
  expect(describeChange(first, current, 'usd')).toEqual({ percent: thin(percent), fiat: thin(fiat), color });
});

test.each([
  [1.23456, '$ 1.2346'],
  [0.00005, '$ 0.00005000'],
])('a price of %d reads %s', (price, text) => {
  expect(formatRate(price, 'usd')).toBe(thin(text));
});

test.each([
  [ChartPeriod.ONE_DAY, 'Mon, 04 Mar 09:05', '09:05'],
  [ChartPeriod.SEVEN_DAYS, 'Mon, 04 Mar 09:05', '04 Mar'],
  [ChartPeriod.SIX_MONTHS, 'Mon, 04 Mar ', '04 Mar'],
])('times over %s', (period, touched, axis) => {
  // Months count from zero, so 2 is March. Both functions take seconds, hence the division.
  const seconds = new Date(2024, 2, 4, 9, 5).getTime() / 1000;
  expect([formatTouchedTime(seconds, period), formatAxisTime(seconds, period)]).toEqual([touched, axis]);
});
