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
import { LIGHT_WIDTH, placeLight } from './slide';

const REST = 1500;
const sweep = { duration: 1000, easing: Easing.bezier(0.25, 0.1, 0.25, 1) };

interface SlideLabelProps {
  text?: string;
  isVisible: SharedValue<boolean>;
  trackWidth: SharedValue<number>;
}

/** Says what to do, and shows the way with a light that runs over it. */
export function SlideLabel({ text, isVisible, trackWidth }: SlideLabelProps) {
  const { textPrimary, textTertiary } = useTheme();
  const textWidth = useSharedValue(0);
  const lightOffset = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({
    opacity: withTiming(isVisible.value ? 1 : 0, { duration: 175 }),
  }));

  useAnimatedReaction(
    () => placeLight(trackWidth.value, textWidth.value),
    ({ start, end }) => {
      const jump = withTiming(start, { duration: 0 });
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
        <View style={styles.text}>
          <Text
            fontWeight={600}
            numberOfLines={1}
            onLayout={({ nativeEvent }) => textWidth.set(nativeEvent.layout.width)}
          >
            {text}
          </Text>
        </View>
      </ShimmerText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  text: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
