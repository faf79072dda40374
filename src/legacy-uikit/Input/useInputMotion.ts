/*
 * Turns the yes-or-no states of a field into animated styles. Each state, or pair of states, sets
 * a timed value moving towards 0 or 1, and the styles read that value as an opacity or as a
 * position between two sizes or colours.
 */
import { useTimedValue } from '@verdane/uikit';
import { interpolate, interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { nfs, ns } from '@/utils/scaling';
import { useTheme } from '../theme/ThemeProvider';

const FocusedInputBorderWidth = ns(1.5);
/**
 * The label runs between these two sizes while its top runs between the two below, both led by the
 * same value, so they arrive together.
 */
const LARGE_LABEL_FONT_SIZE = nfs(16);
const SMALL_LABEL_FONT_SIZE = nfs(12);
const LARGE_LABEL_TOP = ns(20);
const SMALL_LABEL_TOP = ns(8);
const ANIM_DURATION = 100;
const COLOR_DURATION = 150;
const ERROR_TINT = 'rgba(255, 71, 102, 0.08)';

interface Look {
  isFocused: boolean;
  isFailed: boolean;
  isSuccessful: boolean;
  hasValue: boolean;
  hasLabel: boolean;
}

/**
 * Width and opacity grow together: at a progress of 0.5 the border is half as wide and half as
 * opaque.
 */
function useOutline(isOn: boolean, color: string, fill = 'transparent') {
  const progress = useTimedValue(isOn ? 1 : 0, COLOR_DURATION);
  return useAnimatedStyle(() => ({
    opacity: progress.value,
    borderWidth: progress.value * FocusedInputBorderWidth,
    borderColor: color,
    backgroundColor: fill,
  }));
}

/** The animated styles of an `Input`. */
export function useInputMotion({ isFocused, isFailed, isSuccessful, hasValue, hasLabel }: Look) {
  const { accentPrimary, accentNegative, accentPositive, foregroundSecondary } = useTheme().colors;
  // Text raises the label, focus alone doesn't.
  const isFloating = hasLabel && hasValue;
  const float = useTimedValue(isFloating ? 1 : 0, ANIM_DURATION);
  // The label takes the positive colour only while raised; over an empty field it goes back to the
  // secondary one.
  const praise = useTimedValue(isFloating && isSuccessful ? 1 : 0, COLOR_DURATION);
  const empty = useTimedValue(hasValue ? 0 : 1, ANIM_DURATION);
  const clearable = useTimedValue(isFocused && hasValue ? 1 : 0, ANIM_DURATION);

  // The hooks inside this object run in the order written on every render, so none of them may be
  // put behind a condition.
  return {
    focusOutline: useOutline(isFocused, accentPrimary),
    failOutline: useOutline(isFailed, accentNegative, ERROR_TINT),
    successOutline: useOutline(isFocused && isSuccessful, accentPositive),
    labelLayer: useAnimatedStyle(() => ({
      paddingTop: interpolate(float.value, [0, 1], [LARGE_LABEL_TOP, SMALL_LABEL_TOP]),
    })),
    label: useAnimatedStyle(() => ({
      fontSize: interpolate(float.value, [0, 1], [LARGE_LABEL_FONT_SIZE, SMALL_LABEL_FONT_SIZE]),
      color: interpolateColor(praise.value, [0, 1], [foregroundSecondary, accentPositive]),
    })),
    /** Makes room for the raised label; the field keeps its height. */
    textShift: useAnimatedStyle(() => ({ transform: [{ translateY: float.value * 8 }] })),
    whileEmpty: useAnimatedStyle(() => ({ opacity: empty.value })),
    whileClearable: useAnimatedStyle(() => ({ opacity: clearable.value })),
  };
}
