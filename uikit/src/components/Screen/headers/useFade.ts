import { useEffect, useRef } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** Fades with every change; what is there from the start has nothing to fade. */
export function useFade(isVisible: boolean) {
  const opacity = useSharedValue(isVisible ? 1 : 0);
  const wasVisible = useRef(isVisible);

  useEffect(() => {
    if (wasVisible.current === isVisible) return;
    wasVisible.current = isVisible;
    opacity.set(withTiming(isVisible ? 1 : 0));
  }, [isVisible, opacity]);

  return useAnimatedStyle(() => ({ opacity: opacity.value }));
}
