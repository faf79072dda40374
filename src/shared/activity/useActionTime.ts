import { formatTransactionTime } from '@/i18n/transaction-dates';
import { useToday } from '@/utils/hooks/useToday';
import type { ActivityAction } from '@/wallet/activity/types';

/** When it happened. Once its month is over, the time is told with the day. */
export function useActionTime({ event }: ActivityAction): string {
  useToday();
  return formatTransactionTime(event.timestamp * 1000);
}
