/*
 * Resolves a pool by its address, then shows the wallet's position in it, the actions on it, its
 * terms and its links. The outer component deals with loading and the header; Details does the
 * rest once a pool exists. There, usePoolInfo joins the pool with the wallet's position into one
 * summary, which feeds the balance, the buttons, the moving amounts and the terms. The provider is
 * looked up separately and is needed only for the links.
 */
import { ActionButtons, RefreshControl, Screen, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { List } from '@/legacy-uikit/List/List';
import { Tag } from '@/legacy-uikit/Tag';
import { getStakingPoolByAddress, getStakingProviderById } from '@/shared/staking/pools';
import { StakedTonIcon } from '@/shared/staking/StakedTonIcon';
import { type PoolInfoSummary, usePoolInfo } from '@/shared/staking/usePoolInfo';
import { BalanceLines, TokenBalance } from '@/shared/tokens/TokenBalance';
import { Row, Value } from '@/shared/transfer/TransferList';
import { stakingFormatter } from '@/utils/amounts/formatter';
import type { Routes } from '@/utils/routes';
import { useFlag } from '@/wallet/config/flags';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useStakingState } from '@/wallet/hooks/wallet-state';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';
import { StakingManager } from '@/wallet/managers/StakingManager';
import { useLoadedStaking } from '../useLoadedStaking';
import { useStakingRefreshControl } from '../useStakingRefreshControl';
import { LiquidJetton } from './LiquidJetton';
import { MovingAmounts } from './MovingAmounts';
import { PoolLinks } from './PoolLinks';
import { getPoolLinks } from './pool-links';

/** What the wallet has in a pool, and what the pool offers. */
export function StakingPoolDetails({ poolAddress }: Routes['StakingPoolDetails']) {
  // The pool takes precedence here: the notice is rendered only while there is no pool.
  const [pool, notice] = useLoadedStaking(getStakingPoolByAddress, poolAddress);
  const refresh = useStakingRefreshControl();
  // The flag hook has to stay on the left of `&&`. On the right it would be skipped while the pool
  // is missing, and React needs the same hooks to run on every render.
  const isBeta = useFlag('tonstakers_beta') && pool?.implementation === PoolImplementationType.LiquidTF;

  return (
    <Screen>
      <Screen.Header title={pool?.name} subtitle={isBeta ? 'Beta' : undefined} />
      {pool ? (
        <Screen.ScrollView withBottomInset refreshControl={<RefreshControl {...refresh} />}>
          <Details pool={pool} />
        </Screen.ScrollView>
      ) : (
        notice
      )}
    </Screen>
  );
}

/**
 * Kept apart from the screen so that its hooks can rely on a pool; they could not follow a
 * conditional return in the parent.
 */
function Details({ pool }: { pool: PoolInfo }) {
  const wallet = useWallet();
  // Undefined when stakingInfo has no record for this address, so usePoolInfo must cope with a
  // pool the wallet has never joined. The second argument names the address that the selector
  // closes over.
  const position = useStakingState(({ stakingInfo }) => stakingInfo[pool.address], [pool.address]);
  const provider = useStakingState(
    (state) => getStakingProviderById(state, pool.implementation),
    [pool.implementation],
  );
  const info = usePoolInfo(pool, position);
  // A pool with an implementation outside this list is still displayed, but both of its buttons
  // are disabled and a ready withdrawal can't be tapped.
  const isKnown = StakingManager.KNOWN_STAKING_IMPLEMENTATIONS.includes(pool.implementation);
  // Gates both buttons, so a watch-only wallet sees the position without being able to top up or
  // withdraw. Withdrawing also depends on isWithdrawDisabled from the summary.
  const canSign = isKnown && !wallet?.isWatchOnly;
  // Decides where the token block goes: above the terms for someone with a stake, below them for
  // someone still looking. A pending deposit counts as a stake, while a pending withdrawal alone
  // does not.
  const hasStake = info.hasDeposit || info.hasPendingDeposit;

  // Built once and placed in one of two spots below, whose conditions are opposites, so it can't
  // show twice. Without metadata it is falsy and renders nothing in either.
  const jetton = info.stakingJettonMetadata && (
    <LiquidJetton poolName={pool.name} jetton={info.stakingJettonMetadata} isHeld={!!info.stakingJetton} />
  );

  // The fiat line is withheld while its price is pending, and the TON amount shows regardless.
  return (
    <>
      <TokenBalance logo={<StakedTonIcon pool={pool} size="medium" />}>
        <BalanceLines
          amount={stakingFormatter.format(info.stakedTon, { postfix: 'TON' })}
          fiat={info.balance.isFiatPending ? undefined : info.balance.formatted.totalFiat}
        />
      </TokenBalance>
      <View style={styles.actions}>
        <ActionButtons
          buttons={[
            {
              id: 'top-up',
              icon: 'ic-plus-outline-28',
              title: t('staking.top_up'),
              disabled: !canSign,
              onPress: info.handleTopUpPress,
            },
            {
              id: 'withdraw',
              icon: 'ic-minus-outline-28',
              title: t('staking.withdraw'),
              disabled: !canSign || info.isWithdrawDisabled,
              onPress: info.handleWithdrawalPress,
            },
          ]}
        />
      </View>
      <MovingAmounts info={info} canCollect={isKnown} />
      {hasStake && jetton}
      <Terms rows={info.infoRows} />
      {!hasStake && jetton}
      {provider && <PoolLinks links={getPoolLinks(provider, pool.address, wallet?.isTestnet)} />}
    </>
  );
}

/**
 * Labels are the row keys and tag titles the keys within a row, so each must be unique at its
 * level. Rows without tags fall back to an empty array and get no marks.
 */
const Terms = ({ rows }: { rows: PoolInfoSummary['infoRows'] }) => (
  <>
    <List>
      {rows.map(({ label, value, tags = [] }) => (
        <Row
          key={label}
          label={label}
          mark={tags.map(({ title, type }) => (
            <Tag key={title} type={type}>
              {title}
            </Tag>
          ))}
        >
          <Value>{value}</Value>
        </Row>
      ))}
    </List>
    <Text type="body2" color="textTertiary" style={styles.note.static}>
      {t('staking.details.note')}
    </Text>
  </>
);

const styles = Steezy.create({
  actions: { paddingHorizontal: 16 },
  note: { marginTop: -4, marginBottom: 16, marginHorizontal: 17 },
});
