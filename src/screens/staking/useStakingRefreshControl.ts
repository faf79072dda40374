import { useWallet } from '@/wallet/hooks/WalletContext';
import { useStakingState } from '@/wallet/hooks/wallet-state';
import { StakingApiStatus } from '@/wallet/managers/StakingManager';

/** For a `RefreshControl` that loads the pools and the wallet's positions. */
export function useStakingRefreshControl() {
  const wallet = useWallet();
  const refreshing = useStakingState(({ status }) => status === StakingApiStatus.Refreshing);
  return { refreshing, onRefresh: () => void wallet?.staking.load() };
}
