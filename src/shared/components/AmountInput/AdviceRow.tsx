/*
 * Draws the line that goes with an amount field, with an optional MAX button and a text beside it.
 * The text is the caller's `problem` if there is one, else a problem found in the typed amount,
 * else the balance that would remain. Nothing is stored here: each render parses the amount anew,
 * and a press on MAX is left to `onMax`.
 */
import { Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { SText } from '@/legacy-uikit/Text';
import { useHideableFormatter } from '@/shared/privacy/useHideableFormatter';
import { type PlainAmount, toBN } from '@/utils/amounts/amount';
import { parseLocaleNumber } from '@/utils/amounts/input';
import type { AmountFieldOptions } from './useAmountField';

interface AdviceRowProps
  extends Pick<AmountFieldOptions, 'amount' | 'balance' | 'decimals' | 'currencyTitle'> {
  minAmount?: PlainAmount;
  problem?: string;
  withMaxButton?: boolean;
  onMax: () => void;
}

function findProblem({ amount, balance, minAmount, currencyTitle }: AdviceRowProps) {
  const typed = toBN(parseLocaleNumber(amount.value));
  // Checked before the minimum, so with a balance of 5 and a minimum of 10, typing 7 reports the
  // balance. Typing exactly the balance is no problem.
  if (typed.isGreaterThan(balance)) return t('send_screen_steps.amount.insufficient_balance');
  // Zero is let through, so an amount not yet entered isn't called too small. With a minimum of
  // 0.1, 0.05 is reported and 0.1 is not.
  if (minAmount && typed.isGreaterThan(0) && typed.isLessThan(minAmount)) {
    return t('send_screen_steps.amount.less_than_min_with_symbol', { minAmount, symbol: currencyTitle });
  }
  return null;
}

/** The MAX button, and what is wrong with the amount or what would remain. */
export function AdviceRow(props: AdviceRowProps) {
  const { amount, balance, decimals, currencyTitle, withMaxButton = true, onMax } = props;
  const { format } = useHideableFormatter();

  const problem = props.problem ?? findProblem(props);
  // Negative when more than the balance is typed, but a problem then takes the text's place.
  const remaining = toBN(balance).minus(toBN(parseLocaleNumber(amount.value)));
  // Below 1 the token's own decimals are used, since two would lose a remainder such as 0.004.
  const remainingText = format(remaining, {
    decimals: remaining.isLessThan(1) ? decimals : 2,
    postfix: currencyTitle,
  });

  return (
    <View style={styles.row}>
      {withMaxButton && (
        <Button size="small" mode={amount.all ? 'primary' : 'secondary'} onPress={onMax}>
          {t('send_screen_steps.amount.max')}
        </Button>
      )}
      <SText
        variant="body2"
        color={problem ? 'accentNegative' : 'foregroundSecondary'}
        role={problem ? 'alert' : undefined}
        numberOfLines={problem ? undefined : 1}
        textAlign="right"
        style={styles.advice}
      >
        {problem ?? t('send_screen_steps.amount.remaining', { amount: remainingText })}
      </SText>
    </View>
  );
}

/**
 * `flex: 1` gives the text the width the button leaves, where a problem may wrap over several
 * lines.
 */
const styles = Steezy.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 16 },
  advice: { flex: 1, marginLeft: 12 },
});
