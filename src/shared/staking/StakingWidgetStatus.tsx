/*
 * Shows one stake as a list row, with a message about at most one movement of funds. The pool and
 * the wallet's position go through `usePoolInfo`, whose summary feeds the row's balance, the
 * choice of the message and the handler that collects a ready withdrawal. The message's text keeps
 * its own countdown.
 */
import { Text } from '@verdane/uikit';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { stakingFormatter } from '@/utils/amounts/formatter';
import type { AccountStakingInfo, PoolInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';
import { useAreAmountsHidden } from '../privacy/AlwaysShowAmounts';
import { STARS } from '../privacy/useHideableFormatter';
import type { FiatValue } from '../tokens/useTokenPrice';
import { StakedTonIcon } from './StakedTonIcon';
import { StakingListCell } from './StakingListCell';
import { type PoolInfoSummary, usePoolInfo } from './usePoolInfo';
import { useStakingCycle } from './useStakingCycle';

export interface StakingWidgetStatusProps {
  pool: PoolInfo;
  poolStakingInfo?: AccountStakingInfo;
}

/**
 * `kind` is also the last part of the translation key, so a new kind needs a text under
 * `staking.message`.
 */
interface Status {
  kind: 'readyWithdraw' | 'pendingWithdrawLiquid' | 'pendingWithdraw' | 'pendingDeposit';
  value: FiatValue;
}

/** The most pressing of what is on its way in or out. */
function getStatus(pool: PoolInfo, info: PoolInfoSummary): Status | undefined {
  // The order of the checks is the priority: with 7 TON ready, 2 on their way out and 3 on their
  // way in, only the 7 are told of.
  if (info.hasReadyWithdraw) return { kind: 'readyWithdraw', value: info.readyWithdraw };
  if (info.hasPendingWithdraw) {
    // A liquid pool has a kind of its own because its message carries no countdown.
    const isLiquid = pool.implementation === PoolImplementationType.LiquidTF;
    return { kind: isLiquid ? 'pendingWithdrawLiquid' : 'pendingWithdraw', value: info.pendingWithdraw };
  }
  // With undefined the row gets no message at all.
  return info.hasPendingDeposit ? { kind: 'pendingDeposit', value: info.pendingDeposit } : undefined;
}

/** A stake's row in the wallet's asset list. */
export const StakingWidgetStatus = memo(function StakingWidgetStatus(props: StakingWidgetStatusProps) {
  const { pool, poolStakingInfo } = props;
  const info = usePoolInfo(pool, poolStakingInfo);
  const nav = useNavigation();
  const status = getStatus(pool, info);
  // The handler can be missing although a withdrawal is ready, as in a watch-only wallet. The
  // message then doesn't ask for a tap, and a press on it falls to the row.
  const collect = info.hasReadyWithdraw ? info.handleConfirmWithdrawalPress : undefined;

  return (
    <StakingListCell
      id={pool.address}
      name={t('staking.staked')}
      description={pool.name}
      numberOfLines={1}
      balance={info.balance.amount}
      stakingJetton={info.stakingJetton}
      icon={<StakedTonIcon pool={pool} size="small" />}
      message={status && <StatusText {...status} cycleEnd={pool.cycle_end} canCollect={!!collect} />}
      onMessagePress={collect}
      onPress={(poolAddress) => nav.push('StakingPoolDetails', { poolAddress })}
    />
  );
});

/** Apart from the row, so that a tick renders only this text. */
function StatusText({
  kind,
  value,
  cycleEnd,
  canCollect,
}: Status & { cycleEnd: number; canCollect: boolean }) {
  const isHidden = useAreAmountsHidden();
  // Only these two kinds can show a countdown. The hook below is still called for the others,
  // since hooks must run in the same order on each render.
  const awaitsCycle = kind === 'pendingWithdraw' || kind === 'pendingDeposit';
  const { isCooldown, formattedDuration } = useStakingCycle(cycleEnd, awaitsCycle);

  // `count` holds the real number even while `amount` is stars, so a text that printed it would
  // reveal a hidden amount. 3.7 TON that are ready or being deposited count as 3; a pending
  // withdrawal keeps 3.7.
  const text = t(`staking.message.${kind}`, {
    amount: isHidden ? STARS : stakingFormatter.format(value.amount),
    count:
      kind === 'readyWithdraw' || kind === 'pendingDeposit' ? Math.trunc(value.totalTon) : value.totalTon,
  });
  // The second line asks for a tap.
  if (kind === 'readyWithdraw' && !canCollect) return text.split('\n', 1)[0];
  // The text ends with the line break before the countdown.
  if (!awaitsCycle || isCooldown) return text.trimEnd();
  return (
    <Text type="body2">
      {text}
      {t('staking.details.next_cycle.in')}{' '}
      <Text type="body2" style={styles.digits}>
        {formattedDuration}
      </Text>
    </Text>
  );
}

/**
 * Digits of equal width keep the text from shifting as the seconds change.
 */
const styles = StyleSheet.create({ digits: { fontVariant: ['tabular-nums'] } });
