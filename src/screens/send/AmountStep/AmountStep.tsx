/*
 * The step of sending in which the amount is typed and, on TON, the coin is chosen. The amount,
 * asset and balance come from the parent, and changes go back through its callbacks; only the
 * field's focus and the keyboard's height are handled here. The button and the keyboard's submit
 * key both lead to onContinue, under the same conditions.
 */
import { ns, Steezy, useAnimatedKeyboardHeight, View } from '@verdane/uikit';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { Tag } from '@/legacy-uikit/Tag';
import { AmountInput } from '@/shared/components/AmountInput/AmountInput';
import type { AmountFieldOptions } from '@/shared/components/AmountInput/useAmountField';
import type { SendRecipient } from '@/shared/recipient/types';
import { useStepFocus } from '@/shared/recipient/useStepFocus';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { SendAsset } from '@/wallet/model/TokenType';
import { isAmountReady } from '../amounts';
import { CoinDropdown } from './CoinDropdown';

/**
 * Extending SendAsset lets the whole props object be passed to CoinDropdown as the current asset.
 */
interface AmountStepProps extends SendAsset, AmountFieldOptions {
  active: boolean;
  recipient: SendRecipient | null;
  /** The fee is being estimated. */
  isPreparing: boolean;
  onChangeCurrency(asset: SendAsset): void;
  onContinue(): void;
}

export function AmountStep(props: AmountStepProps) {
  const { recipient, amount, balance, decimals, currencyTitle, isPreparing } = props;
  const isLockup = useWallet()?.isLockup ?? false;
  const field = useStepFocus(props.active);
  const { keyboardHeightStyle } = useAnimatedKeyboardHeight();
  const { bottom } = useSafeAreaInsets();
  const isReady = isAmountReady(props, isLockup);
  // Must stay below the hooks: the recipient may turn from null to a value between renders, and
  // the number of hooks may not change with it.
  if (!recipient) return null;

  const changeCurrency = (asset: SendAsset) => {
    props.onChangeCurrency(asset);
    // Choosing a coin takes the focus from the field; giving it back lets the user type on at
    // once.
    field.current?.focus();
  };

  // The keyboard's style comes last, so what it sets wins over the padding, which is otherwise the
  // inset plus 16: 50 for an inset of 34. On Tron the balance is hidden and a fixed tag replaces
  // the dropdown. The coin's layer spans the full width, and box-none lets touches beside the
  // dropdown reach the input.
  return (
    <Animated.View style={[container, { paddingBottom: bottom + 16 }, keyboardHeightStyle]}>
      <View style={styles.amount}>
        <AmountInput
          innerRef={field}
          amount={amount}
          setAmount={props.setAmount}
          balance={balance}
          decimals={decimals}
          currencyTitle={currencyTitle}
          fiatRate={props.fiatRate}
          hideBalance={recipient.blockchain === 'tron'}
          disabled={isPreparing}
          onSubmit={isReady && !isPreparing ? props.onContinue : undefined}
          withCoinSelector
        />
        <View style={styles.coin} pointerEvents="box-none">
          {recipient.blockchain === 'ton' ? (
            <CoinDropdown asset={props} currencyTitle={currencyTitle} onChangeCurrency={changeCurrency} />
          ) : (
            <Tag>TRC20</Tag>
          )}
        </View>
      </View>
      <View style={styles.gap} />
      <Button disabled={!isReady} isLoading={isPreparing} onPress={props.onContinue}>
        {t('continue')}
      </Button>
    </Animated.View>
  );
}

const { container } = StyleSheet.create({
  container: { flex: 1, paddingHorizontal: 16 },
});

/**
 * The gap starts at ns(40) and can shrink to ns(12), never less, so the button doesn't touch the
 * amount.
 */
const styles = Steezy.create({
  amount: { flexGrow: 1 },
  // Gives way to the amount where a keyboard leaves little room.
  gap: { flexShrink: 1, flexBasis: ns(40), minHeight: ns(12) },
  coin: { position: 'absolute', top: 16, left: 0, right: 0, alignItems: 'center' },
});
