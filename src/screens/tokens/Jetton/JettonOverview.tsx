/*
 * Renders the balance, the locked amount, the actions, an upgrade offer for USDT and the price
 * chart. One price lookup drives several of them: `hasRate` decides about the fiat line, the swap
 * action and the chart together. The locked part makes a lookup of its own, because its fiat value
 * belongs to a different amount.
 */
import { JettonIcon, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { memo } from 'react';
import { formatDate } from '@/i18n/transaction-dates';
import { t } from '@/i18n/translator';
import { openReceiveJettonModal, openSend } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { BalanceLines, TokenBalance } from '@/shared/tokens/TokenBalance';
import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import { Events, SendAnalyticsFrom, trackEvent } from '@/store/analytics';
import { config } from '@/wallet/config/config';
import { useFlag } from '@/wallet/config/flags';
import { useWallet, useWalletCurrency } from '@/wallet/hooks';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { TokenType } from '@/wallet/model/TokenType';
import { Chart } from '../Chart/Chart';
import { ChartPeriod } from '../Chart/chart-data';
import { formatTokenAmount, isUsdt } from '../jetton-facts';
import { TokenActions } from '../parts/TokenActions';
import { W5UpgradeBlock } from './W5UpgradeBlock';

/**
 * Withheld from the chart when the config asks for it. As a module constant the array stays the
 * same object between renders.
 */
const longPeriods = [ChartPeriod.ONE_YEAR, ChartPeriod.SIX_MONTHS];

/**
 * The tracked event and the send flow get the same origin, so they have to be changed together.
 */
function send(jettonAddress: string) {
  const from = SendAnalyticsFrom.TokenScreen;
  trackEvent(Events.SendOpen, { from });
  openSend({ currency: jettonAddress, tokenType: TokenType.Jetton, from });
}

/** What stands above a jetton's history. */
export const JettonOverview = memo(function JettonOverview({ jetton }: { jetton: JettonBalanceModel }) {
  const { jettonAddress, balance, metadata } = jetton;
  const isWatchOnly = useWallet()?.isWatchOnly;
  const currency = useWalletCurrency();
  const price = useTokenPrice(jettonAddress, balance);
  const isSwapOff = useFlag('disable_swap');
  const nav = useNavigation();
  // A pending price counts as a rate, so the swap action and the chart do not vanish while it
  // loads. They go away once the price has settled at 0.
  const hasRate = price.fiat !== 0 || price.isFiatPending;

  // While the price is pending, the fiat text is left undefined, so no premature total appears.
  // Sending is disabled for a watch-only wallet or a jetton that is not transferable, whereas
  // swapping is hidden entirely when it is not possible.
  return (
    <>
      <TokenBalance logo={!!metadata.image && <JettonIcon size="medium" uri={metadata.image} />}>
        <BalanceLines
          amount={formatTokenAmount(balance, metadata.symbol, metadata.decimals)}
          fiat={price.isFiatPending ? undefined : price.formatted.totalFiat}
          hasPrice={hasRate}
        />
        <LockedPart jetton={jetton} />
      </TokenBalance>
      <TokenActions
        send={{ onPress: () => send(jettonAddress), disabled: isWatchOnly || !jetton.isTransferable }}
        receive={{ onPress: () => openReceiveJettonModal(jettonAddress) }}
        swap={{
          onPress: () => nav.openModal('Swap', { jettonAddress }),
          visible: !isWatchOnly && hasRate && !isSwapOff,
        }}
      />
      {isUsdt(jetton) && <W5UpgradeBlock />}
      <Spacer y={24} />
      {hasRate && (
        <Chart
          token={jettonAddress}
          currency={currency}
          excludedPeriods={config.get('exclude_jetton_chart_periods') ? longPeriods : undefined}
        />
      )}
    </>
  );
});

/** Stays readable while amounts are hidden. */
function LockedPart({ jetton: { jettonAddress, metadata, lock } }: { jetton: JettonBalanceModel }) {
  // Called before the early return, because hooks have to run on each render. Without a lock the
  // amount is simply undefined.
  const price = useTokenPrice(jettonAddress, lock?.amount);
  if (!lock) return null;

  // The fiat value and its separator are dropped together at a price of 0. The non-breaking spaces
  // keep the separator and the parts of the date from being torn apart at a line end. `till` is in
  // seconds, hence the factor of 1000.
  return (
    <View style={styles.lock}>
      <Text type="body2" color="textSecondary">
        {formatTokenAmount(lock.amount, metadata.symbol, metadata.decimals)}
        {price.fiat !== 0 && (
          <>
            <Text type="body2" color="textTertiary">
              {'\u00a0·\u00a0'}
            </Text>
            {price.formatted.totalFiat}
          </>
        )}
      </Text>
      <Text type="body2" color="textTertiary">
        {t('jetton_locked_till', { date: formatDate(lock.till * 1000, 'd\u00a0MMM\u00a0yyyy') })}
      </Text>
    </View>
  );
}

const styles = Steezy.create({ lock: { marginTop: 10 } });
