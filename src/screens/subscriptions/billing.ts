import { format } from '@/i18n/dates';
import { t } from '@/i18n/translator';
import { fromNano } from '@/utils/amounts/units';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';

// `now` is in seconds since 1970, by the chain's clock.

const getPaidUntil = ({ chargedAt = 0, intervalSec }: SubscriptionInvoice) => chargedAt + intervalSec;

/** What was cancelled stays active until the paid interval is over. */
export const isActive = (subscription: SubscriptionInvoice, now: number) =>
  subscription.isActive || getPaidUntil(subscription) > now;

/** When the next interval begins, or the last one ends. Null for what was never charged, or is over. */
export function formatNextBill(subscription: SubscriptionInvoice, now: number): string | null {
  const paidUntil = getPaidUntil(subscription);
  if (!subscription.chargedAt || (!subscription.isActive && paidUntil < now)) return null;
  return format(paidUntil * 1000, 'EEE, MMM d');
}

export function describeBilling(subscription: SubscriptionInvoice, now: number): string {
  const paidUntil = getPaidUntil(subscription);
  const price = fromNano(subscription.amountNano);
  const date = format(paidUntil * 1000, 'd MMM');
  if (subscription.isActive) return t('subscriptions_item_caption', { price, nextBill: date });
  return paidUntil > now
    ? t('subscriptions_item_caption_expiring', { price, date })
    : t('subscriptions_item_caption_expired', { date });
}
