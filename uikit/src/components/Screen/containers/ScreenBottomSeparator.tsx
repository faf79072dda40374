/*
 * Draws a hairline along the upper edge of the tab bar and takes its colour from the screen's
 * shared scroll state, so scrolling recolours it without a render.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { hairline } from '@/utils/appearance/scaling';
import { useBottomTabBarHeight } from '../../../ports/tab-bar';
import { useTheme } from '../../../theme/ThemeProvider';
import { useScreenScroll } from '../scroll/screen-scroll';

/** Parts the content from the tab bar below it. */
export const ScreenBottomSeparator = memo(function ScreenBottomSeparator() {
  const { isEndReached } = useScreenScroll();
  const { separatorCommon } = useTheme();
  // The bar lies over the end of the screen.
  const bottom = useBottomTabBarHeight();
  // At 0 the line is transparent, at 1 it has the theme's separator colour, and values between
  // blend the two.
  const color = useAnimatedStyle(() => ({
    borderBottomColor: interpolateColor(isEndReached.value, [0, 1], ['transparent', separatorCommon]),
  }));
  // Without a tab bar the height is 0 and nothing is drawn.
  return bottom > 0 ? <Animated.View style={[styles.line, { bottom }, color]} /> : null;
});

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 0, right: 0, zIndex: 1, borderBottomWidth: hairline },
});
