import { createContext, type ReactNode, useContext } from 'react';
import { vd } from '../vd';
import type { Wallet } from '../Wallet';
import { useExternalState } from './useExternalState';

export const WalletContext = createContext<{ wallet: Wallet | undefined }>({
  get wallet() {
    return vd.wallet;
  },
});

/** Renews the context with every change event, a new name for the same wallet included. */
export function WalletProvider({ children }: { children: ReactNode }) {
  const snapshot = useExternalState(vd.walletsSnapshot);
  return <WalletContext.Provider value={snapshot}>{children}</WalletContext.Provider>;
}

export const useWallet = () => useContext(WalletContext).wallet;

export const useWallets = () => useExternalState(vd.walletsSnapshot, ({ wallets }) => wallets);
