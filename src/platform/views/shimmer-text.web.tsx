import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { ShimmerTextProps } from './shimmer-text';

// Styles of the browser's that the phone's types don't know.
const fill = (color: string) => ({ WebkitTextFillColor: color }) as ViewStyle;

/** Draws the text twice: in its own colour, and lit where the light is. */
export function ShimmerText(props: ShimmerTextProps) {
  const { color, lightColor, light, lightWidth, lightOffset, children } = props;
  const move = useAnimatedStyle(() => ({ maskPosition: `${lightOffset.value}px 0px` }) as ViewStyle);
  const mask = {
    maskImage: `url(${light})`,
    maskSize: `${lightWidth}px 100%`,
    maskRepeat: 'no-repeat',
  } as ViewStyle;
  return (
    <View style={styles.area}>
      <View style={[styles.area, fill(color)]}>{children}</View>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, fill(lightColor), mask, move]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
