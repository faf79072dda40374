import { useTheme } from '@verdane/uikit';
import { useCallback } from 'react';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

/** The background of something that lies on a row and lights up with it. */
export function useBackgroundHighlighted() {
  const { backgroundContentTint, backgroundHighlighted } = useTheme();
  const isPressed = useSharedValue(false);
  const backgroundStyle = useAnimatedStyle(() => ({
    backgroundColor: isPressed.get() ? backgroundHighlighted : backgroundContentTint,
  }));
  const onPressIn = useCallback(() => isPressed.set(true), [isPressed]);
  const onPressOut = useCallback(() => isPressed.set(false), [isPressed]);
  return { backgroundStyle, onPressIn, onPressOut };
}
