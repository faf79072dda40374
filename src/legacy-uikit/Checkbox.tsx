/*
 * Draws an animated tick box, alone or wrapped in a touchable. The view part has no press
 * handling, so a row that is itself pressable can show it and pass in its own press state. Neither
 * part stores whether it is checked: a press calls onChange, and the look changes once the parent
 * passes a new checked value.
 */
import { Icon, Steezy, TouchableOpacity, useTimedValue } from '@verdane/uikit';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated';
import { isAndroid } from '@/utils/appearance/scaling';
import { AnimatedView } from './primitives';
import { useTheme } from './theme/ThemeProvider';

interface CheckboxViewProps {
  checked?: boolean;
  /** The box dims while the row that holds it is pressed. */
  isPressedListItem?: SharedValue<boolean>;
}

export function CheckboxView({ checked, isPressedListItem }: CheckboxViewProps) {
  const { accentPrimary, iconTertiary } = useTheme().colors;
  // One progress value from 0 to 1 drives the tick, the fill and the border, so they stay in step
  // over 200 ms.
  const progress = useTimedValue(checked ? 1 : 0, 200);
  const tick = useAnimatedStyle(() => ({ opacity: progress.value }));
  // The border fades out as the fill comes in: at 0 there is an outline on a transparent box, at 1
  // a filled box without a visible border.
  const fill = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.value, [0, 1], ['transparent', accentPrimary]),
    borderColor: interpolateColor(progress.value, [0, 1], [iconTertiary, 'transparent']),
  }));
  // Reading the shared value inside the animated style dims the box without a React render of the
  // row. If none is passed, the opacity stays 1.
  const dimming = useAnimatedStyle(() => ({
    opacity: withTiming(isPressedListItem?.value ? 0.6 : 1, { duration: 50 }),
  }));

  return (
    <AnimatedView style={[styles.box, fill, dimming]}>
      <Animated.View style={tick}>
        <Icon name="ic-done-bold-16" color="buttonPrimaryForeground" />
      </Animated.View>
    </AnimatedView>
  );
}

export interface CheckboxProps extends CheckboxViewProps {
  onChange?: () => void;
  disabled?: boolean;
  /** What is checked: a screen reader doesn't see the text beside the box. */
  accessibilityLabel?: string;
}

/**
 * checked defaults to false so that aria-checked gets a definite state. The label and the disabled
 * flag reach the touchable through the spread.
 */
export function Checkbox({ checked = false, isPressedListItem, onChange, ...props }: CheckboxProps) {
  return (
    <TouchableOpacity
      {...props}
      accessibilityRole="checkbox"
      aria-checked={checked}
      gestureHandler={!isAndroid}
      onPress={onChange}
    >
      <CheckboxView checked={checked} isPressedListItem={isPressedListItem} />
    </TouchableOpacity>
  );
}

/**
 * With its margin the box takes 22 + 2 * 3 = 28 in both directions, and the border leaves 18
 * inside for the tick.
 */
const styles = Steezy.create({
  box: {
    width: 22,
    height: 22,
    margin: 3,
    borderRadius: 6,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
