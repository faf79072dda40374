/*
 * Supplies the two kinds of page for a section, a virtualised list and a plain scroll view. Both
 * start with a spacer as high as the header, get their ref and scroll events from `useTabPage`,
 * and end with room that is there as long as `hasSpace` holds, so that a short page can reach the
 * others' offset.
 */
import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { AnimatedFlashList, useBottomTabBarHeight } from '@verdane/uikit';
import { isValidElement } from 'react';
import { type ScrollViewProps, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LargeNavBarHeight } from '@/utils/appearance/layout';
import { useTabCtx } from './TabsContainer';
import { useTabPage } from './useTabPage';

export function TabsFlashList<Item>(props: Omit<FlashListProps<Item>, 'ListFooterComponent'>) {
  const { ListHeaderComponent: Header, contentContainerStyle, ...list } = props;
  const { headerOffsetStyle } = useTabCtx();
  const { container, hasSpace, scrollToTop } = useTabPage<FlashListRef<Item>>('list');
  const { height } = useWindowDimensions();
  const tabBarHeight = useBottomTabBarHeight();
  // The content's height isn't known here, so the room is a whole window high.
  const space = useAnimatedStyle(() => ({ height: hasSpace.get() ? height : 0 }));

  // The caller's props come after `container`: an `onScroll` among them would replace the one that
  // moves the header.
  return (
    <AnimatedFlashList
      {...container}
      showsVerticalScrollIndicator={false}
      onScrollToTop={scrollToTop}
      {...list}
      ListHeaderComponent={
        <>
          <Animated.View style={headerOffsetStyle} />
          {!Header || isValidElement(Header) ? Header : <Header />}
        </>
      }
      ListFooterComponent={<Animated.View style={space} />}
      contentContainerStyle={[{ paddingBottom: tabBarHeight + 8 }, contentContainerStyle]}
    />
  );
}

export function TabsScrollView({ children, ...props }: ScrollViewProps) {
  const { headerOffsetStyle, headerHeight } = useTabCtx();
  const { container, hasSpace } = useTabPage<Animated.ScrollView>('scrollView');
  const contentHeight = useSharedValue(0);
  const fullHeight = useWindowDimensions().height + LargeNavBarHeight + 50 + useSafeAreaInsets().bottom;
  // Adds just what the content lacks: with a full height of 1000, a header of 293 and content of
  // 300, the room is 407; from 707 of content on it is 0.
  const space = useAnimatedStyle(() => ({
    minHeight: hasSpace.get() ? Math.max(fullHeight - headerHeight.get() - contentHeight.get(), 0) : 0,
  }));

  // Only the children are measured; if the room counted as content, it would feed back into its
  // own height.
  return (
    <Animated.ScrollView {...container} {...props}>
      <Animated.View style={headerOffsetStyle} />
      <View onLayout={({ nativeEvent }) => contentHeight.set(nativeEvent.layout.height)}>{children}</View>
      <Animated.View style={space} />
    </Animated.ScrollView>
  );
}
