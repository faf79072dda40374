/*
 * Lists one provider's pools under the provider's name, or a loading notice in their place. The
 * provider is read only for the title; the pools are filtered separately by the same id.
 */
import { RefreshControl, Screen } from '@verdane/uikit';
import { getStakingPoolsByProvider, getStakingProviderById } from '@/shared/staking/pools';
import type { Routes } from '@/utils/routes';
import { PoolList } from './PoolList';
import { useLoadedStaking } from './useLoadedStaking';
import { usePoolEntries } from './usePoolEntries';
import { useStakingRefreshControl } from './useStakingRefreshControl';

/** The pools of one provider. */
export function StakingPools({ providerId }: Routes['StakingPools']) {
  const [provider, notice] = useLoadedStaking(getStakingProviderById, providerId);
  // The entries are wrapped in an object because the selector expects a `pools` property. The hook
  // runs on every render, even when a notice hides the list.
  const pools = getStakingPoolsByProvider({ pools: usePoolEntries() }, providerId);
  const refresh = useStakingRefreshControl();

  return (
    <Screen>
      <Screen.Header title={provider?.name} />
      {notice ?? (
        <Screen.ScrollView withBottomInset refreshControl={<RefreshControl {...refresh} />}>
          <PoolList pools={pools} />
        </Screen.ScrollView>
      )}
    </Screen>
  );
}
