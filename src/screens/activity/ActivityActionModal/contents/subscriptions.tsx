/*
 * Shows the start or the end of a subscription through one shared content, `SubscriptionContent`.
 * It takes the address from the action, looks the subscription up for the merchant's name and
 * offers a button that opens it.
 */
import { Button } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { t } from '@/i18n/translator';
import { openSubscription } from '@/navigation/routes/open';
import { useSubscription, useSubscriptionsRefresh } from '@/shared/subscriptions/useSubscription';
import type { ActionType } from '@/wallet/activity/types';
import { ActionModalContent, type ContentProps, Headline } from '../ActionModalContent';
import { DetailLine, DetailList, ExtraListItem } from '../detail-lines';

export const SubscribeActionContent = ({ action }: ContentProps<ActionType.Subscribe>) => (
  <SubscriptionContent action={action} />
);

export const UnSubscribeActionContent = ({ action }: ContentProps<ActionType.UnSubscribe>) => (
  <SubscriptionContent
    action={action}
    header={<Headline text={t('transactionDetails.unsubscription_title')} />}
  />
);

/**
 * `header` is set for the ending of a subscription and left undefined for its start.
 */
interface SubscriptionContentProps extends ContentProps<ActionType.Subscribe | ActionType.UnSubscribe> {
  header?: ReactNode;
}

function SubscriptionContent({ action, header }: SubscriptionContentProps) {
  const { subscription: address } = action.payload;
  useSubscriptionsRefresh();
  // The lookup may find nothing, and then the merchant line is absent. The button below still
  // works, since it needs just the address from the action.
  const subscription = useSubscription(address);
  return (
    <ActionModalContent action={action} header={header}>
      <DetailList>
        {subscription && (
          <DetailLine
            title={t('transactionDetails.subscription_merchant_label')}
            text={subscription.merchantName}
          />
        )}
        <ExtraListItem extra={action.event.extra} />
      </DetailList>
      <Button
        indent
        color="secondary"
        title={t('transaction_show_subscription_button')}
        onPress={() => openSubscription(address)}
      />
    </ActionModalContent>
  );
}
