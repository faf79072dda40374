/*
 * Draws a line with a gradient fill and lets a finger scrub along it. The provider's points are
 * placed into the frame, and the same places feed the path, the gesture and the marker, so an
 * index means the same point in all three. The gesture writes the shared `touchedIndex` and the
 * marker reads it in animated styles, which moves the marker without rendering the chart again.
 */
import { memo, useId, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { isIOS } from '@/utils/appearance/scaling';
import { triggerSelection } from '@/utils/phone/haptics';
import { drawLine, findNearestIndex, type Point, placePoints, type Size } from './geometry';
import { useLineChart } from './LineChartProvider';

const LONG_PRESS_MS = 90;
const STROKE = 2;
const HALO = 40;
const DOT = 16;
const CURSOR_LENGTH = 170;

interface LineChartProps extends Size {
  color: string;
  isStepped: boolean;
  accessibilityLabel: string;
}

/** Draws the provider's points. After a long press, a dot and a cursor follow the finger from point to point. */
export const LineChart = memo(function LineChart(props: LineChartProps) {
  const { width, height, color, isStepped, accessibilityLabel } = props;
  const { points } = useLineChart();
  // The id has to differ between charts, and `useId` may return characters such as colons that do
  // not belong in a `url(#...)` reference, so only word characters stay.
  const gradientId = `fill${useId().replace(/\W/g, '')}`;
  // Kept between renders because the gesture is rebuilt whenever `places` is a new array.
  const places = useMemo(() => placePoints(points, { width, height }), [points, width, height]);
  // Also the upper edge of the fill, which continues from the last point down to the bottom, back
  // to x 0 and closes.
  const line = drawLine(places, isStepped);
  const scrub = useScrubGesture(places);

  return (
    <GestureDetector gesture={scrub} touchAction="pan-y">
      <View accessible role="img" aria-label={accessibilityLabel} style={{ width, height }}>
        <Svg width={width} height={height}>
          <Defs>
            <LinearGradient id={gradientId} x1={0} y1={0} x2={0} y2={1}>
              <Stop offset={0} stopColor={color} stopOpacity={0.24} />
              <Stop offset={1} stopColor={color} stopOpacity={0} />
            </LinearGradient>
          </Defs>
          <Path d={`${line}V${height}H0Z`} fill={`url(#${gradientId})`} />
          <Path d={line} fill="none" stroke={color} strokeWidth={STROKE} strokeLinejoin="round" />
        </Svg>
        <Marker places={places} color={color} />
      </View>
    </GestureDetector>
  );
});

/**
 * `isPressed` turns true at the first touch, `touchedIndex` gets a value only once the long press
 * has activated the pan. Finalizing resets both, also when the gesture fails or is cancelled
 * before it became active.
 */
function useScrubGesture(places: Point[]) {
  const { touchedIndex, isPressed } = useLineChart();

  return useMemo(() => {
    const follow = ({ x }: { x: number }) => {
      'worklet';
      const index = findNearestIndex(places, x);
      // Moves that stay nearest to the same point end here, so the haptic tick comes once per
      // change of point and not with every update.
      if (index === touchedIndex.get()) return;
      touchedIndex.set(index);
      // The worklet runs on the UI thread, so the haptic call is handed to the React Native
      // thread.
      if (isIOS) scheduleOnRN(triggerSelection);
    };
    return Gesture.Pan()
      .activateAfterLongPress(LONG_PRESS_MS)
      .onBegin(() => isPressed.set(true))
      .onStart(follow)
      .onUpdate(follow)
      .onFinalize(() => {
        isPressed.set(false);
        touchedIndex.set(null);
      });
  }, [places, touchedIndex, isPressed]);
}

function Marker({ places, color: backgroundColor }: { places: Point[]; color: string }) {
  const { touchedIndex } = useLineChart();
  const across = useAnimatedStyle(() => {
    // Without a touch the index becomes -1, which finds no place and makes the marker transparent.
    // An index beyond the end of a shorter list is handled the same way.
    const place = places[touchedIndex.get() ?? -1];
    return { opacity: place ? 1 : 0, transform: [{ translateX: place?.x ?? 0 }] };
  });
  // Moves only the halo and the dot. The cursor stays outside this view, so it keeps its height
  // while the dot goes up and down.
  const down = useAnimatedStyle(() => ({
    transform: [{ translateY: places[touchedIndex.get() ?? -1]?.y ?? 0 }],
  }));

  return (
    <Animated.View style={[styles.marker, across]}>
      <View style={[styles.cursor, { backgroundColor }]} />
      <Animated.View style={down}>
        <View style={[styles.halo, { backgroundColor }]} />
        <View style={[styles.dot, { backgroundColor }]} />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * Shifts the circle by half its size, so that its centre and not its corner sits on the point: a
 * size of 16 starts at -8 on both axes.
 */
const circle = (size: number) =>
  ({
    position: 'absolute',
    top: -size / 2,
    left: -size / 2,
    width: size,
    height: size,
    borderRadius: size / 2,
  }) as const;

const styles = StyleSheet.create({
  marker: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  cursor: { position: 'absolute', left: -STROKE / 2, width: STROKE, height: CURSOR_LENGTH },
  halo: { ...circle(HALO), opacity: 0.24 },
  dot: circle(DOT),
});
