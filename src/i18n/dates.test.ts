/*
 * Fixes the wording of transaction dates, billing periods and day counts. The clock is stopped at
 * noon on 1 March 2024, and the language is switched through the shared i18n object that the
 * formatters read.
 */
import { format, getCountOfDays } from './dates';
import { formatSubscriptionPeriod } from './formatSubscriptionPeriod';
import { type LocaleTag, translations } from './locales';
import {
  formatTransactionDetailsTime,
  formatTransactionsGroupDate,
  formatTransactionTime,
} from './transaction-dates';
import { i18n } from './translator';

/**
 * In seconds, as billing periods are given, unlike the milliseconds of DAY in `./dates`.
 */
const HOUR = 60 * 60;
const DAY = 24 * HOUR;

// The first day of a month, so that yesterday belongs to another one.
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 2, 1, 12, 0) }));
// Both the clock and i18n outlive a test, so a language left set would change the texts of the
// next one.
afterEach(() => {
  jest.useRealTimers();
  i18n.locale = 'en';
});

// Expected texts are the section, the row and the details. Yesterday keeps its own section
// although it lies in February, and for an earlier year the row leaves the year out while the
// other two show it.
test.each([
  ['today', new Date(2024, 2, 1, 0, 0), 'Today', '00:00', '1 Mar, 00:00'],
  ['yesterday', new Date(2024, 1, 29, 23, 59), 'Yesterday', '29 Feb, 23:59', '29 Feb, 23:59'],
  ['later this month', new Date(2024, 2, 5, 14, 3), '5 March', '14:03', '5 Mar, 14:03'],
  ['an earlier month', new Date(2024, 0, 5, 14, 3), 'January', '5 Jan, 14:03', '5 Jan, 14:03'],
  ['an earlier year', new Date(2023, 11, 31, 14, 3), 'December 2023', '31 Dec, 14:03', '31 Dec, 2023, 14:03'],
])('a transaction of %s', (_case, date, section, row, details) => {
  expect([
    formatTransactionsGroupDate(date),
    formatTransactionTime(date),
    formatTransactionDetailsTime(date),
  ]).toEqual([section, row, details]);
});

// The last column goes through `format`, which keeps only Russian and Indonesian and turns the
// others to English. "fa" has no date-fns entry, so all three are English.
test.each([
  ['ru', '5 янв, 14:03', 'Январь', '5 января'],
  ['es', '5 ene, 14:03', 'Enero', '5 January'],
  ['id', '5 Jan, 14:03', 'Januari', '5 Januari'],
  ['tr', '5 Oca, 14:03', 'Ocak', '5 January'],
  ['uk', '5 січ, 14:03', 'Січень', '5 January'],
  ['uz', '5 Yan, 14:03', 'Yanvar', '5 January'],
  ['zh-Hans', '5 1月, 14:03', '一月', '5 January'],
  ['fa', '5 Jan, 14:03', 'January', '5 January'],
])('in %s', (locale, row, section, renewal) => {
  i18n.locale = locale;
  const date = new Date(2024, 0, 5, 14, 3);
  expect([formatTransactionTime(date), formatTransactionsGroupDate(date), format(date, 'd MMMM')]).toEqual([
    row,
    section,
    renewal,
  ]);
});

// The largest unit that fits names the period: 364 days are exactly 52 weeks, 60 days are two
// months of 30, and 45 days fit neither, so they stay days.
test.each([
  [365 * DAY, 'Yearly'],
  [366 * DAY, 'Yearly'],
  [364 * DAY, 'Every 52 weeks'],
  [180 * DAY, 'Half-yearly'],
  [90 * DAY, 'Quarterly'],
  [30.4375 * DAY, 'Monthly'],
  [14 * DAY, 'Every 2 weeks'],
  [7 * DAY, 'Weekly'],
  [60 * DAY, 'Every 2 months'],
  [45 * DAY, 'Every 45 days'],
  [5 * DAY, 'Every 5 days'],
  [1.5 * DAY, 'Every 36 hours'],
  [DAY, 'Daily'],
  [HOUR, 'Hourly'],
  [HOUR / 2, 'Every 30 minutes'],
  [0, 'Every 0 seconds'],
])('a bill every %d seconds comes "%s"', (seconds, name) => {
  expect(formatSubscriptionPeriod(seconds)).toBe(name);
});

test.each<[LocaleTag, string]>([
  ['ru', 'Раз в 5 дней'],
  ['es', 'Cada 5 días'],
  ['id', 'Setiap 5 hari'],
  ['tr', '5 gün arayla'],
  ['uk', 'Кожні 5 днів'],
  ['uz', 'Har 5 kunda'],
  ['zh-Hans', '每 5 天'],
])('a bill every five days in %s', async (locale, name) => {
  // The table must be in place before formatting, or the catalogue would fall back to the English
  // text.
  i18n.tables[locale] = await translations[locale]();
  i18n.locale = locale;
  expect(formatSubscriptionPeriod(5 * DAY)).toBe(name);
});

// Rounding goes down, not towards zero: 47 hours are 1.96 days and give 1, while an hour back is
// -0.04 and gives -1.
test.each([
  [47 * HOUR, 1],
  [48 * HOUR, 2],
  [-HOUR, -1],
])('%d seconds are %d days', (seconds, days) => {
  expect(getCountOfDays(new Date(), Date.now() + seconds * 1000)).toBe(days);
});
