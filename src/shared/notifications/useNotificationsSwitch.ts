import { useCallback, useEffect, useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { openSystemSettings } from '@/shared/outside-links/outside-links';
import { Toast, ToastSize } from '@/store/toast';
import { createPort } from '@/utils/createPort';
import { useAppState } from '@/utils/hooks/useAppState';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { createWalletStateHook } from '@/wallet/hooks/wallet-state';
import { NotificationsManager } from '@/wallet/managers/NotificationsManager';
import type { Wallet } from '@/wallet/Wallet';

/** Renews the push subscriptions of the wallet's connected apps, which are silent while the wallet's own is off. */
export const resubscribeAppsPort = createPort<(wallet: Wallet) => unknown>('resubscribeApps', () => {});

const useNotificationsState = createWalletStateHook(
  ({ notifications }) => notifications.state,
  NotificationsManager.INITIAL_STATE,
);

/** Asked again on every return to the app: the user may come from the system's settings. */
function useIsDenied(wallet: Wallet | undefined) {
  const isActive = useAppState() === 'active';
  const [isDenied, setDenied] = useState(false);
  useEffect(() => {
    if (!isActive) return;
    let isCurrent = true;
    void wallet?.notifications.getIsDenied().then((answer) => isCurrent && setDenied(answer));
    return () => {
      isCurrent = false;
    };
  }, [isActive, wallet]);
  return isDenied;
}

/** The switch for the current wallet's push notifications. It moves at once, and goes back when the change fails. */
export function useNotificationsSwitch() {
  const wallet = useWallet();
  const isSubscribed = useNotificationsState((state) => state.isSubscribed);
  const isDenied = useIsDenied(wallet);
  const [wanted, setWanted] = useState<boolean>();
  const isBusy = useRef(false);

  const toggleNotifications = useCallback(
    async (value: boolean) => {
      if (!wallet || isBusy.current) return;
      isBusy.current = true;
      setWanted(value);
      try {
        await (value ? wallet.notifications.subscribe() : wallet.notifications.unsubscribe());
        if (value) resubscribeAppsPort.get()(wallet);
      } catch {
        Toast.fail(t('notifications_not_supported'), { size: ToastSize.Small });
      }
      setWanted(undefined);
      isBusy.current = false;
    },
    [wallet],
  );

  return {
    isAvailable: wallet?.notifications.isAvailable ?? false,
    isSubscribed: wanted ?? isSubscribed,
    isDenied,
    toggleNotifications,
    openSettings: openSystemSettings,
  };
}
