import { format, getCountOfDays, ONE_YEAR_MILISEC } from '@/i18n/dates';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';

const getNow = () => getCorrectedTime() * 1000;

/** The days until a time in milliseconds, none after it. A renewal lasts 366 days, which read as a year. */
export function getDaysLeft(expiringAt: number) {
  const days = Math.max(0, getCountOfDays(getNow(), expiringAt));
  return days === 366 ? 365 : days;
}

/** Until when a domain would be the owner's if it were renewed now. */
export const getRenewedUntil = () => format(getNow() + ONE_YEAR_MILISEC, 'dd MMM yyyy');
