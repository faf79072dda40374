/*
 * Draws a header whose large title gives way to a small centred one as the content scrolls. Both
 * titles are mounted at once, one over the other, and the motion hook turns the shared scroll
 * position into styles for them, the background and the line. The right content takes the same
 * motion as the large block, so the two move as one. Its measured width limits the large title,
 * and the ejection hook adds its own styles to the whole block and to the row.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hairline, ns } from '@/utils/appearance/scaling';
import { useTheme } from '../../../theme/ThemeProvider';
import { Text } from '../../Text/Text';
import { useScreenScroll } from '../scroll/screen-scroll';
import { ScreenHeaderHeight, ScreenLargeHeaderHeight } from '../sizes';
import { TitleTouchable, type TitleTouchableProps, useLargeHeaderMotion } from './large-header';
import { useHeaderEjection } from './useHeaderEjection';
import { useWidth } from './useWidth';

export interface ScreenLargeHeaderProps extends Omit<TitleTouchableProps, 'children'> {
  title?: string;
  rightContent?: ReactNode;
  position?: 'absolute' | 'relative';
  safeArea?: boolean;
  /** Draws a line below the collapsed bar. */
  border?: boolean;
  /** Fades titles and right content together. */
  opacity?: SharedValue<number>;
  alternateBackground?: boolean;
}

export const ScreenLargeHeader = memo(function ScreenLargeHeader(props: ScreenLargeHeaderProps) {
  const { title, rightContent, position = 'absolute', safeArea = true, border = true, opacity } = props;
  const { scrollY } = useScreenScroll();
  const { backgroundPage, backgroundPageAlternate, separatorCommon } = useTheme();
  const { top } = useSafeAreaInsets();
  const ejection = useHeaderEjection();
  const [rightWidth, measureRight] = useWidth();
  // Position decides more than layout: the motion hook gets it too.
  const isOverContent = position === 'absolute';
  const backgroundColor = props.alternateBackground ? backgroundPageAlternate : backgroundPage;

  // These styles come last in each style list, so animated values override the static ones.
  const motion = useLargeHeaderMotion(scrollY, { isOverContent, border, opacity });

  // The background is a layer of its own, so it can be animated without touching the titles.
  // `box-none` keeps the block itself from taking touches, while its children still can. The small
  // title is hidden from screen readers because it repeats the large one. A right content 40 wide
  // gives the large title a margin of 48, and one without width gives 0, so no gap is left for
  // nothing.
  return (
    <>
      <View style={{ height: top }} />
      <Animated.View
        pointerEvents="box-none"
        style={[isOverContent && styles.overContent, safeArea && { paddingTop: top }, ejection.block]}
      >
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor }, motion.background]} />
        <Animated.View style={[styles.row, ejection.row]}>
          <Animated.View style={[styles.largeBlock, motion.largeBlock]}>
            <Animated.View
              style={[styles.largeTitle, { marginRight: rightWidth && rightWidth + 8 }, motion.largeTitle]}
            >
              <TitleTouchable {...props}>
                <Text type="h1" role="heading" numberOfLines={1} style={styles.withinBox}>
                  {title}
                </Text>
              </TitleTouchable>
            </Animated.View>
          </Animated.View>
          <Animated.View style={[styles.smallBlock, motion.smallBlock]} aria-hidden>
            <TitleTouchable {...props}>
              <Text animated type="h3" textAlign="center" numberOfLines={1} style={motion.smallTitle}>
                {title}
              </Text>
            </TitleTouchable>
            <Animated.View style={[styles.line, { borderColor: separatorCommon }, motion.line]} />
          </Animated.View>
          <Animated.View style={[styles.right, motion.largeBlock]} onLayout={measureRight}>
            {rightContent}
          </Animated.View>
        </Animated.View>
      </Animated.View>
    </>
  );
});

/**
 * The row has the height of the collapsed bar, and the large block hangs out below it without
 * adding to the layout. The right content is inset as far as the large block is padded, so the
 * title's margin counts from the same edge. The line lies at the small block's lower edge, outside
 * its height, and doesn't shift the centred title.
 */
const styles = StyleSheet.create({
  overContent: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 },
  row: { height: ScreenHeaderHeight },
  largeBlock: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 2,
    height: ScreenLargeHeaderHeight,
    paddingHorizontal: ns(16),
    paddingTop: ns(32),
  },
  largeTitle: { alignItems: 'flex-start' },
  withinBox: { maxWidth: '100%' },
  smallBlock: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: ScreenHeaderHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ns(16),
  },
  right: {
    position: 'absolute',
    top: 0,
    right: ns(16),
    zIndex: 10,
    height: ScreenLargeHeaderHeight,
    paddingTop: ns(16),
    justifyContent: 'center',
  },
  line: {
    position: 'absolute',
    top: ScreenHeaderHeight,
    left: 0,
    right: 0,
    zIndex: 10,
    borderTopWidth: hairline,
  },
});
