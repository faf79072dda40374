/*
 * Reads the current wallet's record from the notifications store and returns it with store actions
 * already bound to that wallet. The raw TON address is the key both for selecting the record and
 * for each bound action, so what a caller reads and what it changes belong to the same wallet.
 */
import { useMemo } from 'react';
import { type DAppNotification, useNotificationsStore } from '@/store/notifications/store';
import { useWallet } from '@/wallet/hooks/WalletContext';

/**
 * One shared array, so a wallet without messages returns the same reference on each render and
 * memos that depend on the list stay valid.
 */
const none: DAppNotification[] = [];

/** The current wallet's push messages. Those of testnet and watch-only wallets are never shown. */
export function useDAppsNotifications() {
  const wallet = useWallet();
  const key = wallet?.address.ton.raw ?? '';
  const entry = useNotificationsStore(({ wallets }) => wallets[key]);
  const shown = wallet?.isTestnet || wallet?.isWatchOnly ? undefined : entry;
  const actions = useMemo(() => bindActions(key), [key]);

  return {
    notifications: shown?.notifications ?? none,
    shouldShowRedDot: shown?.should_show_red_dot ?? false,
    lastSeenAt: entry?.last_seen ?? 0,
    lastSeenActivityScreenAt: entry?.last_seen_activity_screen ?? 0,
    ...actions,
  };
}

/**
 * Takes the actions from the store's current state without subscribing, so they cause no renders.
 */
function bindActions(key: string) {
  const { actions } = useNotificationsStore.getState();
  return {
    updateLastSeen: () => actions.updateLastSeen(key),
    updateLastSeenActivityScreen: () => actions.updateLastSeenActivityScreen(key),
    removeRedDot: () => actions.removeRedDot(key),
    deleteNotificationByReceivedAt: (receivedAt: number) =>
      actions.deleteNotificationByReceivedAt(receivedAt, key),
    removeNotificationsByDappUrl: (url: string) => actions.removeNotificationsByDappUrl(url, key),
  };
}
