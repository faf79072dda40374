import { NFTOperationError } from '@/shared/signing/ActionFooter/NFTOperationError';
import { useActionFooter } from '@/shared/signing/ActionFooter/useActionFooter';
import { useAppDispatch } from '@/store/hooks';
import type { subscriptionsActions } from '@/store/subscriptions/slice';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';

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
    return new Promise<void>((onDone, reject) => {
      // The workflow has said why in a toast. The footer of a closed sheet would put a vaguer one in its place.
      const onFail = (error: Error) => {
        const isTold = error instanceof CanceledActionError || untilClosed.current?.aborted;
        reject(isTold ? new CanceledActionError() : new NFTOperationError());
      };
      dispatch(action({ subscription, walletIdentifier: wallet?.identifier ?? '', onDone, onFail }));
    });
  });

  return { footerRef, request };
}
