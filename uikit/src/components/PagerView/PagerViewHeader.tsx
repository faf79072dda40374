/*
 * Draws the pager's shared header above its pages and shifts it by the scroll position of the page
 * in view. Its layout is reported to the pager's state through measureHeader.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { isIOS } from '@/utils/appearance/scaling';
import { useTheme } from '../../theme/ThemeProvider';
import { useScreenScroll } from '../Screen/scroll/screen-scroll';
import { ScreenLargeHeaderHeight } from '../Screen/sizes';
import { usePagerView } from './context';

/** Lies over the pages and leaves with the content of the one in view. */
export function PagerViewHeader({ children }: { children?: ReactNode }) {
  const { scrollY, measureHeader } = usePagerView();
  // Under a large screen header, a spacer of that height comes first. It lies inside the measured
  // view and so counts as part of the header's height.
  const { headerType } = useScreenScroll();
  const { backgroundPage } = useTheme();
  // Scrolled to 50, the header stands 50 higher; pulled to -30, it comes down by 30 with the
  // content.
  const move = useAnimatedStyle(() => ({ transform: [{ translateY: -scrollY.value }] }));
  return (
    <Animated.View
      pointerEvents="box-none"
      onLayout={measureHeader}
      style={[styles.header, { backgroundColor: backgroundPage }, move]}
    >
      <View style={{ height: headerType === 'large' ? ScreenLargeHeaderHeight : 0 }} />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: isIOS ? 4 : 1 },
});
