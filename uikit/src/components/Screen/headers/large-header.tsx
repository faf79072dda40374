/*
 * Turns one scroll offset into the styles of a collapsing header and wraps titles that can be
 * pressed. The offset is read inside each animated style, so scrolling moves the header without a
 * React render. Positions and fades come from the motion functions, while the background and the
 * line switch at thresholds of their own.
 */
import type { ReactNode } from 'react';
import { type Insets, StyleSheet } from 'react-native';
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { deviceWidth } from '@/utils/appearance/scaling';
import { TouchableOpacity } from '../../TouchableOpacity/TouchableOpacity';
import { ScreenLargeHeaderDistance } from '../sizes';
import { moveLargeTitle, moveSmallTitle } from './header-motion';

interface LargeHeaderLook {
  /**
   * Decides whether the large title is shifted along with a pull; in the flow of the page the
   * content already carries it.
   */
  isOverContent: boolean;
  border: boolean;
  /**
   * Fades the titles and the line from outside; left out, it counts as 1.
   */
  opacity?: SharedValue<number>;
}

/** The animated styles by which a large title hands over to a small one, for the headers of both kits. */
export function useLargeHeaderMotion(scrollY: SharedValue<number>, look: LargeHeaderLook) {
  const { isOverContent, border, opacity } = look;
  return {
    background: useAnimatedStyle(() => ({ opacity: scrollY.value > 0 ? 1 : 0 })),
    largeBlock: useAnimatedStyle(() => ({
      opacity: opacity?.value ?? 1,
      transform: [{ translateY: moveLargeTitle(scrollY.value, isOverContent).translateY }],
    })),
    largeTitle: useAnimatedStyle(() => {
      const { scale, opacity: fade } = moveLargeTitle(scrollY.value, isOverContent);
      // Grows from the window's left edge.
      const toEdge = deviceWidth / 2;
      // Scaling works around the centre, so the shifts move the origin: at width 400 and scale
      // 1.3, the centre moves 60 to the right.
      return { opacity: fade, transform: [{ translateX: -toEdge }, { scale }, { translateX: toEdge }] };
    }),
    smallBlock: useAnimatedStyle(() => {
      const { translateY, ...rest } = moveSmallTitle(scrollY.value);
      return { ...rest, transform: [{ translateY }] };
    }),
    smallTitle: useAnimatedStyle(() => ({ opacity: opacity?.value ?? 1 })),
    line: useAnimatedStyle(() => ({
      opacity: border && scrollY.value >= ScreenLargeHeaderDistance + 1 ? (opacity?.value ?? 1) : 0,
    })),
  };
}

export interface TitleTouchableProps {
  onPress?: () => void;
  hitSlop?: Insets;
  children?: ReactNode;
}

export function TitleTouchable({ onPress, hitSlop, children }: TitleTouchableProps) {
  if (!onPress) return children;
  return (
    <TouchableOpacity style={styles.touchable} hitSlop={hitSlop} onPress={onPress}>
      {children}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ touchable: { maxWidth: '100%' } });
