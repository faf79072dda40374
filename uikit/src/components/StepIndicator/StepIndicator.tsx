/*
 * Draws a row of dots that follows a pager's scroll position. Each `Step` works out its own width
 * and colour from the shared `pageOffset` in an animated style, so a swipe moves the dots without
 * rendering React again.
 */
import { memo } from 'react';
import { View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useTheme } from '../../theme/ThemeProvider';

const INDICATOR_WIDTH = 16;
const INDICATOR_EXPANDED_SIZE = 24;

interface PagerPosition {
  /** How far the pager has scrolled. */
  pageOffset: SharedValue<number>;
  /** From one page to the next. */
  offsetInterval: number;
}

interface StepIndicatorProps extends PagerPosition {
  steps: number;
}

const Step = memo(function Step({
  position,
  pageOffset,
  offsetInterval,
}: PagerPosition & { position: number }) {
  const { backgroundContent, accentBlue } = useTheme();
  const style = useAnimatedStyle(() => {
    // Offsets of the previous, own and next page; they must rise, so `offsetInterval` has to be
    // positive. With an interval of 300 and an offset of 150, dots 0 and 1 are both 20 wide, and
    // the row keeps its length.
    const pages = [position - 1, position, position + 1].map((page) => page * offsetInterval);
    // Needs the clamp below: without it a dot two pages away would go on shrinking, to 8.
    const widths = [INDICATOR_WIDTH, INDICATOR_EXPANDED_SIZE, INDICATOR_WIDTH];
    return {
      width: interpolate(pageOffset.value, pages, widths, Extrapolation.CLAMP),
      backgroundColor: interpolateColor(pageOffset.value, pages, [
        backgroundContent,
        accentBlue,
        backgroundContent,
      ]),
    };
  });
  return <Animated.View style={[dot, style]} />;
});

/** The dots of a paged screen; the current page's is a dash that its neighbours grow into during a swipe. */
export const StepIndicator = memo(function StepIndicator({ steps, ...position }: StepIndicatorProps) {
  return (
    <View style={row}>
      {Array.from({ length: steps }, (_, step) => (
        <Step key={`step-indicator-${step}`} position={step} {...position} />
      ))}
    </View>
  );
});

const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;
const dot = { height: 4, borderRadius: 16, marginHorizontal: 2 };
