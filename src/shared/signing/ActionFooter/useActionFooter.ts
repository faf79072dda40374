import { useCallback, useEffect, useRef } from 'react';
import { t } from '@/i18n/translator';
import { useLeave } from '@/navigation/open-requests';
import { appState } from '@/platform/system/app-state';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { UnlockVaultError } from '@/store/wallet/unlock';
import { CanceledActionError, DismissedActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { describeNews, getNews, SendError, type SendNews, UnknownOutcomeError } from '@/wallet/send/errors';
import { useIsSendUnanswered } from '@/wallet/send/outgoing';
import {
  forgetNews,
  forgetSeenNews,
  lookForNews,
  readNews,
  tellOnNextConfirm,
  useSendNews,
} from '@/wallet/send/previous-send';
import { SignerError } from '@/wallet/signer/SignerError';
import type { Wallet } from '@/wallet/Wallet';
import { NFTOperationError } from './NFTOperationError';
import { type ActionFooterRef, FooterState } from './useFooterState';

/** Calls `startLoading` after its own checks, before it signs. */
export type FooterTask = (footer: { startLoading(): void }) => Promise<unknown>;

const DISMISSAL_DURATION_MS = 1750;
const RETRYABLE_ERROR_DURATION_MS = 3500;

/** For a sheet that was closed before: a sentence that stays, and once more before the next transfer. */
function tellOutside(wallet: Wallet | undefined, news: SendNews) {
  const show = news === 'paid' ? Toast.success : Toast.fail;
  show(describeNews(news), { duration: -1 });
  // A failed try settles nothing that may have gone through before, or has gone through meanwhile.
  const isOutdone = news === 'unpaid' && wallet && readNews(wallet);
  if (wallet && !isOutdone) void tellOnNextConfirm(wallet, news);
}

/** `seen` are the news from before this try. */
function showFailure(
  footer: ActionFooterRef | null,
  error: unknown,
  wallet?: Wallet,
  seen?: ReturnType<typeof readNews>,
) {
  if (error instanceof CanceledActionError) return footer?.setState(FooterState.INITIAL);
  if (error instanceof DismissedActionError) return footer?.setError(undefined, DISMISSAL_DURATION_MS);
  if (error instanceof UnlockVaultError) {
    Toast.fail(error.message);
    return footer?.setState(FooterState.INITIAL);
  }

  if (wallet) forgetSeenNews(wallet, seen);
  const isWorded =
    error instanceof SendError || error instanceof NFTOperationError || error instanceof SignerError;
  if (!isWorded) debugLog(error);
  const text = (isWorded && error.message) || t('error_occurred');
  if (!footer) {
    const news = getNews(error);
    return news ? tellOutside(wallet, news) : Toast.fail(text);
  }

  // After an unknown outcome a second try might pay twice. A failed request, though, has sent nothing.
  const isRetryable =
    error instanceof HttpError || (error instanceof SendError && !(error instanceof UnknownOutcomeError));
  footer.setError(text, isRetryable ? RETRYABLE_ERROR_DURATION_MS : undefined);
}

/**
 * Runs a sheet's task behind its `ActionFooter`, for the given wallet or else the current one. `isShown` is false while
 * other steps hide the footer.
 */
export function useActionFooter(givenWallet?: Wallet, isShown = true) {
  const currentWallet = useWallet();
  const wallet = givenWallet ?? currentWallet;
  const isUnanswered = useIsSendUnanswered(wallet);
  const news = useSendNews(wallet);
  const footerRef = useRef<ActionFooterRef>(null);
  const isRunning = useRef(false);
  const look = useRef<AbortController>(undefined);
  const leave = useLeave();

  useEffect(() => {
    footerRef.current?.setLoadingNote(isUnanswered ? t('send_unanswered') : undefined);
  }, [isUnanswered]);

  useEffect(() => {
    if (!wallet || !isShown) return;
    const controller = new AbortController();
    look.current = controller;
    lookForNews(wallet, controller.signal).catch(debugLog);
    // Its news would come beneath the passcode prompt of the next sheet.
    return () => controller.abort();
  }, [wallet, isShown]);

  useEffect(() => {
    footerRef.current?.setNotice(news && isShown ? describeNews(news) : undefined);
  }, [news, isShown]);

  const setError = useCallback((text: string) => footerRef.current?.setError(text), []);

  /** The handler for `onPressConfirm`. It never rejects, and resolves with whether the task succeeded. */
  const onConfirm = useCallback(
    (task: FooterTask) => async () => {
      if (isRunning.current) return false;
      isRunning.current = true;
      look.current?.abort();
      const seen = wallet && readNews(wallet);
      try {
        await task({ startLoading: () => footerRef.current?.setState(FooterState.LOADING) });
      } catch (error) {
        showFailure(footerRef.current, error, wallet, seen);
        return false;
      } finally {
        isRunning.current = false;
      }

      const reloadActivity = () => wallet?.activityList.reload();
      if (footerRef.current) {
        const isInView = leave(true);
        footerRef.current.setState(FooterState.SUCCESS, reloadActivity);
        // Whoever has opened another sheet or left the app may never see it: this one closes, and the phone may end the app.
        if (wallet && isInView && appState.current !== 'background') forgetNews(wallet);
      } else {
        // Without a word the user would pay again.
        tellOutside(wallet, 'paid');
        reloadActivity();
      }
      return true;
    },
    [wallet, leave],
  );

  return { footerRef, setError, onConfirm };
}
