/*
 * Renders one staking provider as a list cell and decides on press where to go. The pools come
 * from the staking state and the cell's texts from the row's props, while the privacy setting can
 * withhold the message.
 */
import { useNavigation } from '@/navigation/useNavigation';
import { useAreAmountsHidden } from '@/shared/privacy/AlwaysShowAmounts';
import { getImplementationIcon } from '@/shared/staking/pool-logos';
import { getStakingPoolsByProvider } from '@/shared/staking/pools';
import { StakingListCell } from '@/shared/staking/StakingListCell';
import { useStakingState } from '@/wallet/hooks/wallet-state';
import { useOpenPool } from '../useOpenPool';
import type { ProviderRow } from './provider-rows';

/** Leads to the provider's pools, or at once to its only one. */
export function ProviderCell({ hasHighestApy, message, ...row }: ProviderRow) {
  const nav = useNavigation();
  const openPool = useOpenPool();
  const pools = useStakingState((state) => state.pools);
  const areAmountsHidden = useAreAmountsHidden();

  const open = (providerId: string) => {
    // Counted on press, from the pools of the last render. Only a count of exactly one skips the
    // list, so a provider without pools opens StakingPools too.
    const own = getStakingPoolsByProvider({ pools }, providerId);
    if (own.length === 1) openPool(own[0].address, own[0].name);
    else nav.push('StakingPools', { providerId });
  };
  return (
    <StakingListCell
      {...row}
      highestApy={hasHighestApy}
      // The profit would tell the balance.
      message={areAmountsHidden ? undefined : message}
      iconSource={getImplementationIcon(row.id)}
      onPress={open}
    />
  );
}
