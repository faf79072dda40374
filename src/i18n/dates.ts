import type { FormatOptions } from 'date-fns';
import { format as formatInLocale } from 'date-fns/format';
import { findDateLocale } from './date-locales';
import { i18n } from './translator';

const DAY = 24 * 60 * 60 * 1000;

/** How long the renewal of a domain lasts: a leap year. */
export const ONE_YEAR_MILISEC = 366 * DAY;

/**
 * The date-fns locale of renewals, charts, logs and bills: English in all but these languages. Its twin in
 * `./translator` gives the language's code.
 */
export function getLocale() {
  return findDateLocale(['ru', 'id'].includes(i18n.locale) ? i18n.locale : 'en');
}

export function format(date: Date | number, pattern: string, options?: FormatOptions) {
  return formatInLocale(date, pattern, { locale: getLocale(), ...options });
}

/** Whole days between two moments, negative when the second is the earlier one. */
export const getCountOfDays = (from: Date | number, to: Date | number) =>
  Math.floor((Number(to) - Number(from)) / DAY);
