/*
 * Draws the rows for starting and ending a subscription. Both set a title and an icon and leave
 * the rest to SubscriptionRow, which adds the merchant's name as subtitle; props are spread last
 * throughout, so the caller's values win.
 */
import { t } from '@/i18n/translator';
import type { ActionType } from '@/wallet/activity/types';
import { useSubscription } from '../../subscriptions/useSubscription';
import { ActionListItem, type ActionListItemProps } from './ActionListItem';

export const SubscribeActionListItem = (props: ActionListItemProps<ActionType.Subscribe>) => (
  <SubscriptionRow title={t('transactions.subscription')} iconName="ic-bell-28" {...props} />
);

export const UnSubscribeActionListItem = (props: ActionListItemProps<ActionType.UnSubscribe>) => (
  <SubscriptionRow title={t('transactions.unsubscription')} iconName="ic-xmark-28" {...props} />
);

function SubscriptionRow(props: ActionListItemProps<ActionType.Subscribe | ActionType.UnSubscribe>) {
  // Until a subscription is found the subtitle is an empty string.
  const subscription = useSubscription(props.action.payload.subscription);
  return <ActionListItem subtitle={subscription?.merchantName ?? ''} {...props} />;
}
