import { useCallback, useEffect, useRef } from 'react';
import { t } from '@/i18n/translator';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { UnlockVaultError } from '@/store/wallet/unlock';
import { CanceledActionError, DismissedActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { SendError, UnknownOutcomeError } from '@/wallet/send/errors';
import { useIsSendUnanswered } from '@/wallet/send/unanswered';
import { SignerError } from '@/wallet/signer/SignerError';
import type { Wallet } from '@/wallet/Wallet';
import { NFTOperationError } from './NFTOperationError';
import { type ActionFooterRef, FooterState } from './useFooterState';

/** Calls `startLoading` after its own checks, before it signs. */
export type FooterTask = (footer: { startLoading(): void }) => Promise<unknown>;

const DISMISSAL_DURATION_MS = 1750;
const RETRYABLE_ERROR_DURATION_MS = 3500;

function showFailure(footer: ActionFooterRef | null, error: unknown) {
  if (error instanceof CanceledActionError) return footer?.setState(FooterState.INITIAL);
  if (error instanceof DismissedActionError) return footer?.setError(undefined, DISMISSAL_DURATION_MS);
  if (error instanceof UnlockVaultError) {
    Toast.fail(error.message);
    return footer?.setState(FooterState.INITIAL);
  }

  const isWorded =
    error instanceof SendError || error instanceof NFTOperationError || error instanceof SignerError;
  if (!isWorded) debugLog(error);
  const text = (isWorded && error.message) || t('error_occurred');
  // Whoever closed the sheet while it was sending must still learn of the failure.
  if (!footer) return Toast.fail(text);

  // After an unknown outcome a second try might pay twice. A failed request, though, has sent nothing.
  const isRetryable =
    error instanceof HttpError || (error instanceof SendError && !(error instanceof UnknownOutcomeError));
  footer.setError(text, isRetryable ? RETRYABLE_ERROR_DURATION_MS : undefined);
}

/** Runs a sheet's task behind its `ActionFooter`, for the given wallet or else the current one. */
export function useActionFooter(givenWallet?: Wallet) {
  const currentWallet = useWallet();
  const wallet = givenWallet ?? currentWallet;
  const isUnanswered = useIsSendUnanswered(wallet);
  const footerRef = useRef<ActionFooterRef>(null);
  const isRunning = useRef(false);

  useEffect(() => {
    footerRef.current?.setLoadingNote(isUnanswered ? t('send_unanswered') : undefined);
  }, [isUnanswered]);

  const setError = useCallback((text: string) => footerRef.current?.setError(text), []);

  /** The handler for `onPressConfirm`. It never rejects, and resolves with whether the task succeeded. */
  const onConfirm = useCallback(
    (task: FooterTask) => async () => {
      if (isRunning.current) return false;
      isRunning.current = true;
      try {
        await task({ startLoading: () => footerRef.current?.setState(FooterState.LOADING) });
      } catch (error) {
        showFailure(footerRef.current, error);
        return false;
      } finally {
        isRunning.current = false;
      }

      const reloadActivity = () => wallet?.activityList.reload();
      if (footerRef.current) {
        footerRef.current.setState(FooterState.SUCCESS, reloadActivity);
      } else {
        // A link may have replaced the screen: without a word the user would pay again.
        Toast.success(t('nft_operation_success'));
        reloadActivity();
      }
      return true;
    },
    [wallet],
  );

  return { footerRef, setError, onConfirm };
}
