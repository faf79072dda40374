import { useCallback } from 'react';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBatteryState as useBatteryManagerState } from '@/wallet/hooks/wallet-state';
import { getBatteryState } from './battery-charge';

/** The current wallet's battery balance in TON; absent until it was loaded once. */
export function useBatteryBalance() {
  const wallet = useWallet();
  const balance = useBatteryManagerState((state) => state.balance);
  const isLoading = useBatteryManagerState((state) => state.isLoading);
  const reload = useCallback(async () => wallet?.battery.reload(), [wallet]);
  return { balance, isLoading, reload };
}

/** How full the battery is. The engine's hook of this name gives the manager's whole record. */
export const useBatteryState = () => useBatteryManagerState(({ balance }) => getBatteryState(balance));
