/*
 * Joins a virtualized list to its screen. The container hook supplies the ref, the scroll handler
 * and the size callbacks, the header hook puts room for the screen's header before the first row,
 * and the reading-place hook decides whether the list holds its position when rows come in above.
 */
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { memo, type Ref } from 'react';
import { type StyleProp as PlatformStyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ListRow } from '@/platform/views/list-row';
import { useBottomTabBarHeight } from '../../../ports/tab-bar';
import { Steezy } from '../../../steezy/steezy';
import type { StyleProp } from '../../../steezy/types';
import { ScrollFrame } from './ScrollFrame';
import { type ListHeader, useListHeader } from './useListHeader';
import { useReadingPlace } from './useReadingPlace';
import { useScrollContainer } from './useScrollContainer';

type ListProps<Item> = Omit<FlashListProps<Item>, 'style'> & {
  style?: PlatformStyleProp<ViewStyle>;
  ref?: Ref<FlashListRef<Item>>;
};

/** Animated components hand on lists of styles, of which this one makes nothing. */
function List<Item>({ style, ...props }: ListProps<Item>) {
  // A caller can replace the row renderer, since it stands before the spread.
  return <FlashList CellRendererComponent={ListRow} {...props} style={StyleSheet.flatten(style)} />;
}

/**
 * The cast brings back the item type parameter, which the animated wrapper loses.
 */
export const AnimatedFlashList = Animated.createAnimatedComponent(List) as typeof List;

export interface ScreenScrollListProps<Item>
  extends Omit<ListProps<Item>, 'contentContainerStyle' | 'ListHeaderComponent'> {
  /** Keeps the end of the content clear of the window's lower edge, instead of the tab bar. */
  safeArea?: boolean;
  hideBottomSeparator?: boolean;
  contentContainerStyle?: StyleProp;
  ListHeaderComponent?: ListHeader;
}

function ScrollList<Item>(props: ScreenScrollListProps<Item>) {
  const { ref, safeArea, hideBottomSeparator, contentContainerStyle, ListHeaderComponent, ...rest } = props;
  // Both results share one state: `wayToTop` stops the list from holding its place before it
  // scrolls, so the container must get this way to the top and not the plain ref.
  const { wayToTop, maintainVisibleContentPosition } = useReadingPlace();
  const container = useScrollContainer(ref, wayToTop);
  const header = useListHeader(ListHeaderComponent);
  const tabBarHeight = useBottomTabBarHeight();
  const { bottom } = useSafeAreaInsets();
  // A tab bar of 80 gives a padding of 96; with `safeArea` the inset is used as it is. The
  // caller's style follows and can override it.
  const contentStyle = [
    { paddingBottom: safeArea ? bottom : tabBarHeight + 16 },
    Steezy.useStyle(contentContainerStyle),
  ];

  // `rest` follows `container`, so an `onScroll`, `onLayout` or `onContentSizeChange` from the
  // caller replaces the screen's own and cuts that link.
  return (
    <ScrollFrame hideBottomSeparator={hideBottomSeparator}>
      <AnimatedFlashList
        showsVerticalScrollIndicator={false}
        maintainVisibleContentPosition={maintainVisibleContentPosition}
        {...container}
        {...rest}
        ListHeaderComponent={header}
        contentContainerStyle={contentStyle}
      />
    </ScrollFrame>
  );
}

export const ScreenScrollList = memo(ScrollList) as typeof ScrollList;
