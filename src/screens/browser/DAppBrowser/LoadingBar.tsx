import { useTheme } from '@verdane/uikit';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** Lies on the top edge of a page until that has arrived. */
export function LoadingBar({ progress }: { progress: number }) {
  const { accentBlue } = useTheme();
  const shown = useSharedValue(0);

  useEffect(() => {
    // A smaller value is another load's.
    if (shown.get() > progress) shown.set(0);
    shown.set(withTiming(progress));
  }, [progress, shown]);

  const bar = useAnimatedStyle(() => ({
    width: `${shown.value * 100}%`,
    opacity: shown.value === 1 ? 0 : 1,
  }));
  return <Animated.View style={[styles.bar, { backgroundColor: accentBlue }, bar]} />;
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, height: 3, zIndex: 1, pointerEvents: 'none' },
});
