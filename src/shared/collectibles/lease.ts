import { format, getCountOfDays, ONE_YEAR_MILISEC } from '@/i18n/dates';

/** The days until a time in milliseconds, none after it. A renewal lasts 366 days, which read as a year. */
export function getDaysLeft(expiringAt: number) {
  const days = Math.max(0, getCountOfDays(Date.now(), expiringAt));
  return days === 366 ? 365 : days;
}

/** Until when a domain would be the owner's if it were renewed now. */
export const getRenewedUntil = () => format(Date.now() + ONE_YEAR_MILISEC, 'dd MMM yyyy');
