/*
 * Renders the footer that cancels a subscription, with a system alert in between. The footer's
 * button only opens the alert; the request starts from the alert's destructive choice, and
 * `footerRef` ties it to the footer.
 */
import { Modal } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { alerts } from '@/platform/system/alerts';
import { ActionFooter } from '@/shared/signing/ActionFooter/ActionFooter';
import { subscriptionsActions } from '@/store/subscriptions/slice';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { formatNextBill } from '../billing';
import { useSubscriptionRequest } from './useSubscriptionRequest';

interface CancelFooterProps {
  subscription: SubscriptionInvoice;
  onConfirm?(): void;
}

export function CancelFooter({ subscription, onConfirm }: CancelFooterProps) {
  const { footerRef, request } = useSubscriptionRequest(subscriptionsActions.unsubscribe, subscription);

  const ask = () => {
    // The date is worked out on each press, from the corrected time. Without a next bill the alert
    // has no caption.
    const nextBill = formatNextBill(subscription, getCorrectedTime());
    alerts.show(
      t('subscription_cancel_alert_title'),
      nextBill ? t('subscription_cancel_alert_caption', { nextBill }) : undefined,
      [
        { text: t('subscription_cancel_alert_cancel_btn'), style: 'cancel' },
        {
          text: t('subscription_cancel_alert_submit_btn'),
          style: 'destructive',
          // `onConfirm` comes first so that the parent can note the cancellation and keep this
          // footer mounted when the subscription stops being active.
          onPress: () => {
            onConfirm?.();
            void request();
          },
        },
      ],
    );
  };

  return (
    <Modal.Footer>
      <ActionFooter
        ref={footerRef}
        secondary
        withCloseButton={false}
        redirectToActivity={false}
        confirmTitle={t('subscription_cancel')}
        onPressConfirm={ask}
      />
    </Modal.Footer>
  );
}
