/*
 * Takes the TON amount for a deposit or a withdrawal and holds back the continue button until that
 * amount is acceptable. The parent owns the amount; this step parses it and works out the limits
 * again on each render. The same limits go to the input and to isAmountReady, so the field and the
 * button judge by one set of numbers. Below the input, a withdrawal shows the next cycle, and a
 * deposit shows rewards that follow the typing.
 */
import { Steezy, useAnimatedKeyboardHeight, View } from '@verdane/uikit';
import type { Dispatch, SetStateAction } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { BottomButtonWrap, BottomButtonWrapHelper } from '@/legacy-uikit/BottomButtonWrap';
import { Button } from '@/legacy-uikit/Button';
import { List } from '@/legacy-uikit/List/List';
import { StepScrollView } from '@/legacy-uikit/StepView/StepScrollView';
import { Text } from '@/legacy-uikit/Text';
import { AmountInput } from '@/shared/components/AmountInput/AmountInput';
import type { AmountValue } from '@/shared/components/AmountInput/useAmountField';
import { useAreAmountsHidden } from '@/shared/privacy/AlwaysShowAmounts';
import { STARS, useHideableFormatter } from '@/shared/privacy/useHideableFormatter';
import { useStepFocus } from '@/shared/recipient/useStepFocus';
import type { PoolInfoSummary } from '@/shared/staking/usePoolInfo';
import { useTokenPrice } from '@/shared/tokens/useTokenPrice';
import { Row, Value } from '@/shared/transfer/TransferList';
import { asPlainAmount, type BigNumber, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { stakingFormatter } from '@/utils/amounts/formatter';
import { parseLocaleNumber } from '@/utils/amounts/input';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBalancesState } from '@/wallet/hooks/wallet-state';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { getAmountLimits, getYearlyReward, isAmountReady } from './amounts';
import { NextCycle } from './NextCycle';
import type { StepScroll } from './useStepsScroll';

interface AmountStepProps {
  active: boolean;
  pool: PoolInfo;
  info: PoolInfoSummary;
  isWithdrawal: boolean;
  /**
   * Holds the text as typed in `value`, which has to be parsed before any arithmetic.
   */
  amount: AmountValue;
  setAmount: Dispatch<SetStateAction<AmountValue>>;
  /**
   * Disables the input and puts the button into its loading state, so the amount can't be edited
   * while the parent prepares the order.
   */
  isPreparing: boolean;
  onContinue(): void;
  onScroll: StepScroll;
}

export function AmountStep(props: AmountStepProps) {
  const { active, pool, info, isWithdrawal, amount, isPreparing } = props;
  // Without a wallet this is false, so isAmountReady gets a definite boolean.
  const isLockup = useWallet()?.isLockup ?? false;
  const ton = useBalancesState((state) => state.ton);
  const { fiat } = useTokenPrice(CryptoCurrencies.Ton);
  const { format } = useHideableFormatter();
  const field = useStepFocus(active);
  const { keyboardHeightStyle } = useAnimatedKeyboardHeight();

  // The input receives `max` as its balance, so it works against the limit for the chosen
  // direction and not the raw wallet balance. A `missing` amount, when there is one, becomes the
  // input's problem text.
  const limits = getAmountLimits({ pool, isWithdrawal, ton, staked: info.stakedTon });
  // BigNumber can't read a decimal comma: "1,5" would become NaN. The text is therefore normalised
  // by locale first, and this one parsed value serves both the button check and the rewards.
  const entered = asPlainAmount(toBN(parseLocaleNumber(amount.value)));

  // The keyboard style sits on the container, so it affects the scroll view and the button
  // together. Moving it to the scroll view would leave the button out.
  return (
    <Animated.View style={[container, keyboardHeightStyle]}>
      <StepScrollView active={active} onScroll={props.onScroll}>
        <View style={styles.content}>
          <View style={styles.input}>
            <AmountInput
              innerRef={field}
              amount={amount}
              setAmount={props.setAmount}
              balance={limits.max}
              minAmount={limits.min}
              problem={
                limits.missing && t('staking.missing', { amount: format(limits.missing, { decimals: 9 }) })
              }
              decimals={9}
              currencyTitle="TON"
              fiatRate={fiat}
              hideSwap
              disabled={isPreparing}
            />
          </View>
          {isWithdrawal ? <NextCycle pool={pool} /> : <Rewards pool={pool} info={info} added={entered} />}
        </View>
        <BottomButtonWrapHelper />
      </StepScrollView>
      <BottomButtonWrap>
        <Button
          disabled={!isAmountReady(entered, limits, isLockup)}
          isLoading={isPreparing}
          onPress={props.onContinue}
        >
          {t('continue')}
        </Button>
      </BottomButtonWrap>
    </Animated.View>
  );
}

interface RewardsProps {
  pool: PoolInfo;
  info: PoolInfoSummary;
  /**
   * The parsed input, not yet part of any stake; it counts only towards the "after top up" row.
   */
  added: PlainAmount;
}

/** What a year in the pool brings, with and without the entered amount. */
function Rewards({ pool, info, added }: RewardsProps) {
  const areAmountsHidden = useAreAmountsHidden();
  // A deposit still on its way counts as staked in both rows. With 100 staked, 20 pending and 5
  // entered, the current reward is worked out on 120 and the one after top-up on 125.
  const staked = toBN(info.stakedTon).plus(info.pendingDeposit.amount);
  // Hiding amounts replaces only the figure with stars; the translated wording around it stays
  // readable.
  const describe = (amount: BigNumber) => {
    const reward = stakingFormatter.format(getYearlyReward(pool, amount));
    return t('staking.rewards.value', { value: areAmountsHidden ? STARS : reward });
  };
  return (
    <View>
      <Text role="heading" variant="label1" style={title}>
        {t('staking.rewards.title')}
      </Text>
      <List indent={false}>
        <Row label={t('staking.rewards.after_top_up')}>
          <Value>{describe(staked.plus(added))}</Value>
        </Row>
        <Row label={t('staking.rewards.current')}>
          <Value>{describe(staked)}</Value>
        </Row>
      </List>
    </View>
  );
}

/**
 * These two styles go to the Reanimated view and the legacy Text, while the Steezy ones below go
 * to uikit views.
 */
const { container, title } = StyleSheet.create({
  container: { flex: 1 },
  title: { marginBottom: 12 },
});

const styles = Steezy.create({
  content: { paddingHorizontal: 16, gap: 16 },
  input: { height: 208 },
});
