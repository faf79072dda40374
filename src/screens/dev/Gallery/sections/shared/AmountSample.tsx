/*
 * Walks through entering an amount and confirming it, as two steps inside one screen. The amount
 * is held above both steps, so what is typed in the first is shown by the second. Moving between
 * steps goes through the ref of the step view, and closing goes through onClose.
 */
import { Button, Screen, Steezy, Text, View } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import {
  BottomButtonWrap,
  BottomButtonWrapHelper,
  Skeleton,
  StepScrollView,
  StepView,
  StepViewItem,
  type StepViewRef,
} from '@/legacy-uikit';
import { AmountInput } from '@/shared/components/AmountInput/AmountInput';
import { zeroAmount } from '@/shared/components/AmountInput/useAmountField';
import { asPlainAmount } from '@/utils/amounts/amount';

const balance = asPlainAmount('1234.567');

/** The last two steps of a transfer. */
export function AmountSample({ onClose }: { onClose: () => void }) {
  // Null until the step view is mounted, hence the optional calls. The header tries goBack first
  // and falls through to onClose when that returns something falsy, so goBack has to return a
  // truthy value whenever it did move a step.
  const steps = useRef<StepViewRef>(null);
  const [amount, setAmount] = useState(zeroAmount);
  return (
    <GestureHandlerRootView>
      <Screen>
        <Screen.Header title="Send" onBackPress={() => steps.current?.goBack() || onClose()} />
        <StepView ref={steps} swipeBackEnabled>
          <StepViewItem id="amount">
            <View style={styles.step}>
              <AmountInput
                amount={amount}
                setAmount={setAmount}
                balance={balance}
                decimals={9}
                currencyTitle="TON"
                fiatRate={2}
              />
              <Button title="Continue" onPress={() => steps.current?.goNext()} />
            </View>
          </StepViewItem>
          <StepViewItem id="confirm">
            {({ active }) => (
              <>
                <StepScrollView active={active}>
                  <View style={styles.step}>
                    <Text type="h3">Sending {amount.value} TON</Text>
                    <Skeleton.Line />
                  </View>
                  <BottomButtonWrapHelper />
                </StepScrollView>
                <BottomButtonWrap>
                  <Button title="Confirm" onPress={onClose} />
                </BottomButtonWrap>
              </>
            )}
          </StepViewItem>
        </StepView>
      </Screen>
    </GestureHandlerRootView>
  );
}

/**
 * The fixed height gives both steps the same size, whatever they contain.
 */
const styles = Steezy.create({ step: { height: 420, padding: 16, gap: 16 } });
