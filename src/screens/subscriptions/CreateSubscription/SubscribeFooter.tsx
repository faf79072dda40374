/*
 * Asks for confirmation of a subscription and, once it has gone through, offers the way back to
 * the merchant. The button stays in its preparing state until a fee is known, then either takes
 * the press or says that the funds don't suffice. A press runs `request`, which works with the
 * same footer through its ref, and the outcome decides whether the offer appears.
 */
import { Modal } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { alerts } from '@/platform/system/alerts';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { ActionFooter } from '@/shared/signing/ActionFooter/ActionFooter';
import { subscriptionsActions } from '@/store/subscriptions/slice';
import { type PlainAmount, toBN } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import { useBalancesState } from '@/wallet/hooks/wallet-state';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { useSubscriptionRequest } from './useSubscriptionRequest';

function offerReturn({ userReturnUrl }: SubscriptionInvoice) {
  alerts.show(t('subscription_back_to_merchant_title'), t('subscription_back_to_merchant_caption'), [
    { text: t('cancel'), style: 'cancel' },
    {
      text: t('subscription_back_to_merchant_button'),
      onPress: () => openOutsideLink(userReturnUrl),
    },
  ]);
}

interface SubscribeFooterProps {
  invoice: SubscriptionInvoice;
  /** In TON. */
  fee?: PlainAmount;
}

export function SubscribeFooter({ invoice, fee }: SubscribeFooterProps) {
  const { footerRef, request } = useSubscriptionRequest(subscriptionsActions.subscribe, invoice);
  const balance = useBalancesState(({ ton }) => ton);
  // Price and fee together may equal the balance but not exceed it. A price of 1500000000 nano is
  // 1.5 TON, so with a fee of 0.1 a balance of 1.6 passes and 1.59 doesn't.
  const isShort = fee !== undefined && toBN(fromNano(invoice.amountNano)).plus(fee).gt(toBN(balance));

  const subscribe = async () => {
    // React empties the ref when the footer unmounts, so after this wait it tells whether the
    // sheet is still there.
    const hasSucceeded = await request();
    // Whoever has closed the sheet may be busy with the next payment.
    if (hasSucceeded && footerRef.current) offerReturn(invoice);
  };

  return (
    <Modal.Footer>
      <ActionFooter
        ref={footerRef}
        withCloseButton={false}
        redirectToActivity={false}
        confirmTitle={t(isShort ? 'send_insufficient_funds' : 'subscription_subscribe')}
        isPreparing={fee === undefined}
        disabled={isShort}
        onPressConfirm={subscribe}
      />
    </Modal.Footer>
  );
}
