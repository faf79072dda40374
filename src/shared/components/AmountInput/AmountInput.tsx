import { ns, Steezy, type TextInputRef, TouchableOpacity, useMergeRefs, View } from '@verdane/uikit';
import { memo, type ReactNode, type Ref, useEffect, useRef } from 'react';
import { Pressable } from 'react-native';
import { t } from '@/i18n/translator';
import { useIsStepActive } from '@/legacy-uikit/StepView/StepView';
import { Text } from '@/legacy-uikit/Text';
import { unscrollable } from '@/platform/views/clipping';
import { textField } from '@/platform/views/text-field';
import { Toast } from '@/store/toast';
import type { PlainAmount } from '@/utils/amounts/amount';
import { applyEdit, type Edit } from '@/utils/amounts/edit';
import { useWalletCurrency } from '@/wallet/hooks/prices';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { AdviceRow } from './AdviceRow';
import { LargeAmount } from './LargeAmount';
import { SwapButton } from './SwapButton';
import { type AmountFieldOptions, useAmountField } from './useAmountField';

export interface AmountInputProps extends AmountFieldOptions {
  /** Stands in for the fiat currency's code. */
  customCurrency?: (size: 'large' | 'small') => ReactNode;
  minAmount?: PlainAmount;
  /** Shows whatever is entered, in place of the advice. */
  problem?: string;
  withMaxButton?: boolean;
  /** Leaves out the round button; the pill still swaps. */
  hideSwap?: boolean;
  /** Leaves room for a selector that the caller lays over the top. */
  withCoinSelector?: boolean;
  /** The balance isn't known, so there is no MAX, and no word on what would remain. */
  hideBalance?: boolean;
  /** Typing is ignored; MAX and the swap still work. */
  disabled?: boolean;
  innerRef?: Ref<TextInputRef>;
  onFocus?: () => void;
  /** The keyboard's key for going on. */
  onSubmit?: () => void;
}

/** Enters an amount of one token, in its units or in a second currency. Fills its parent. */
export const AmountInput = memo(function AmountInput(props: AmountInputProps) {
  const { currencyTitle, decimals, customCurrency, hideSwap, withCoinSelector, disabled = false } = props;
  const isLockup = useWallet()?.isLockup;
  const fiatCode = useWalletCurrency().toUpperCase();
  // On a later step the user is confirming the amount.
  const isSettled = !useIsStepActive() || disabled;
  const field = useAmountField(props, isSettled);
  const input = useRef<TextInputRef>(null);
  const inputRef = useMergeRefs(input, props.innerRef);

  // A phone's text field doesn't tell its text to whoever holds the ref.
  useEffect(() => {
    if (input.current) Object.assign(input.current, { value: field.text });
  }, [field.text]);

  const label = field.isFiat ? (customCurrency?.('large') ?? fiatCode) : currencyTitle;
  const secondaryLabel = field.isFiat ? currencyTitle : (customCurrency?.('small') ?? fiatCode);

  const handleEdit = (edit: Edit) => {
    if (isSettled) return;
    const text = applyEdit(edit, decimals, typeof label === 'string' ? label : '');
    if (text === null) Toast.fail(t('transfer_deeplink_amount_error'));
    else field.enter(text);
  };

  return (
    <View style={styles.container} {...textField.keepsFocus}>
      <View style={[styles.box, unscrollable]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={styles.area.static}
          onPress={() => input.current?.focus()}
        >
          <View style={[styles.space, withCoinSelector && styles.selector]} />
          <LargeAmount
            text={field.text}
            label={label}
            inputRef={inputRef}
            onEdit={handleEdit}
            onFocus={props.onFocus}
            onSubmit={props.onSubmit}
          />
          {field.hasFiat && (
            <TouchableOpacity
              style={styles.pill}
              accessibilityHint={t('accessibility.swap_currencies')}
              onPress={field.swap}
            >
              <Text color="foregroundSecondary" textAlign="center" style={styles.pillText.static}>
                {field.secondaryText} {typeof secondaryLabel === 'string' && secondaryLabel}
              </Text>
              {typeof secondaryLabel !== 'string' && secondaryLabel}
            </TouchableOpacity>
          )}
          <View style={styles.space} />
        </Pressable>
        {field.hasFiat && !hideSwap && (
          <View style={styles.swap}>
            <SwapButton onPress={field.swap} />
          </View>
        )}
      </View>
      {!isLockup && !props.hideBalance && <AdviceRow {...props} onMax={field.toggleMax} />}
    </View>
  );
});

const styles = Steezy.create(({ colors, corners }) => ({
  container: { flexGrow: 1, flexShrink: 1 },
  box: {
    flexGrow: 1,
    overflow: 'hidden',
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  area: { flexGrow: 1, alignItems: 'center', padding: ns(16), cursor: 'auto' },
  space: { flexGrow: 1 },
  // A little below the middle, and never beneath the selector.
  selector: { flexBasis: ns(20), minHeight: ns(48) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    marginTop: 8,
    paddingVertical: 7,
    paddingHorizontal: 15,
    borderRadius: ns(20),
    borderWidth: 1,
    borderColor: colors.buttonTertiaryBackground,
  },
  pillText: { flexShrink: 1 },
  swap: { position: 'absolute', top: ns(16), right: ns(16) },
}));
