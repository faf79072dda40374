import { memo } from 'react';
import Animated from 'react-native-reanimated';
import { useAnimatedKeyboardHeight } from './useAnimatedKeyboardHeight';

/** Keeps what stands above it clear of the on-screen keyboard. */
export const KeyboardSpacer = memo(function KeyboardSpacer() {
  const { spacerStyle } = useAnimatedKeyboardHeight();
  return <Animated.View style={spacerStyle} />;
});
