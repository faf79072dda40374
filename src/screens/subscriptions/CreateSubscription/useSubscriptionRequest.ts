import { NFTOperationError } from '@/shared/signing/ActionFooter/NFTOperationError';
import { useActionFooter } from '@/shared/signing/ActionFooter/useActionFooter';
import { useAppDispatch } from '@/store/hooks';
import type { subscriptionsActions } from '@/store/subscriptions/slice';
import { describeFailure } from '@/store/wallet/describeFailure';
import { UnlockVaultError } from '@/store/wallet/unlock';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { SendError } from '@/wallet/send/errors';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';

type RequestAction = (typeof subscriptionsActions)[keyof typeof subscriptionsActions];

/** The footer has an own way for these. Any other failure of the workflow is in words for the user. */
const isForFooter = (error: Error) =>
  [SendError, CanceledActionError, UnlockVaultError].some((kind) => error instanceof kind);

/** Has the store's workflow subscribe or cancel, while the footer shows how it goes. */
export function useSubscriptionRequest(action: RequestAction, subscription: SubscriptionInvoice) {
  const wallet = useWallet();
  const dispatch = useAppDispatch();
  const { footerRef, onConfirm } = useActionFooter(wallet);

  /** Resolves with whether it succeeded. */
  const request = onConfirm(({ startLoading }) => {
    startLoading();
    return new Promise<void>((onDone, reject) => {
      const onFail = (error: Error) =>
        reject(isForFooter(error) ? error : new NFTOperationError(describeFailure(error)));
      dispatch(action({ subscription, walletIdentifier: wallet?.identifier ?? '', onDone, onFail }));
    });
  });

  return { footerRef, request };
}
