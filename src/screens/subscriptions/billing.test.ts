/*
 * Checks the three billing helpers together around the moment when the paid interval ends. Each
 * case changes a common subscription and picks a second before, at or after that moment.
 */
import { asNanoAmount } from '@/utils/amounts/amount';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { describeBilling, formatNextBill, isActive } from './billing';

const DAY = 86_400;
/**
 * Months count from zero, so this is 8 May. Noon keeps the date the same in time zones up to
 * eleven hours from UTC.
 */
const PAID_UNTIL = Date.UTC(2026, 4, 8, 12) / 1000;

const subscription: SubscriptionInvoice = {
  id: '7',
  address: `0:${'0'.repeat(64)}`,
  amountNano: asNanoAmount('1500000000'),
  intervalSec: 7 * DAY,
  subscriptionId: 1,
  status: 'created',
  isActive: true,
  chargedAt: PAID_UNTIL - 7 * DAY,
  merchantName: '',
  merchantPhoto: '',
  productName: '',
  returnUrl: '',
  userReturnUrl: '',
};

// At the very end the helpers differ on purpose of their comparisons: `isActive` needs an end
// later than now, while `formatNextBill` gives null only for an earlier one. Without a charge the
// interval counts from 1970, and 7 days after 1 January is 8 January.
test.each<[string, Partial<SubscriptionInvoice>, number, ReturnType<typeof summarize>]>([
  ['running', {}, -1, [true, 'Fri, May 8', '1.5 TON, next bill on\u00a08 May']],
  ['overdue', {}, 1, [true, 'Fri, May 8', '1.5 TON, next bill on\u00a08 May']],
  ['cancelled', { isActive: false }, -1, [true, 'Fri, May 8', '1.5 TON, expiring 8 May']],
  ['at its end', { isActive: false }, 0, [false, 'Fri, May 8', 'Expired 8 May']],
  ['over', { isActive: false }, 1, [false, null, 'Expired 8 May']],
  ['never charged', { isActive: false, chargedAt: undefined }, 0, [false, null, 'Expired 8 Jan']],
])('a subscription that is %s', (_, changes, secondsLater, expected) => {
  expect(summarize({ ...subscription, ...changes }, PAID_UNTIL + secondsLater)).toEqual(expected);
});

function summarize(changed: SubscriptionInvoice, now: number) {
  return [isActive(changed, now), formatNextBill(changed, now), describeBilling(changed, now)];
}
