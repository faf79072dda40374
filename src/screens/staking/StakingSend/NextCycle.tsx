/*
 * Shows a box that either announces a cooldown, with a heading row and a description, or gives the
 * duration worked out from the pool's `cycle_end`.
 */
import { Steezy, Text, View } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { useStakingCycle } from '@/shared/staking/useStakingCycle';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';

/** Tells when the pool will process an unstake request. */
export const NextCycle = memo(function NextCycle({ pool }: { pool: PoolInfo }) {
  const { isCooldown, formattedDuration } = useStakingCycle(pool.cycle_end);
  // A liquid pool doesn't count as paused: even in a cooldown it gets the message with the
  // duration. The heading and the text below both hang on this flag, so they can't contradict each
  // other.
  const isPaused = isCooldown && pool.implementation !== PoolImplementationType.LiquidTF;

  return (
    <View style={styles.box}>
      {isPaused && (
        <View style={styles.title}>
          <Text type="label1">{t('staking.details.cooldown.title')}</Text>
          <Text type="label1">{t('staking.details.cooldown.active')}</Text>
        </View>
      )}
      <Text type="body2" color="textSecondary">
        {isPaused
          ? t('staking.details.cooldown.desc')
          : t('staking.details.next_cycle.message', { value: formattedDuration })}
      </Text>
    </View>
  );
});

const styles = Steezy.create(({ colors, corners }) => ({
  box: { padding: 16, borderRadius: corners.medium, backgroundColor: colors.backgroundContent },
  title: { flexDirection: 'row', justifyContent: 'space-between' },
}));
