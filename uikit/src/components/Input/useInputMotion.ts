/*
 * Turns the state of a text field into animated styles for its border, error tint, label, spacing
 * and buttons. Three timed numbers follow the props, and each style is worked out from one of
 * them, so parts that share a number move in step.
 */
import { interpolate, interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { useTheme } from '../../theme/ThemeProvider';
import { useTimedValue } from '../../utils/useTimedValue';
import { InputState } from './types';

/**
 * The label shrinks around x = 150, which alone would move its left end to 150 - 150 × 0.8 = 30;
 * the shift of -30 brings it back to 0. Change the ratio, the origin and this shift together.
 */
const LABEL_TRANSLATE_X_TO = -30;
const LABEL_TRANSLATE_Y_TO = -13;
const LABEL_SCALE_RATIO = 0.8;
const TEXT_OFFSET = 8;

/** Scaled around this point, the label's left end stays in line with the text. */
export const labelOrigin = { transformOrigin: '150px 50%' };

interface Look {
  state: InputState;
  isFocused: boolean;
  hasLabel: boolean;
  hasText: boolean;
}

/** The animated styles of an `Input`. */
export function useInputMotion({ state, isFocused, hasLabel, hasText }: Look) {
  // On the way from `Unfocused` to `Invalid` the mark passes 1, so the border takes on the focus
  // colour in between. The tint is clamped, so it stays at 0 up to `Focused` and is 0.04 at 1.5.
  const { fieldActiveBorder, fieldErrorBorder } = useTheme();
  const mark = useTimedValue(state, 150, InputState.Unfocused);
  const label = useTimedValue(hasLabel && hasText ? 1 : 0, 100, 0);
  const text = useTimedValue(hasText ? 1 : 0, 100, 0);

  return {
    border: useAnimatedStyle(() => ({
      borderColor: interpolateColor(
        mark.value,
        [InputState.Unfocused, InputState.Focused, InputState.Invalid],
        ['transparent', fieldActiveBorder, fieldErrorBorder],
      ),
    })),
    errorTint: useAnimatedStyle(() => ({
      opacity: interpolate(mark.value, [InputState.Focused, InputState.Invalid], [0, 0.08], 'clamp'),
    })),
    label: useAnimatedStyle(() => ({
      transform: [
        { translateX: interpolate(label.value, [0, 1], [0, LABEL_TRANSLATE_X_TO]) },
        { translateY: interpolate(label.value, [0, 1], [0, LABEL_TRANSLATE_Y_TO]) },
        { scale: interpolate(label.value, [0, 1], [1, LABEL_SCALE_RATIO]) },
      ],
    })),
    /** Above and below the text field: together they move the text and keep the height. */
    topSpacer: useAnimatedStyle(() => ({ height: label.value * TEXT_OFFSET })),
    bottomSpacer: useAnimatedStyle(() => ({ marginBottom: -label.value * TEXT_OFFSET })),
    whileEmpty: useAnimatedStyle(() => ({ opacity: 1 - text.value })),
    whileClearable: useAnimatedStyle(() => ({ opacity: isFocused ? text.value : 0 })),
  };
}
