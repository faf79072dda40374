import type { StyleProp } from '@verdane/uikit';
import { type ReactNode, useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { AnimatedView } from './primitives';

interface TransitionOpacityProps {
  children?: ReactNode;
  isVisible: boolean;
  /** Keeps hidden content in the layout. */
  alwaysShown?: boolean;
  /** Off: the opacity starts at 1. */
  entranceAnimation?: boolean;
  duration?: number;
  style?: StyleProp;
}

/** Leaving content fades out; arriving content waits as long, so that two in one place never overlap. */
export function TransitionOpacity(props: TransitionOpacityProps) {
  const { children, isVisible, alwaysShown, entranceAnimation = true, duration = 150, style } = props;
  const [isShown, setShown] = useState(false);
  const opacity = useSharedValue(entranceAnimation ? 0 : 1);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));

  useEffect(() => {
    // An animation to the value that it starts from would end at once.
    const timer = isVisible ? setTimeout(() => setShown(true), duration) : undefined;
    opacity.set(
      withTiming(isVisible ? 1 : 0, { duration }, (isFinished) => {
        if (isFinished && !isVisible) scheduleOnRN(setShown, false);
      }),
    );
    return () => clearTimeout(timer);
  }, [isVisible, duration, opacity]);

  if (!isShown && !alwaysShown) return null;
  return (
    <AnimatedView aria-hidden={!isVisible} pointerEvents={isVisible ? 'auto' : 'none'} style={[style, fade]}>
      {children}
    </AnimatedView>
  );
}
