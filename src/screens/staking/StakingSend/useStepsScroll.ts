/*
 * Keeps one scroll offset per staking step and derives from them the offset of the step on screen.
 */
import { useAnimatedScrollHandler, useDerivedValue, useSharedValue } from 'react-native-reanimated';

export enum StakingSendSteps {
  AMOUNT = 'AMOUNT',
  CONFIRM = 'CONFIRM',
}

export type StepScroll = ReturnType<typeof useAnimatedScrollHandler>;

/** How far the current step has scrolled, for the bar above the steps. */
export function useStepsScroll(step: StakingSendSteps) {
  // Two values, so scrolling one step leaves the other's offset as it was when the user goes back.
  const amount = useSharedValue(0);
  const confirm = useSharedValue(0);
  const isAmount = step === StakingSendSteps.AMOUNT;
  return {
    top: useDerivedValue(() => (isAmount ? amount.value : confirm.value), [isAmount]),
    onAmountScroll: useAnimatedScrollHandler(({ contentOffset }) => amount.set(contentOffset.y)),
    onConfirmScroll: useAnimatedScrollHandler(({ contentOffset }) => confirm.set(contentOffset.y)),
  };
}
