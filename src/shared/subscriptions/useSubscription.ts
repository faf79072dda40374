import { useEffect } from 'react';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { createWalletStateHook } from '@/wallet/hooks/wallet-state';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { SubscriptionsManager } from '@/wallet/subscriptions/SubscriptionsManager';

export const useSubscriptions = createWalletStateHook(
  ({ subscriptions }) => subscriptions.state,
  SubscriptionsManager.INITIAL_STATE,
);

/** The wallet's subscription with this contract address. The list is loaded if it lacks that one. */
export function useSubscription(address: string) {
  const manager = useWallet()?.subscriptions;
  const subscription = useSubscriptions(
    ({ subscriptions }): SubscriptionInvoice | null => subscriptions[address] ?? null,
    [address],
  );

  useEffect(() => {
    if (!manager) return;
    const { subscriptions, isLoading } = manager.state.data;
    if (!subscriptions[address] && !isLoading) void manager.load();
  }, [manager, address]);

  return subscription;
}

/** Loads the list anew whenever the component appears. */
export function useSubscriptionsRefresh() {
  const manager = useWallet()?.subscriptions;
  useEffect(() => void manager?.load(), [manager]);
}
