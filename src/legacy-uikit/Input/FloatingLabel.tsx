/*
 * Draws a label that shrinks and moves up when the field is in use, and shifts the field's text
 * down to make room. Two timed values run the animation: one for the position and size, the other
 * for the colour. The parent decides both states, and nothing is stored here.
 */
import { Steezy, useTimedValue } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { interpolate, interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { nfs, ns } from '@/utils/appearance/scaling';
import { AnimatedView } from '../primitives';
import { Text } from '../Text';
import { useTheme } from '../theme/ThemeProvider';

const RISE_MS = 100;
const COLOR_MS = 150;
/**
 * The two end states of the label. Halfway through the rise, its size and offset are the mean of
 * the two.
 */
const LARGE = { fontSize: nfs(16), top: ns(20) };
const SMALL = { fontSize: nfs(12), top: ns(8) };

interface FloatingLabelProps {
  label: string;
  /**
   * Set by the parent; the label doesn't look at the text itself.
   */
  isRaised: boolean;
  isSuccessful: boolean;
  /** How wide the buttons are that stand beside the label until it rises. */
  buttonsWidth: number;
  /** The text field. */
  children: ReactNode;
}

/** Stands in the field as its placeholder, and above the text once there is one. The field keeps its height. */
export function FloatingLabel({ label, isRaised, isSuccessful, buttonsWidth, children }: FloatingLabelProps) {
  const { accentPositive, foregroundSecondary } = useTheme().colors;
  const rise = useTimedValue(isRaised ? 1 : 0, RISE_MS);
  // Success colours the label just while it is raised, so an empty field shows its placeholder in
  // the normal colour.
  const praise = useTimedValue(isRaised && isSuccessful ? 1 : 0, COLOR_MS);

  const layer = useAnimatedStyle(() => ({
    paddingTop: interpolate(rise.value, [0, 1], [LARGE.top, SMALL.top]),
  }));
  const text = useAnimatedStyle(() => ({
    fontSize: interpolate(rise.value, [0, 1], [LARGE.fontSize, SMALL.fontSize]),
    color: interpolateColor(praise.value, [0, 1], [foregroundSecondary, accentPositive]),
  }));
  // A transform moves the text without touching the layout, which is what keeps the height
  // constant. At half the rise the shift is 4.
  const makeRoom = useAnimatedStyle(() => ({ transform: [{ translateY: rise.value * 8 }] }));

  // While lowered, the label ends before the buttons; raised, it falls back to right: 0 and may
  // use the full width above them. It is hidden from screen readers, so the field has to carry its
  // own accessible name.
  return (
    <>
      <AnimatedView aria-hidden style={[styles.layer, !isRaised && { right: buttonsWidth }, layer]}>
        <Text animated numberOfLines={1} style={text}>
          {label}
        </Text>
      </AnimatedView>
      <AnimatedView style={makeRoom}>{children}</AnimatedView>
    </>
  );
}

/**
 * The layer covers the whole field, so without pointerEvents set to none it could take the taps
 * meant for the input.
 */
const styles = Steezy.create({
  layer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    paddingHorizontal: 16,
    pointerEvents: 'none',
  },
});
