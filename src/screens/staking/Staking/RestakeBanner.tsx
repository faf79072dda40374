/*
 * Guides the user through moving a stake from an old pool to the liquid one, in a card with three
 * numbered steps. The notifications store says whether to show it and which pool to leave;
 * getRestakeStep derives the current step from the pools and the wallet's position. The card
 * compares that step with each row's to tick finished rows and choose buttons, which open
 * StakingSend or start a top-up. Closing the card or reaching DONE turns the banner off in the
 * store for this wallet.
 */
import { Button, Icon, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { type ReactNode, useEffect } from 'react';
import { Image, LayoutAnimation, StyleSheet } from 'react-native';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { useHideableFormatter } from '@/shared/privacy/useHideableFormatter';
import { liquidTfIconSource } from '@/shared/staking/pool-logos';
import { type StakingPoolEntry, tonIconSource } from '@/shared/staking/pools';
import { StakingTransactionType, usePoolInfo } from '@/shared/staking/usePoolInfo';
import { useStakingCycle } from '@/shared/staking/useStakingCycle';
import { useNotificationsStore, type WalletNotificationsState } from '@/store/notifications/store';
import { toBN } from '@/utils/amounts/amount';
import { toTypedAmount } from '@/utils/amounts/input';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { replaceString } from '@/utils/texts/text';
import { compareAddresses } from '@/wallet/address/helpers';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useStakingState } from '@/wallet/hooks/wallet-state';
import type { AccountStakingInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';
import { getRestakeStep, RestakeSteps } from '../restake';

/** Shown once a push message has named a better pool than the wallet's. */
export function RestakeBanner({ pools }: { pools: StakingPoolEntry[] }) {
  const wallet = useWallet();
  const key = wallet?.address.ton.raw ?? '';
  const entry = useNotificationsStore(({ wallets }) => wallets[key]);
  const liquidPool = pools.find(({ implementation }) => implementation === PoolImplementationType.LiquidTF);
  // The card needs the flag, a pool to leave and a LiquidTF pool to move to. Returning here also
  // narrows the type, so RestakeCard can take liquidPool as present.
  if (!entry?.showRestakeBanner || !entry.stakingAddressToMigrateFrom || !liquidPool) return null;
  // A watch-only wallet can't sign, so the steps would lead nowhere.
  if (wallet?.isWatchOnly) return null;
  return <RestakeCard entry={entry} walletKey={key} pools={pools} liquidPool={liquidPool} />;
}

interface RestakeCardProps {
  entry: WalletNotificationsState;
  /**
   * The key under which entry was found, so hiding the card changes the same wallet's entry.
   */
  walletKey: string;
  pools: StakingPoolEntry[];
  liquidPool: StakingPoolEntry;
}

function RestakeCard({ entry, walletKey, pools, liquidPool }: RestakeCardProps) {
  const { stakingAddressToMigrateFrom: migrateFrom, bypassUnstakeStep } = entry;
  // The old pool may be missing from the list. Then position is undefined, and the unstake
  // buttons, the collect button and the wait text stay out, whatever the step.
  const oldPool = pools.find(({ address }) => compareAddresses(address, migrateFrom));
  const position = useStakingState(
    ({ stakingInfo }) => (oldPool ? stakingInfo[oldPool.address] : undefined),
    [oldPool?.address],
  );
  const { handleTopUpPress } = usePoolInfo(liquidPool);
  // Steps are compared by size and printed as row numbers, so the values of RestakeSteps must rise
  // in the order of the rows. At WAIT_FOR_WITHDRAWAL the first row is ticked, the second shows the
  // wait text, and the third's button is still tertiary, though it can be pressed.
  const step = getRestakeStep({ liquidPool, oldPool, position, bypassUnstakeStep });

  // LayoutAnimation applies to the next layout change, so it must be set up before the store
  // update that removes the card.
  const hide = useEffectEvent(() => {
    LayoutAnimation.easeInEaseOut();
    void useNotificationsStore.getState().actions.toggleRestakeBanner(walletKey, false);
  });
  // Closes the card without a tap once the last step is done. The effect also runs on mount, so a
  // card that starts at DONE is hidden too.
  useEffect(() => {
    if (step === RestakeSteps.DONE) hide();
  }, [step]);

  const apy = `APY ${liquidPool.apy.toFixed(2)}%`;
  return (
    <View style={styles.card}>
      <Pictures />
      <TouchableOpacity style={styles.close} accessibilityLabel={t('accessibility.close')} onPress={hide}>
        <Icon name="ic-xmark-outline-28" color="iconSecondary" />
      </TouchableOpacity>
      <Text type="h3" role="heading">
        {replaceString(t('restake_banner.title'), '%apy', (_, index) => (
          <Text key={index} type="h3" color="accentBlue">
            {apy}
          </Text>
        ))}
      </Text>
      <RestakeStep
        id={RestakeSteps.UNSTAKE}
        text={t('restake_banner.unstake_step')}
        completed={step > RestakeSteps.UNSTAKE}
      >
        {step === RestakeSteps.UNSTAKE && oldPool && <UnstakeButtons pool={oldPool} />}
      </RestakeStep>
      <RestakeStep
        id={RestakeSteps.WAIT_FOR_WITHDRAWAL}
        text={
          step === RestakeSteps.WAIT_FOR_WITHDRAWAL && oldPool ? (
            <WaitText pool={oldPool} position={position} />
          ) : (
            t('restake_banner.wait_step')
          )
        }
        completed={step > RestakeSteps.WAIT_FOR_WITHDRAWAL}
      >
        {step <= RestakeSteps.WAIT_FOR_WITHDRAWAL && oldPool && isReady(position) && (
          <CollectButton pool={oldPool} />
        )}
      </RestakeStep>
      <RestakeStep
        id={RestakeSteps.STAKE_INTO_TONSTAKERS}
        text={t('restake_banner.stake_into_step')}
        completed={step > RestakeSteps.STAKE_INTO_TONSTAKERS}
      >
        <Button
          size="small"
          color={step === RestakeSteps.STAKE_INTO_TONSTAKERS ? 'primary' : 'tertiary'}
          title={t('restake_banner.stake_into_tonstakers_action')}
          onPress={handleTopUpPress}
        />
      </RestakeStep>
    </View>
  );
}

/**
 * Zero is not enough: there must be something to collect. The card tests this during UNSTAKE as
 * well as while waiting, so coins that are ready can be taken before the rest is unstaked.
 */
const isReady = (position?: AccountStakingInfo) => toBN(position?.ready_withdraw).gt(0);

function UnstakeButtons({ pool }: { pool: StakingPoolEntry }) {
  const nav = useNavigation();
  const { format } = useHideableFormatter();
  const { address: poolAddress, balance } = pool;
  // A TF pool only pays out the whole stake, so there is no amount to enter.
  const isWhole = pool.implementation === PoolImplementationType.Tf;
  const { WITHDRAWAL, WITHDRAWAL_CONFIRM } = StakingTransactionType;
  if (!balance) return null;
  return (
    <>
      <Button
        size="small"
        title={t('restake_banner.unstake_action_all', { amount: format(balance, { currency: 'TON' }) })}
        onPress={() =>
          nav.push(
            'StakingSend',
            isWhole
              ? { poolAddress, transactionType: WITHDRAWAL_CONFIRM }
              : { poolAddress, transactionType: WITHDRAWAL, amount: toTypedAmount(balance, 9, true) },
          )
        }
      />
      {!isWhole && (
        <Button
          size="small"
          color="tertiary"
          title={t('restake_banner.unstake_action_manual')}
          onPress={() => nav.push('StakingSend', { poolAddress, transactionType: WITHDRAWAL })}
        />
      )}
    </>
  );
}

/**
 * Leads to the same confirmation as a TF pool's unstake button, again without an amount.
 */
function CollectButton({ pool }: { pool: StakingPoolEntry }) {
  const nav = useNavigation();
  const transactionType = StakingTransactionType.WITHDRAWAL_CONFIRM;
  return (
    <Button
      size="small"
      title={t('restake_banner.wait_step_collect')}
      onPress={() => nav.push('StakingSend', { poolAddress: pool.address, transactionType })}
    />
  );
}

/** Apart from the card, so that a tick renders only this text. */
function WaitText({ pool, position }: { pool: StakingPoolEntry; position?: AccountStakingInfo }) {
  // Coins ready to collect take precedence over the cycle. The hook still runs then, as hooks must
  // on every render, but its result goes unused. Otherwise cooldown comes before the countdown.
  const isWaiting = !isReady(position);
  const { isCooldown, formattedDuration } = useStakingCycle(pool.cycle_end, isWaiting);
  if (!isWaiting) return t('restake_banner.wait_step_withdraw');
  if (isCooldown) return t('restake_banner.wait_step_cooldown');
  return replaceString(t('restake_banner.wait_step_pending'), '%duration', (_, index) => (
    <Text key={index} type="body2" style={digits}>
      {formattedDuration}
    </Text>
  ));
}

interface RestakeStepProps {
  id: RestakeSteps;
  text: ReactNode;
  completed: boolean;
  /** Buttons. */
  children?: ReactNode;
}

/**
 * The tick and the buttons are independent: the card passes completed and children separately, and
 * a false child renders nothing.
 */
function RestakeStep({ id, text, completed, children }: RestakeStepProps) {
  return (
    <View style={styles.step}>
      <Text type="body2" color="textSecondary" style={styles.number.static}>
        {id}.
      </Text>
      <View style={styles.stepBody}>
        <View style={styles.stepText}>
          <Text type="body2" style={styles.grow.static}>
            {text}
          </Text>
          {completed && <Icon name="ic-donemark-28" color="accentGreen" />}
        </View>
        {children}
      </View>
    </View>
  );
}

/**
 * Decoration, so it is hidden from screen readers. The ring has the card's background colour and
 * overlaps the first picture by 15, which leaves a visible gap between the two. Its radius of 35
 * is the picture's 32 plus the border's 3.
 */
const Pictures = () => (
  <View style={styles.pictures} aria-hidden>
    <Image source={tonIconSource} style={styles.picture.static} />
    <View style={styles.ring}>
      <Image source={liquidTfIconSource} style={styles.picture.static} />
    </View>
  </View>
);

/**
 * Digits of equal width keep the text from shifting as the countdown ticks.
 */
const { digits } = StyleSheet.create({ digits: { fontVariant: ['tabular-nums'] } });

const styles = Steezy.create(({ colors, corners }) => ({
  card: {
    gap: 16,
    marginHorizontal: 16,
    marginBottom: 16,
    padding: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pictures: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 64, height: 64, borderRadius: 32 },
  ring: {
    marginLeft: -15,
    borderWidth: 3,
    borderRadius: 35,
    borderColor: colors.backgroundContent,
    backgroundColor: colors.backgroundContent,
  },
  step: { flexDirection: 'row' },
  number: { width: 24 },
  stepBody: { flex: 1, gap: 8, alignItems: 'flex-start' },
  stepText: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 8 },
  grow: { flex: 1 },
}));
