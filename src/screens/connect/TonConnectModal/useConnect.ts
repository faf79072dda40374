import { Haptics } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { useLeave } from '@/navigation/open-requests';
import { useNavigation } from '@/navigation/useNavigation';
import { useDismissal } from '@/shared/signing/useDismissal';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { UnlockVaultError } from '@/store/wallet/unlock';
import { toError } from '@/utils/errors/toError';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import type { Routes } from '@/utils/routes';
import { delayInView } from '@/utils/timing/delayInView';
import { useUnlockVault } from '@/wallet/hooks/security';
import type { Wallet } from '@/wallet/Wallet';
import { createHardwareItems, createVaultItems } from './createReplyItems';

export enum States {
  INITIAL = 0,
  LOADING = 1,
  SUCCESS = 2,
}

/** An unlock by finger is over before a spinner is worth showing. */
const LOADING_DELAY_MS = 300;
const SUCCESS_LEAD_MS = 250;
const SUCCESS_HOLD_MS = { remote: 1750, injected: 500 };

function showFailure(error: unknown) {
  if (error instanceof CanceledActionError || error instanceof UnlockVaultError) return;
  if (error instanceof HttpError) return Toast.fail(t('error_network'));
  debugLog('[TonLogin]:', error);
  Toast.fail(toError(error).message);
}

/** The sheet's one task: builds the reply for the chosen wallet, and closes the sheet. */
export function useConnect(request: Routes['TonConnect']) {
  const { replyBuilder, isInternalBrowser, signal, onConnect, onClose } = request;
  const nav = useNavigation();
  const leave = useLeave();
  const unlockVault = useUnlockVault();
  const untilClosed = useUnmountSignal();
  // Whoever has seen "Connected" may close the sheet: the app still gets its reply.
  const holdDismissal = useDismissal(onClose, signal);
  const [state, setState] = useState(States.INITIAL);
  const isRunning = useRef(false);
  const loading = useRef<ReturnType<typeof setTimeout>>(undefined);

  const showSuccess = async () => {
    if (!isInternalBrowser) await delayInView(SUCCESS_LEAD_MS);
    clearTimeout(loading.current);
    setState(States.SUCCESS);
    // Other requests wait until it has been seen.
    leave(true);
    Haptics.notificationSuccess();
    await delayInView(SUCCESS_HOLD_MS[isInternalBrowser ? 'injected' : 'remote']);
  };

  const createItems = async (wallet: Wallet, notificationsEnabled: boolean) => {
    if (wallet.isLedger || wallet.isKeystone)
      return createHardwareItems(wallet, replyBuilder, untilClosed.current);
    const keyPair = await (await unlockVault(wallet.identifier)).getKeyPair();
    await showSuccess();
    const items = await createVaultItems(wallet, replyBuilder, keyPair);
    // Without the token the push service doesn't let the app's notifications through.
    if (notificationsEnabled && !wallet.tonProof.tonProofToken) await wallet.tonProof.obtainProof(keyPair);
    return items;
  };
  const connect = async (wallet: Wallet, notificationsEnabled: boolean) => {
    if (isRunning.current) return;
    isRunning.current = true;
    loading.current = setTimeout(() => setState(States.LOADING), LOADING_DELAY_MS);
    try {
      const replyItems = await createItems(wallet, notificationsEnabled);
      onConnect({ walletIdentifier: wallet.identifier, replyItems, notificationsEnabled });
      leave(true);
      // Closing it again would take the keyboard from whoever types elsewhere by now.
      if (!untilClosed.current?.aborted) nav.goBack();
    } catch (error) {
      setState(States.INITIAL);
      showFailure(error);
    } finally {
      clearTimeout(loading.current);
      isRunning.current = false;
    }
  };

  return {
    state,
    connect: (wallet: Wallet, notificationsEnabled: boolean) =>
      holdDismissal(connect(wallet, notificationsEnabled)),
  };
}
