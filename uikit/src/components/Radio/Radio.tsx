/*
 * Draws a ring with a dot in it. One value between 0 and 1 follows `isSelected` and drives both
 * the ring's colour and the dot's opacity, so the two change together.
 */
import { memo } from 'react';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { Steezy } from '../../steezy/steezy';
import { useTheme } from '../../theme/ThemeProvider';
import { useTimedValue } from '../../utils/useTimedValue';

export interface RadioProps {
  isSelected: boolean;
  disabled?: boolean;
}

/** Shows a row's state; the row around it takes the press and tells screen readers. */
export const Radio = memo(function Radio({ isSelected, disabled = false }: RadioProps) {
  const { accentBlue, iconTertiary } = useTheme();
  // Starts at its target, so a radio that is selected when first drawn does not fade in.
  const selection = useTimedValue(isSelected ? 1 : 0, 75);
  const ringStyle = useAnimatedStyle(() => ({
    borderColor: interpolateColor(selection.value, [0, 1], [iconTertiary, accentBlue]),
  }));
  const dotStyle = useAnimatedStyle(() => ({ opacity: selection.value }));
  // The opacity for `disabled` sits on the ring and so dims the dot inside it as well.
  const style = Steezy.useStyle([styles.ring, disabled && styles.disabled]);

  return (
    <Animated.View aria-hidden style={[style, ringStyle]}>
      <Animated.View style={[dot, { backgroundColor: accentBlue }, dotStyle]} />
    </Animated.View>
  );
});

/**
 * The border takes 2 on each side of the ring's 24, so 20 remain and the dot has 5 around it.
 */
const dot = { width: 10, height: 10, borderRadius: 5 };

const styles = Steezy.create({
  ring: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.3 },
});
