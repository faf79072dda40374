/*
 * Scrolls a page's children between two pieces from usePageScroll: room for the header that lies
 * over the pages, and the closing space. The hook's container props tie its scrolling to the
 * pager.
 */
import type { ReactNode } from 'react';
import type { ScrollView, StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { usePageScroll } from './usePageScroll';

interface PagerViewScrollViewProps {
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function PagerViewScrollView({ contentContainerStyle, children }: PagerViewScrollViewProps) {
  const { container, headerRoom, space } = usePageScroll<ScrollView>();
  return (
    <Animated.ScrollView {...container} contentContainerStyle={contentContainerStyle}>
      {headerRoom}
      {children}
      {space}
    </Animated.ScrollView>
  );
}
