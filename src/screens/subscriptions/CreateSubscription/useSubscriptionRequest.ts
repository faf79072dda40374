/*
 * Joins a callback-style store workflow to the promise that the action footer awaits. A confirmed
 * request first shows the loading state, then dispatches the action with `onDone` and `onFail`,
 * and the footer learns the outcome from whichever is called.
 */
import { useActionFooter } from '@/shared/signing/ActionFooter/useActionFooter';
import { useAppDispatch } from '@/store/hooks';
import type { subscriptionsActions } from '@/store/subscriptions/slice';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';

/**
 * Since `action` may be any of the slice's actions, they must all accept the payload dispatched
 * below.
 */
type RequestAction = (typeof subscriptionsActions)[keyof typeof subscriptionsActions];

/** Has the store's workflow subscribe or cancel, while the footer shows how it goes. */
export function useSubscriptionRequest(action: RequestAction, subscription: SubscriptionInvoice) {
  const wallet = useWallet();
  const dispatch = useAppDispatch();
  const { footerRef, onConfirm } = useActionFooter(wallet);
  const untilClosed = useUnmountSignal();

  /** Resolves with whether it succeeded. */
  const request = onConfirm(({ startLoading }) => {
    startLoading();
    // Stays pending until the workflow calls back, so each of its ways out has to end in `onDone`
    // or `onFail`. The signal lets it notice that the sheet was closed.
    return new Promise<void>((onDone, onFail) => {
      const walletIdentifier = wallet?.identifier ?? '';
      dispatch(action({ subscription, walletIdentifier, signal: untilClosed.current, onDone, onFail }));
    });
  });

  return { footerRef, request };
}
