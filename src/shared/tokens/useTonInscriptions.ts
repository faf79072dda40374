import { useMemo } from 'react';
import { useWallet } from '@/wallet/hooks';
import { createWalletStateHook } from '@/wallet/hooks/wallet-state';
import { TonInscriptions } from '@/wallet/managers/TonInscriptions';

export const useInscriptionsState = createWalletStateHook(
  ({ tonInscriptions }) => tonInscriptions.state,
  TonInscriptions.INITIAL_STATE,
);

/** The current wallet's inscriptions; none without a wallet. */
export function useTonInscriptions() {
  const wallet = useWallet();
  const { items, isLoading } = useInscriptionsState();
  return useMemo(
    () => ({ items, isLoading, reload: async () => wallet?.tonInscriptions.load() }),
    [items, isLoading, wallet],
  );
}
