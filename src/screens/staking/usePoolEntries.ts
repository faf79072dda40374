/*
 * Joins the pools with the wallet's staking info and jetton balances, and rebuilds the entries
 * only when one of the three changes.
 */
import { useMemo } from 'react';
import { toStakingPoolEntry } from '@/shared/staking/pools';
import { useJettons, useStakingState } from '@/wallet/hooks/wallet-state';

/** All pools with what the wallet has in each. */
export function usePoolEntries() {
  const pools = useStakingState((state) => state.pools);
  const stakingInfo = useStakingState((state) => state.stakingInfo);
  const jettons = useJettons((state) => state.jettonBalances);
  return useMemo(
    () => pools.map((pool) => toStakingPoolEntry(pool, stakingInfo, jettons)),
    [pools, stakingInfo, jettons],
  );
}
