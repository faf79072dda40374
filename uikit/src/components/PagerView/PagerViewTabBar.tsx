/*
 * Draws the row of tabs and the indicator that slides beneath them. The tabs report their
 * positions through a context, the bar collects them in state, and the indicator combines them
 * with the pager's fractional offset. While the header around it moves up with the content, the
 * bar moves down against it once the rest of the header has left, and so stays in view.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { hairline } from '@/utils/appearance/scaling';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { useTheme } from '../../theme/ThemeProvider';
import { View } from '../View/View';
import { TabPositionHandlerContext, usePagerView } from './context';
import { PagerViewTabBarHeight, placeIndicator, TAB_INDICATOR_WIDTH } from './pager-layout';

interface PagerViewTabBarProps {
  style?: StyleProp;
  centered?: boolean;
  /** The tabs. */
  children?: ReactNode;
}

/** The last part of the header, which stays when the rest of it has left. */
export function PagerViewTabBar({ style, centered, children }: PagerViewTabBarProps) {
  const { scrollY, collapseDistance } = usePagerView();
  const { backgroundPage, separatorCommon } = useTheme();
  // Keyed by tab index, so tabs may report in any order, and a tab that reports again replaces its
  // old position.
  const [positions, setPositions] = useState<Record<number, number>>({});
  // Several tabs can report before the next render, so each update builds on the latest state
  // instead of the rendered one. The empty dependency list keeps the context value stable, so a
  // new position doesn't rerender the tabs through it.
  const setPosition = useCallback(
    (index: number, position: number) => setPositions((known) => ({ ...known, [index]: position })),
    [],
  );

  const stay = useAnimatedStyle(() => {
    // With a collapse distance of 200 and a scroll position of 250, the header has gone up by 250
    // and the bar comes down by 50, which leaves it 200 up. Short of 200 the excess is negative:
    // the bar simply rides along, without its separator line.
    const excess = scrollY.value - collapseDistance;
    return {
      borderBottomColor: excess > 0 ? separatorCommon : 'transparent',
      transform: [{ translateY: Math.max(0, excess) }],
    };
  }, [collapseDistance, separatorCommon]);

  return (
    <Animated.View
      pointerEvents="box-none"
      style={[
        styles.bar,
        { backgroundColor: backgroundPage },
        centered && styles.centered,
        Steezy.useStyle(style),
        stay,
      ]}
    >
      <View pointerEvents="box-none" accessibilityRole="tablist" style={styles.row}>
        <TabPositionHandlerContext value={setPosition}>{children}</TabPositionHandlerContext>
        <Indicator positions={positions} />
      </View>
    </Animated.View>
  );
}

function Indicator({ positions }: { positions: Record<number, number> }) {
  const { pageOffset } = usePagerView();
  const { accentBlue } = useTheme();
  const place = useAnimatedStyle(() => {
    // Number keys stand in ascending order.
    const tabs = Object.keys(positions).map(Number);
    // Indexes and positions are passed as two parallel lists. Both come from the same object and
    // so share one order.
    const position = placeIndicator(pageOffset.value, tabs, Object.values(positions));
    // Without a place to stand, the indicator is hidden rather than shown at the left edge.
    if (position === null) return { opacity: 0 };
    // Only the opacity is animated. The shift is set directly, because a timing of its own would
    // make it lag behind the swipe.
    return { opacity: withTiming(1), transform: [{ translateX: position }] };
  }, [positions]);
  return <Animated.View style={[styles.indicator, { backgroundColor: accentBlue }, place]} />;
}

const styles = StyleSheet.create({
  bar: { height: PagerViewTabBarHeight, borderBottomWidth: hairline },
  centered: { alignItems: 'center' },
  row: { flexDirection: 'row', paddingTop: 12 },
  indicator: {
    position: 'absolute',
    bottom: 16,
    left: 0,
    width: TAB_INDICATOR_WIDTH,
    height: 3,
    borderRadius: 3,
  },
});
