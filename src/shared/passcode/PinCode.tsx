/*
 * Draws a passcode as a row of dots and animates the verdict on it. `PinCode` picks the colours
 * and hands over to `PasscodeDots`, which keeps the error and success flags that the ref sets.
 * Each dot turns those flags into two animated numbers: a stage that selects its colour and a pop
 * that scales it. An error ends by itself, while a success stays, so a host that uses the dots
 * again has to clear them first.
 */
import { useFocusEffect } from '@verdane/uikit';
import { type Ref, useCallback, useEffect, useImperativeHandle, useState } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { ns } from '@/utils/appearance/scaling';
import { triggerNotificationError, triggerNotificationSuccess } from '@/utils/phone/haptics';

/**
 * The entry hooks also cut the text to this length and act as soon as it is reached.
 */
export const PASSCODE_LENGTH = 4;

const STEP_MS = 100;
/** Four steps of shaking, and two of rest. */
const ERROR_MS = 6 * STEP_MS;
const SHAKE_DISTANCE = 10;

/** The colours that a dot passes through. The last is the first again, reached without passing the accent. */
const Stage = { Empty: 0, Filled: 1, Verdict: 2, Faded: 3 };

export interface PinCodeRef {
  triggerError(): void;
  /** The dots show success until `clearState`. */
  triggerSuccess(): void;
  clearState(): void;
}

type DotColors = Record<'empty' | 'filled' | 'success' | 'error', string>;

interface PinCodeProps {
  value: string;
  length?: number;
  ref?: Ref<PinCodeRef>;
}

/** The dots of a passcode. The screen checks the passcode, and gives the verdict through the ref. */
export function PinCode(props: PinCodeProps) {
  const { colors, isDark } = useTheme();
  const dotColors = {
    // The light theme's tertiary background can't be told from its page.
    empty: isDark ? colors.backgroundTertiary : colors.backgroundQuaternary,
    filled: colors.accentPrimary,
    success: colors.accentPositive,
    error: colors.accentNegative,
  };
  return <PasscodeDots {...props} colors={dotColors} />;
}

export function PasscodeDots({
  value,
  length = PASSCODE_LENGTH,
  colors,
  ref,
}: PinCodeProps & { colors: DotColors }) {
  const [isError, setError] = useState(false);
  const [isSuccess, setSuccess] = useState(false);
  const shake = useSharedValue(0);
  // `shake` runs between -1 and 1, so the row moves at most 10 points to either side.
  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: shake.value * SHAKE_DISTANCE }] }));

  useImperativeHandle(
    ref,
    () => ({
      // A second call during an error repeats the haptic and the announcement but not the shake,
      // because the effect below runs only when the flag changes.
      triggerError() {
        setError(true);
        triggerNotificationError();
        AccessibilityInfo.announceForAccessibility(t('accessibility.passcode_wrong'));
      },
      triggerSuccess() {
        setSuccess(true);
        triggerNotificationSuccess();
      },
      clearState() {
        setError(false);
        setSuccess(false);
      },
    }),
    [],
  );

  useEffect(() => {
    if (!isError) return;
    // Right, left, right and home take 400 ms; the flag drops at 600.
    shake.set(withSequence(...[1, -1, 1, 0].map((side) => withTiming(side, { duration: STEP_MS }))));
    const timer = setTimeout(() => setError(false), ERROR_MS);
    // Also runs when `clearState` or unmounting cuts the error short: the row then goes straight
    // back to its place, and no old timer can end a later error.
    return () => {
      clearTimeout(timer);
      shake.set(0);
    };
  }, [isError, shake]);

  // Longer text counts as full: 6 characters over 4 dots give 4.
  const entered = Math.min(value.length, length);
  const places = Array.from({ length }, (_, index) => index);
  return (
    <View style={styles.wrap}>
      <Animated.View
        accessible
        role="img"
        aria-label={t('accessibility.passcode_progress', { entered, length })}
        style={[styles.points, shift]}
      >
        {places.map((index) => (
          <PasscodeDot
            colors={colors}
            key={index}
            index={index}
            isActive={index < entered && !isError}
            isError={isError}
            isSuccess={isSuccess}
          />
        ))}
      </Animated.View>
    </View>
  );
}

interface PasscodeDotProps {
  colors: DotColors;
  index: number;
  isActive: boolean;
  isError: boolean;
  isSuccess: boolean;
}

const ease = (target: number) => withTiming(target, { duration: STEP_MS, easing: Easing.ease });
const blend = (target: number) => withTiming(target, { duration: STEP_MS, easing: Easing.linear });

function PasscodeDot({ colors, index, isActive, isError, isSuccess }: PasscodeDotProps) {
  const { empty, filled, success, error } = colors;
  const pop = useSharedValue(0);
  const stage = useSharedValue(Stage.Empty);

  useFocusEffect(useCallback(() => void stage.set(Stage.Empty), [stage]));

  useEffect(() => {
    // A dot that becomes active grows to 1.33 of its size in 100 ms, holds for 100 and shrinks
    // back in 100. A success makes the filled dots pop again.
    pop.set(isActive || isSuccess ? withSequence(ease(1), withDelay(STEP_MS, ease(0))) : ease(0));
  }, [isActive, isSuccess, pop]);

  useEffect(() => {
    if (isError) {
      // The dots fade from right to left.
      const wait = STEP_MS * Math.max(PASSCODE_LENGTH - 1 - index, 0);
      // Of four dots the last starts to fade at 100 ms and the first at 400. The first is done at
      // 500, before the error ends at 600.
      stage.set(withSequence(blend(Stage.Verdict), withDelay(wait, blend(Stage.Faded))));
      return;
    }
    // `Faded` looks like `Empty` but lies at the far end of the scale. A blend from 3 down to 0
    // would run back through the error colour and the accent, so the stage jumps to 0 first.
    if (stage.get() === Stage.Faded) stage.set(Stage.Empty);
    if (isSuccess) stage.set(blend(Stage.Verdict));
    else stage.set(blend(isActive ? Stage.Filled : Stage.Empty));
  }, [index, isActive, isError, isSuccess, stage]);

  const verdict = isSuccess ? success : error;
  const look = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(stage.value, [0, 1, 2, 3], [empty, filled, verdict, empty]),
    transform: [{ scale: 1 + 0.33 * pop.value }],
  }));
  return <Animated.View style={[styles.point, look]} />;
}

const styles = StyleSheet.create({
  wrap: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  points: { width: ns(96), flexDirection: 'row', justifyContent: 'space-between', zIndex: 1 },
  point: { width: ns(12), height: ns(12), borderRadius: ns(6) },
});
