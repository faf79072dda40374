import { memo, type ReactNode, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export interface TransitionOpacityProps {
  children?: ReactNode;
  isVisible?: boolean;
  /** Keeps hidden content in the layout. */
  alwaysShown?: boolean;
  /** Off: the content is there from the start. */
  entranceAnimation?: boolean;
  /** Milliseconds of each fade; only the fade-in waits for `delay`. */
  duration?: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
}

export const TransitionOpacity = memo(function TransitionOpacity(props: TransitionOpacityProps) {
  const { children, isVisible, alwaysShown, entranceAnimation = true, style } = props;
  const { duration = 150, delay = 250 } = props;
  const [isMounted, setMounted] = useState(!entranceAnimation);
  const opacity = useSharedValue(entranceAnimation ? 0 : 1);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => {
    if (isVisible) {
      if (!alwaysShown) setMounted(true);
      opacity.set(withDelay(delay, withTiming(1, { duration })));
      return;
    }
    opacity.set(
      withTiming(0, { duration }, (isFinished) => {
        if (isFinished && !alwaysShown) scheduleOnRN(setMounted, false);
      }),
    );
  }, [isVisible, alwaysShown, duration, delay, opacity]);

  // The end of a fade-out may be reported after the content has been asked back.
  if (!isMounted && !isVisible && !alwaysShown) return null;
  return (
    <Animated.View style={[style, fade, !isVisible && outOfReach]} aria-hidden={!isVisible}>
      {children}
    </Animated.View>
  );
});

/** What can't be seen must not be pressed either. */
const outOfReach = { pointerEvents: 'none' } as const;
