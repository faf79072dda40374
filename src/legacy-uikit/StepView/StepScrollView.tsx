import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';

interface StepScrollViewProps extends ComponentProps<typeof Animated.ScrollView> {
  active: boolean;
}

/** The scrolling content of one step. A tap on the status bar scrolls only the active one. */
export function StepScrollView({ active, ...props }: StepScrollViewProps) {
  return (
    <Animated.ScrollView
      scrollsToTop={active}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      {...props}
    />
  );
}
