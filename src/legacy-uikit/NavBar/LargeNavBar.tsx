/*
 * Renders a header in which a large title and a small centred one share the same place and follow
 * one scroll position. `useLargeHeaderMotion` turns `scrollTop` into animated styles, which are
 * spread over the background, both title blocks, the right content and the hairline. The blocks
 * are absolutely placed in a row of fixed height, so the motion does not change the space the bar
 * takes up.
 */
import {
  ScreenLargeHeaderDistance,
  TitleTouchable,
  type TitleTouchableProps,
  useLargeHeaderMotion,
} from '@verdane/uikit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hNs, LargeNavBarHeight, NavBarHeight } from '@/utils/appearance/layout';
import { hairline, ns } from '@/utils/appearance/scaling';
import { Text } from '../Text';
import { useTheme } from '../theme/ThemeProvider';

/** How far the content scrolls while the large title collapses. */
export const LargeNavBarInteractiveDistance = ScreenLargeHeaderDistance;

export interface LargeNavBarProps extends TitleTouchableProps {
  scrollTop: SharedValue<number>;
  rightContent?: ReactNode | (() => ReactNode);
  /** A line under the title. */
  bottomComponent?: ReactNode;
  position?: 'relative' | 'absolute';
  safeArea?: boolean;
  /** Draws a hairline under the collapsed bar. */
  border?: boolean;
  opacity?: SharedValue<number>;
}

/** A large title that hands over to a small centred one as the content scrolls. */
export function LargeNavBar(props: LargeNavBarProps) {
  const { children: title, scrollTop, rightContent, bottomComponent, position, opacity } = props;
  // Both default to true, so a caller has to pass `false` to drop the status bar inset or the
  // hairline.
  const { safeArea = true, border = true } = props;
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  // Only `absolute` pins the bar; `relative` and no value at all give the same layout, in the flow
  // above the content.
  const isOverContent = position === 'absolute';
  const motion = useLargeHeaderMotion(scrollTop, { isOverContent, border, opacity });

  // The title and `bottomComponent` are rendered twice, so a component passed in either is mounted
  // twice, with separate state in each copy. The small copy is `aria-hidden`, which keeps a screen
  // reader from meeting the title a second time. The right content takes the motion of the large
  // block and so moves together with the large title.
  return (
    <>
      <View style={[styles.wrap, isOverContent && styles.pinned, safeArea && { paddingTop: top }]}>
        <Animated.View
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.backgroundPrimary }, motion.background]}
        />
        <View style={styles.row}>
          <Animated.View style={[styles.pinned, styles.large, motion.largeBlock]}>
            <Animated.View style={[styles.largeTitle, motion.largeTitle]}>
              <TitleTouchable {...props}>
                <Text role="heading" variant={bottomComponent ? 'h3' : 'h1'} numberOfLines={1}>
                  {title}
                </Text>
                {!!bottomComponent && <View style={styles.underLarge}>{bottomComponent}</View>}
              </TitleTouchable>
            </Animated.View>
          </Animated.View>
          <Animated.View style={[styles.pinned, styles.small, motion.smallBlock]} aria-hidden>
            <TitleTouchable {...props}>
              <Animated.View style={[styles.smallTitle, motion.smallTitle]}>
                <Text variant="h3" numberOfLines={1}>
                  {title}
                </Text>
                {!!bottomComponent && <View style={styles.underSmall}>{bottomComponent}</View>}
              </Animated.View>
            </TitleTouchable>
            <Animated.View style={[styles.divider, { borderColor: colors.separatorCommon }, motion.line]} />
          </Animated.View>
          <Animated.View style={[styles.right, motion.largeBlock]}>
            {typeof rightContent === 'function' ? rightContent() : rightContent}
          </Animated.View>
        </View>
      </View>
      {safeArea && <View style={{ height: top }} />}
    </>
  );
}

/**
 * Sizes the row and the small block and places the divider, so the hairline sits right at the
 * lower edge of the collapsed bar.
 */
const height = hNs(NavBarHeight);
/**
 * Shared by the large title and the right content so that both centre on the same line; change it
 * for both or they drift apart.
 */
const largeLayer = { height: hNs(LargeNavBarHeight), paddingTop: hNs(16), justifyContent: 'center' } as const;

/**
 * The right content needs a higher `zIndex` than the large block, which spans the full width and
 * would otherwise lie over it and take its presses.
 */
const styles = StyleSheet.create({
  wrap: { zIndex: 10, pointerEvents: 'box-none' },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
  row: { height },
  large: { ...largeLayer, zIndex: 2, paddingHorizontal: ns(16) },
  largeTitle: { alignItems: 'flex-start' },
  underLarge: { marginBottom: ns(8.5) },
  small: { height, alignItems: 'center', justifyContent: 'center', paddingHorizontal: ns(16) },
  smallTitle: { alignItems: 'center', maxWidth: '100%' },
  underSmall: { marginBottom: ns(2.5) },
  divider: { position: 'absolute', top: height, left: 0, right: 0, zIndex: 10, borderTopWidth: hairline },
  right: { ...largeLayer, position: 'absolute', top: 0, right: ns(16), zIndex: 10 },
});
