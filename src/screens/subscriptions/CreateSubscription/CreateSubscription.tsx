/*
 * Shows a subscription sheet in one of two forms, chosen by whether the route's props carry an
 * `invoiceId` or an address. Both put the details above a footer, if there is something to do, and
 * show a loader until their data is there.
 */
import { Loader, Modal, Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { useSubscription, useSubscriptionsRefresh } from '@/shared/subscriptions/useSubscription';
import type { Routes } from '@/utils/routes';
import { WalletContext } from '@/wallet/hooks/WalletContext';
import { vd } from '@/wallet/vd';
import { CancelFooter } from './CancelFooter';
import { SubscribeFooter } from './SubscribeFooter';
import { SubscriptionDetails } from './SubscriptionDetails';
import { useFeeEstimate, useInvoice } from './useInvoice';

/** Offers an invoice, or shows what the wallet has subscribed to. A later switch of wallets changes nothing here. */
export function CreateSubscription(props: Routes['CREATE_SUBSCRIPTION']) {
  // The initializer runs once per mount, so the context value stays the same object on every
  // render.
  const [context] = useState(() => ({ wallet: vd.wallet }));
  return (
    <Modal>
      <WalletContext value={context}>
        <Modal.Header />
        {'invoiceId' in props ? <Invoice id={props.invoiceId} /> : <Subscription address={props.address} />}
      </WalletContext>
    </Modal>
  );
}

function Invoice({ id }: { id: string }) {
  const invoice = useInvoice(id);
  const fee = useFeeEstimate();
  if (!invoice) return <Loading />;
  // An invoice that is neither active nor new gets no footer, and the details then take care of
  // the safe area themselves.
  const isOffered = !invoice.isActive && invoice.status === 'new';
  return (
    <>
      <SubscriptionDetails subscription={invoice} fee={fee} safeArea={!invoice.isActive && !isOffered} />
      {invoice.isActive && <CancelFooter subscription={invoice} />}
      {isOffered && <SubscribeFooter invoice={invoice} fee={fee} />}
    </>
  );
}

function Subscription({ address }: { address: string }) {
  useSubscriptionsRefresh();
  const subscription = useSubscription(address);
  // Once it is cancelled the list says so, but the footer still has to show the outcome.
  const [isCancelling, setCancelling] = useState(false);
  if (!subscription) return <Loading />;
  // `isCancelling` is never set back, so once the user has confirmed, the footer stays for as long
  // as this component is mounted, also after a failed request.
  const hasFooter = subscription.isActive || isCancelling;
  return (
    <>
      <SubscriptionDetails subscription={subscription} fee={subscription.fee} safeArea={!hasFooter} />
      {hasFooter && <CancelFooter subscription={subscription} onConfirm={() => setCancelling(true)} />}
    </>
  );
}

/**
 * The fixed height keeps the sheet from collapsing around the small loader.
 */
const Loading = () => (
  <Modal.Content safeArea>
    <View style={styles.loading}>
      <Loader size="medium" />
    </View>
  </Modal.Content>
);

const styles = Steezy.create({
  loading: { height: 440, alignItems: 'center', justifyContent: 'center' },
});
