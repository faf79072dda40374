/*
 * Draws the label of the slide button under a light that keeps passing over it. The text reports
 * its place on layout, `placeLight` turns that into a start and an end, and the reaction starts an
 * endless loop between them in `lightOffset`, which `ShimmerText` reads. `isVisible` belongs to
 * the caller and just fades the whole label in or out.
 */
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { ShimmerText } from '@/platform/views/shimmer-text';
import { useTheme } from '../../theme/ThemeProvider';
import { Text } from '../Text/Text';
import { KNOB_WIDTH, LIGHT_WIDTH, placeLight } from './slide';

/**
 * Milliseconds before each pass; with the sweep of 1000 one round takes 2500.
 */
const REST = 1500;
const sweep = { duration: 1000, easing: Easing.bezier(0.25, 0.1, 0.25, 1) };

interface SlideLabelProps {
  text?: string;
  isVisible: SharedValue<boolean>;
}

/** Says what to do, and shows the way with a light that runs over it. */
export function SlideLabel({ text, isVisible }: SlideLabelProps) {
  const { textPrimary, textTertiary } = useTheme();
  // Measured in the coordinates of the row. For x 100 and width 150 the light runs from -68 to
  // 250.
  const textPlace = useSharedValue({ x: 0, width: 0 });
  const lightOffset = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({
    opacity: withTiming(isVisible.value ? 1 : 0, { duration: 175 }),
  }));

  useAnimatedReaction(
    () => placeLight(textPlace.value),
    ({ start, end }) => {
      // Takes no time: it puts the light back before the text, so that it never travels backwards
      // in view.
      const jump = withTiming(start, { duration: 0 });
      // A new measurement assigns a new loop, which replaces the running one.
      lightOffset.value = withRepeat(withSequence(jump, withDelay(REST, withTiming(end, sweep))), -1);
    },
  );

  return (
    <Animated.View style={[styles.area, fade]}>
      <ShimmerText
        color={textTertiary}
        lightColor={textPrimary}
        light={require('../../../assets/shimmer.png')}
        lightWidth={LIGHT_WIDTH}
        lightOffset={lightOffset}
      >
        <View style={styles.line}>
          <View style={styles.besideKnob} />
          <Text
            fontWeight={600}
            textAlign="center"
            numberOfLines={2}
            style={styles.text}
            onLayout={({ nativeEvent: { layout } }) => textPlace.set({ x: layout.x, width: layout.width })}
          >
            {text}
          </Text>
          <View style={styles.end} />
        </View>
      </ShimmerText>
    </Animated.View>
  );
}

/**
 * On a track of 350 with a knob of 92, a text of 100 gets 125 on either side. One of 200 gets 100
 * and 50, and above 242 it has to shrink.
 */
const styles = StyleSheet.create({
  area: { flex: 1 },
  // The text stands in the middle of the track, unless it is too long for that beside the knob.
  line: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  besideKnob: { flex: 1, minWidth: KNOB_WIDTH + 8 },
  text: { flexShrink: 1 },
  end: { flex: 1, minWidth: 8 },
});
