/*
 * Renders the given pools as cells in the order they come, without sorting or filtering. The
 * address is both React key and cell id, so two entries with one address would clash. An APY of
 * 5.1 reads 5.10, and the cells share one press handler.
 */
import { List, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { getPoolIcon, type StakingPoolEntry } from '@/shared/staking/pools';
import { StakingListCell } from '@/shared/staking/StakingListCell';
import { useOpenPool } from './useOpenPool';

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
