import type { FormatOptions } from 'date-fns';
import { differenceInCalendarMonths } from 'date-fns/differenceInCalendarMonths';
import { differenceInCalendarYears } from 'date-fns/differenceInCalendarYears';
import { format } from 'date-fns/format';
import { isToday } from 'date-fns/isToday';
import { isYesterday } from 'date-fns/isYesterday';
import { capitalizeFirstLetter } from '@/utils/texts/text';
import { findDateLocale } from './date-locales';
import { i18n, t } from './translator';

export function formatDate(date: Date | number, pattern: string, options?: FormatOptions) {
  return format(date, pattern, { locale: findDateLocale(i18n.locale), ...options });
}

// A date of the future counts as one of this month and year.
const isThisMonth = (date: Date | number) => differenceInCalendarMonths(Date.now(), date) < 1;
const isThisYear = (date: Date | number) => differenceInCalendarYears(Date.now(), date) < 1;

/** "5 Mar": some languages write a point after the short month. */
const formatDay = (date: Date | number) => formatDate(date, 'd MMM').replace('.', '');

/** For a row of the history, whose section tells the month. */
export function formatTransactionTime(date: Date | number) {
  const time = formatDate(date, 'HH:mm');
  return isThisMonth(date) ? time : `${formatDay(date)}, ${time}`;
}

export function formatTransactionDetailsTime(date: Date | number) {
  const year = isThisYear(date) ? '' : formatDate(date, ' yyyy,');
  return `${formatDay(date)},${year} ${formatDate(date, 'HH:mm')}`;
}

/** The header of a section of the history: a day of this month, or an earlier month. */
export function formatTransactionsGroupDate(date: Date | number) {
  if (isToday(date)) {
    return t('today');
  }
  if (isYesterday(date)) {
    return t('yesterday');
  }
  if (isThisMonth(date)) {
    return formatDate(date, 'd MMMM');
  }
  return capitalizeFirstLetter(formatDate(date, isThisYear(date) ? 'LLLL' : 'LLLL yyyy'));
}
