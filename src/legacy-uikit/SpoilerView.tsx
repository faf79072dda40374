/*
 * Hides content behind a veil without unmounting it. The children stay mounted and keep their
 * layout while their opacity animates between 1 and 0, and `aria-hidden` takes them from screen
 * readers for as long as they are faded. On iOS a `Veil` is laid over the same box, mounted just
 * while `isOn` holds.
 */
import { View } from '@verdane/uikit';
import { type ComponentProps, memo, useId } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Defs, Pattern, Rect } from 'react-native-svg';
import { isIOS } from '@/utils/appearance/scaling';
import { useTheme } from './theme/ThemeProvider';
import type { LegacyColor } from './theme/themes';

interface SpoilerViewProps extends ComponentProps<typeof View> {
  isOn: boolean;
  /** Of the veil. */
  color?: LegacyColor;
}

/** Fades its content out while `isOn`; on iOS a veil of dust takes its place. */
export const SpoilerView = memo(function SpoilerView(props: SpoilerViewProps) {
  const { isOn, color = 'foregroundPrimary', children, ...view } = props;
  const { colors } = useTheme();
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(isOn ? 0 : 1) }));
  return (
    <View {...view}>
      <Animated.View style={fade} aria-hidden={isOn}>
        {children}
      </Animated.View>
      {isIOS && isOn && <Veil color={colors[color]} />}
    </View>
  );
});

const TILE = 60;
/**
 * Drawn once at module load, so veils share the same dust and a new render doesn't make it jump.
 * There is one speck per column, 60 in all, at a random height from 0 to just under 20.
 */
const specks = Array.from({ length: TILE }, (_, x) => ({ x, y: Math.random() * (TILE / 3) }));

function Veil({ color }: { color: string }) {
  const id = useId();
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <Pattern id={id} width={TILE} height={TILE / 3} patternUnits="userSpaceOnUse">
          {specks.map(({ x, y }) => (
            <Circle key={x} cx={x + 0.5} cy={y + 0.5} r={0.7} fill={color} opacity={0.4 + (x % 3) * 0.3} />
          ))}
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
