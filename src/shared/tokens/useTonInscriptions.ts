/*
 * Gives components the inscriptions in the current wallet's state: the whole list with a reload, a
 * single item, or the list split by approval verdict. All of them go through
 * `useInscriptionsState`, so a change to that state reaches each one.
 */
import { useMemo } from 'react';
import { useTokenApproval, useWallet } from '@/wallet/hooks';
import { createWalletStateHook } from '@/wallet/hooks/wallet-state';
import { TonInscriptions } from '@/wallet/managers/TonInscriptions';
import { isInscriptionEnabled } from '@/wallet/managers/token-visibility';

export const useInscriptionsState = createWalletStateHook(
  ({ tonInscriptions }) => tonInscriptions.state,
  TonInscriptions.INITIAL_STATE,
);

/** The current wallet's inscriptions; none without a wallet. */
export function useTonInscriptions() {
  const wallet = useWallet();
  const { items, isLoading } = useInscriptionsState();
  // `reload` returns a promise even without a wallet, and then does nothing. Memoizing keeps the
  // object stable between changes.
  return useMemo(
    () => ({ items, isLoading, reload: async () => wallet?.tonInscriptions.load() }),
    [items, isLoading, wallet],
  );
}

/** Ticker and type are compared exactly, letter case included. */
export const useTonInscription = ({ ticker, type }: { ticker: string; type: string }) =>
  useInscriptionsState(
    ({ items }) => items.find((item) => item.ticker === ticker && item.type === type),
    [ticker, type],
  );

/** The current wallet's inscriptions, split into visible and hidden. */
export function useInscriptionBalances() {
  const items = useInscriptionsState((state) => state.items);
  const tokens = useTokenApproval((state) => state.tokens);
  // An item is in exactly one of the two lists, and a new verdict moves it without a reload.
  return useMemo(
    () => ({
      enabled: items.filter((item) => isInscriptionEnabled(item, tokens)),
      disabled: items.filter((item) => !isInscriptionEnabled(item, tokens)),
    }),
    [items, tokens],
  );
}
