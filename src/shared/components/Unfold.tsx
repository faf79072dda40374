import { Steezy, useTimedValue, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

const UNFOLD_MS = 300;

interface UnfoldProps {
  role?: 'alert';
  /** It was there from the start. */
  isOpen?: boolean;
  children: ReactNode;
}

/** Slides its content in from above, so that what stands below doesn't jump from under a finger. */
export function Unfold({ role, isOpen, children }: UnfoldProps) {
  const height = useSharedValue(0);
  const progress = useTimedValue(1, UNFOLD_MS, 0);
  const unfold = useAnimatedStyle(() => ({ height: height.value * progress.value, overflow: 'hidden' }));
  if (isOpen) return <View role={role}>{children}</View>;
  return (
    <Animated.View role={role} style={unfold}>
      <View style={styles.content} onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = Steezy.create({ content: { position: 'absolute', right: 0, bottom: 0, left: 0 } });
