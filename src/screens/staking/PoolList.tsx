import { List, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { getPoolIcon, type StakingPoolEntry } from '@/shared/staking/pools';
import { StakingListCell } from '@/shared/staking/StakingListCell';
import { trackEvent } from '@/store/analytics';

/** Opens a pool's details. */
export function useOpenPool() {
  const nav = useNavigation();
  return (poolAddress: string, poolName: string) => {
    trackEvent('pool_open', { poolName, poolAddress });
    nav.push('StakingPoolDetails', { poolAddress });
  };
}

/** Pools to choose from, with what the wallet has in them. */
export function PoolList({ pools }: { pools: StakingPoolEntry[] }) {
  const openPool = useOpenPool();
  return (
    <List>
      <View>
        {pools.map((pool) => (
          <StakingListCell
            key={pool.address}
            id={pool.address}
            name={pool.name}
            description={t('staking.staking_pool_desc', { apy: pool.apy.toFixed(2) })}
            balance={pool.balance}
            stakingJetton={pool.stakingJetton}
            iconSource={getPoolIcon(pool)}
            onPress={openPool}
          />
        ))}
      </View>
    </List>
  );
}
