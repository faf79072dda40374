import { useEffect } from 'react';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { createWalletStateHook } from '@/wallet/hooks/wallet-state';
import { type SubscriptionInvoice, SubscriptionsManager } from '@/wallet/managers/SubscriptionsManager';

export const useSubscriptions = createWalletStateHook(
  ({ subscriptions }) => subscriptions.state,
  SubscriptionsManager.INITIAL_STATE,
);

/** The current wallet's subscription with this contract address. The list is loaded if it lacks that one. */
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
