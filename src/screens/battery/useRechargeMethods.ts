/*
 * Reads from the wallet's battery state what the service takes as payment, and narrows the user's
 * enabled jettons to those that can recharge a battery.
 */
import { useCallback } from 'react';
import { useJettonBalances } from '@/shared/tokens/useJettonBalances';
import { compareAddresses } from '@/wallet/address/helpers';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBatteryState } from '@/wallet/hooks/wallet-state';

/** What the battery service takes as payment. */
export function useBatteryRechargeMethods() {
  const wallet = useWallet();
  const methods = useBatteryState((state) => state.rechargeMethods);
  const isLoading = useBatteryState((state) => state.isRechargeMethodsLoading);
  // Stays the same function until the wallet changes, so effects may depend on it. Without a
  // wallet it does nothing.
  const reload = useCallback(() => wallet?.battery.fetchRechargeMethods(), [wallet]);
  return { methods, isLoading, reload };
}

/** The wallet's visible jettons that can charge a battery. */
export function useRechargeJettons() {
  const { methods } = useBatteryRechargeMethods();
  const { enabled } = useJettonBalances();
  // The empty array drops a method that can't recharge or has no jetton master. Masters are then
  // matched with compareAddresses, because one TON address can be written in several forms.
  const masters = methods.flatMap((method) => (method.support_recharge && method.jetton_master) || []);
  return enabled.filter(
    ({ jettonAddress, balance }) =>
      balance !== '0' && masters.some((master) => compareAddresses(master, jettonAddress)),
  );
}
