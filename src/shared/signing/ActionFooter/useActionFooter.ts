import { useCallback, useEffect, useRef } from 'react';
import { t } from '@/i18n/translator';
import { useLeave } from '@/navigation/open-requests';
import { debugLog } from '@/store/debugLog';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { describeNews } from '@/wallet/send/errors';
import { useIsSendUnanswered } from '@/wallet/send/outgoing';
import { lookForNews, useSendNews } from '@/wallet/send/previous-send';
import type { Wallet } from '@/wallet/Wallet';
import { runTask } from './runTask';
import { type ActionFooterRef, FooterState } from './useFooterState';

/** Calls `startLoading` after its own checks, before it signs. */
export type FooterTask = (footer: { startLoading(): void }) => Promise<unknown>;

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
      const startLoading = () => footerRef.current?.setState(FooterState.LOADING);
      try {
        return await runTask(() => task({ startLoading }), { wallet, footerRef, leave });
      } finally {
        isRunning.current = false;
      }
    },
    [wallet, leave],
  );

  return { footerRef, setError, onConfirm };
}
