/*
 * Draws a battery in three layers: the outline, and inside it either a flash or a charge whose
 * height follows the progress. Measures come from the shape table and colours from the theme.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '../../theme/ThemeProvider';
import { useTimedValue } from '../../utils/useTimedValue';
import { MappedSvgComponent } from './MappedSvgComponent';
import { type AnimatedBatterySize, batteryShapes } from './sizes';

/** Less would hardly be seen. */
const MIN_CHARGE = 0.14;

export interface AnimatedBatteryIconProps {
  size: AnimatedBatterySize;
  /** Charge, from 0 to 1. */
  progress?: number;
  /** Shows a flash in place of the charge. */
  empty: boolean;
  /**
   * Gives the flash the accent colour. It has no effect while the charge is drawn.
   */
  emptyAccent: boolean;
}

export const AnimatedBatteryIcon = memo(function AnimatedBatteryIcon(props: AnimatedBatteryIconProps) {
  const { size, progress, empty, emptyAccent } = props;
  const shape = batteryShapes[size];
  // Medium and extra-small have no entry in the table, so nothing is drawn for them.
  if (!shape) return null;

  return (
    <View aria-hidden style={{ width: shape.width, height: shape.height }}>
      <MappedSvgComponent size={size} />
      <View style={[styles.inside, shape.inside]}>
        {empty ? (
          <View style={styles.flash}>
            <Flash size={shape.flashSize} hasAccent={emptyAccent} />
          </View>
        ) : (
          <Charge progress={progress} fullHeight={shape.fullHeight} borderRadius={shape.fillRadius} />
        )}
      </View>
    </View>
  );
});

/** A vector, since the small icon's picture would blur at the large battery's size. */
function Flash({ size, hasAccent }: { size: number; hasAccent: boolean }) {
  const { accentBlue, iconSecondary } = useTheme();
  const color = hasAccent ? accentBlue : iconSecondary;
  return (
    <Svg width={size} height={size} viewBox="0 0 16 16">
      <Path
        d="M9.4 1.5 4 9h3.5l-.9 5.5L12 7H8.5z"
        fill={color}
        stroke={color}
        strokeWidth={0.6}
        strokeLinejoin="round"
      />
    </Svg>
  );
}

function Charge(props: { progress?: number; fullHeight: number; borderRadius: number }) {
  const { progress, fullHeight, borderRadius } = props;
  const { accentBlue, accentOrange } = useTheme();
  // The fallback to 0 catches NaN as well as undefined; NaN would otherwise pass through both
  // bounds and reach the height. So NaN and -1 become 0.14, and 7 becomes 1.
  const charge = Math.min(Math.max(progress || 0, MIN_CHARGE), 1);
  // In the small battery a charge of 0.8 comes to 0.8 * 25 = 20.
  const height = useTimedValue(charge * fullHeight, 400);
  const heightStyle = useAnimatedStyle(() => ({ height: height.value }));
  // Exact comparison works because Math.max hands back the constant itself: 0.14 and below are
  // orange, 0.15 is blue. The colour switches at once, while the height takes its time.
  const backgroundColor = charge === MIN_CHARGE ? accentOrange : accentBlue;
  return <Animated.View style={[{ borderRadius, backgroundColor }, heightStyle]} />;
}

/**
 * The charge is pushed to the lower end of the inside, so it grows upwards.
 */
const styles = StyleSheet.create({
  inside: { position: 'absolute', justifyContent: 'flex-end' },
  flash: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
