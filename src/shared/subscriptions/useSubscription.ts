import { createWalletStateHook } from '@/wallet/hooks/wallet-state';
import { type SubscriptionInvoice, SubscriptionsManager } from '@/wallet/managers/SubscriptionsManager';

export const useSubscriptions = createWalletStateHook(
  ({ subscriptions }) => subscriptions.state,
  SubscriptionsManager.INITIAL_STATE,
);

/** The current wallet's subscription with this contract address. */
export const useSubscription = (address: string) =>
  useSubscriptions(
    ({ subscriptions }): SubscriptionInvoice | null => subscriptions[address] ?? null,
    [address],
  );
