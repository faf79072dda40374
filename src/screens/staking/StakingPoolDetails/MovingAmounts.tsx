/*
 * Lists a pool's pending deposit, pending withdrawal and ready withdrawal, each behind its own
 * flag in the pool summary. Any combination can show, including none, in which case nothing is
 * rendered. The rows share one layout that puts the TON amount over its fiat total.
 */
import { List } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { HideableAmount } from '@/shared/privacy/HideableAmount';
import type { PoolInfoSummary } from '@/shared/staking/usePoolInfo';
import type { FiatValue } from '@/shared/tokens/useTokenPrice';
import { stakingFormatter } from '@/utils/amounts/formatter';

interface MovingAmountsProps {
  info: PoolInfoSummary;
  canCollect: boolean;
}

/** What is on its way into the pool or out of it. */
export function MovingAmounts({ info, canCollect }: MovingAmountsProps) {
  // One value drives both the press handler and the "tap to collect" hint, so the hint can't
  // appear on a row that does nothing. The ready amount itself stays visible either way.
  const collect = canCollect ? info.handleConfirmWithdrawalPress : undefined;
  return (
    <>
      {info.hasPendingDeposit && (
        <MovingAmount title={t('staking.details.pendingDeposit')} value={info.pendingDeposit} />
      )}
      {info.hasPendingWithdraw && (
        <MovingAmount
          title={t('staking.details.pendingWithdraw')}
          subtitle={t('staking.details.pendingWithdrawDesc')}
          value={info.pendingWithdraw}
        />
      )}
      {info.hasReadyWithdraw && (
        <MovingAmount
          title={t('staking.details.readyWithdraw')}
          subtitle={collect && t('staking.details.tap_to_collect')}
          value={info.readyWithdraw}
          onPress={collect}
        />
      )}
    </>
  );
}

interface MovingAmountProps {
  title: string;
  subtitle?: string;
  value: FiatValue;
  onPress?(): void;
}

/**
 * `value` is split off because it feeds two separate lines; the title, subtitle and handler pass
 * straight through to the list item.
 */
const MovingAmount = ({ value, ...row }: MovingAmountProps) => (
  <List>
    <List.Item
      {...row}
      value={
        <HideableAmount variant="label1">
          {stakingFormatter.format(value.amount, { postfix: 'TON' })}
        </HideableAmount>
      }
      subvalue={
        <HideableAmount variant="body2" color="textSecondary">
          {value.formatted.totalFiat}
        </HideableAmount>
      }
    />
  </List>
);
