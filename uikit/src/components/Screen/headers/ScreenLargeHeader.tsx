import { memo, type ReactNode } from 'react';
import { type Insets, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { deviceWidth, hairline, ns } from '@/utils/scaling';
import { useTheme } from '../../../theme/ThemeProvider';
import { Text } from '../../Text/Text';
import { TouchableOpacity } from '../../TouchableOpacity/TouchableOpacity';
import { useScreenScroll } from '../scroll/screen-scroll';
import { ScreenHeaderHeight, ScreenLargeHeaderDistance, ScreenLargeHeaderHeight } from '../sizes';
import { moveLargeTitle, moveSmallTitle } from './header-motion';
import { useHeaderEjection } from './useHeaderEjection';

interface TitleTouchableProps {
  onPress?: () => void;
  hitSlop?: Insets;
  children?: ReactNode;
}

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
  const isOverContent = position === 'absolute';
  const backgroundColor = props.alternateBackground ? backgroundPageAlternate : backgroundPage;

  const background = useAnimatedStyle(() => ({ opacity: scrollY.value > 0 ? 1 : 0 }));
  const largeBlock = useAnimatedStyle(() => ({
    opacity: opacity?.value ?? 1,
    transform: [{ translateY: moveLargeTitle(scrollY.value, isOverContent).translateY }],
  }));
  const largeTitle = useAnimatedStyle(() => {
    const { scale, opacity: fade } = moveLargeTitle(scrollY.value, isOverContent);
    // Grows from the window's left edge.
    const toEdge = deviceWidth / 2;
    return { opacity: fade, transform: [{ translateX: -toEdge }, { scale }, { translateX: toEdge }] };
  });
  const smallBlock = useAnimatedStyle(() => {
    const { translateY, ...look } = moveSmallTitle(scrollY.value);
    return { ...look, transform: [{ translateY }] };
  });
  const smallTitle = useAnimatedStyle(() => ({ opacity: opacity?.value ?? 1 }));
  const line = useAnimatedStyle(() => ({
    opacity: border && scrollY.value >= ScreenLargeHeaderDistance + 1 ? (opacity?.value ?? 1) : 0,
  }));

  return (
    <>
      <View style={{ height: top }} />
      <Animated.View
        pointerEvents="box-none"
        style={[isOverContent && styles.overContent, safeArea && { paddingTop: top }, ejection.block]}
      >
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor }, background]} />
        <Animated.View style={[styles.row, ejection.row]}>
          <Animated.View style={[styles.largeBlock, largeBlock]}>
            <Animated.View style={[styles.largeTitle, largeTitle]}>
              <TitleTouchable {...props}>
                <Text type="h1" role="heading" numberOfLines={1}>
                  {title}
                </Text>
              </TitleTouchable>
            </Animated.View>
          </Animated.View>
          <Animated.View style={[styles.smallBlock, smallBlock]}>
            <TitleTouchable {...props}>
              <Text animated type="h3" textAlign="center" numberOfLines={1} style={smallTitle}>
                {title}
              </Text>
            </TitleTouchable>
            <Animated.View style={[styles.line, { borderColor: separatorCommon }, line]} />
          </Animated.View>
          <Animated.View style={[styles.right, largeBlock]}>{rightContent}</Animated.View>
        </Animated.View>
      </Animated.View>
    </>
  );
});

function TitleTouchable({ onPress, hitSlop, children }: TitleTouchableProps) {
  if (!onPress) return children;
  return (
    <TouchableOpacity style={styles.touchable} hitSlop={hitSlop} onPress={onPress}>
      {children}
    </TouchableOpacity>
  );
}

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
  touchable: { maxWidth: '100%' },
});
