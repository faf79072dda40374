/*
 * Animates a pair of opposite arrows from one shared `progress`. The hook owns the value and the
 * component turns it into an offset, so the caller holds both and passes `progress` from one to
 * the other. 0.5 is the resting place, 1 and 0 are the two ends of the slide.
 */
import { useCallback } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ns } from '@/utils/appearance/scaling';
import { useTheme } from '../theme/ThemeProvider';

export const iconArrow: ImageSourcePropType = require('./icon-arrow.png');

const AT_REST = 0.5;

/** `play` slides the arrows out, and brings them back in from the other side. */
export function useSwapArrows() {
  const progress = useSharedValue(AT_REST);
  const play = useCallback(
    (onComplete?: () => void) => {
      // A spring cut short by another `play` reports `isComplete` as false, so its `onComplete` is
      // skipped.
      const settle = withSpring(AT_REST, { damping: 15, mass: 0.2, stiffness: 100 }, (isComplete) => {
        if (isComplete && onComplete) scheduleOnRN(onComplete);
      });
      // Out to 1 in 150 ms, an instant jump to 0, then a spring back to 0.5.
      progress.set(withSequence(withTiming(1, { duration: 150 }), withTiming(0, { duration: 0 }), settle));
    },
    [progress],
  );
  return { progress, play };
}

interface SwapArrowsProps {
  progress: SharedValue<number>;
  /** How far each arrow slides. */
  travel: number;
}

export function SwapArrows({ progress, travel }: SwapArrowsProps) {
  const { colors } = useTheme();
  // With a `travel` of 20, progress 1 gives 20, 0.5 gives 0 and 0 gives -20. The second arrow sits
  // in a turned parent, so it moves the opposite way.
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (progress.get() - AT_REST) * 2 * travel }],
  }));
  const arrow = (
    <Animated.View style={slide}>
      <Image source={iconArrow} tintColor={colors.iconPrimary} style={styles.arrow} />
    </Animated.View>
  );
  return (
    <View style={styles.row} aria-hidden>
      {arrow}
      <View style={styles.turned}>{arrow}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  arrow: { width: ns(10), height: ns(16) },
  turned: { transform: [{ rotate: '180deg' }] },
});
