import { formatDistanceStrict } from 'date-fns/formatDistanceStrict';
import { findDateLocale } from './date-locales';
import { i18n, t } from './translator';

const HOUR = 60 * 60;
const DAY = 24 * HOUR;

const units = [
  { unit: 'day', length: DAY },
  { unit: 'hour', length: HOUR },
  { unit: 'minute', length: 60 },
  { unit: 'second', length: 1 },
] as const;

/** Months and years only where they are exact: a merchant who bills every 45 days must not pass for "2 months". */
function findUnit(seconds: number) {
  if (seconds % (30 * DAY) === 0 || seconds % (365 * DAY) === 0) return undefined;
  return units.find(({ length }) => seconds % length === 0 || seconds > 24 * length)?.unit;
}

/** Names the time between two bills, such as "Monthly" or "Every 5 days". */
export function formatSubscriptionPeriod(seconds: number) {
  const days = seconds / DAY;

  if (days === 360 || (days >= 365 && days <= 366)) {
    return t('subscription_period_year');
  }
  if (days === 180) {
    return t('subscription_period_half_year');
  }
  if (days === 90) {
    return t('subscription_period_quarter');
  }
  if (days === 30 || days === 30.4375) {
    return t('subscription_period_month');
  }
  if (days === 7) {
    return t('subscription_period_week');
  }
  if (days !== 0 && days % 7 === 0) {
    return t('subscription_period_weeks', { count: days / 7 });
  }
  if (days === 1) {
    return t('subscription_period_day');
  }
  if (seconds === HOUR) {
    return t('subscription_period_hour');
  }
  const locale = findDateLocale(i18n.locale);
  const period = formatDistanceStrict(seconds * 1000, 0, { locale, unit: findUnit(seconds) });
  return t('subscription_period_custom', { period });
}
