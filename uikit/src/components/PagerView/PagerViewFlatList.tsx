/*
 * A virtualized list for one page of the pager. The list's header slot holds the room for the
 * pager header that lies over the pages, and its footer slot holds the closing space, both
 * supplied by usePageScroll together with the props that tie the list to the pager.
 */
import type { FlatList, FlatListProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBottomTabBarHeight } from '../../ports/tab-bar';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { usePageScroll } from './usePageScroll';

/**
 * The container's keys are left out because they are spread after the caller's props and would
 * silently replace them.
 */
interface PagerViewFlatListProps<Item>
  extends Omit<
    FlatListProps<Item>,
    | 'contentContainerStyle'
    | 'CellRendererComponent'
    | 'ListHeaderComponent'
    | 'ListFooterComponent'
    | keyof ReturnType<typeof usePageScroll>['container']
  > {
  contentContainerStyle?: StyleProp;
}

export function PagerViewFlatList<Item>({ contentContainerStyle, ...props }: PagerViewFlatListProps<Item>) {
  const { container, headerRoom, space } = usePageScroll<FlatList<Item>>();
  // A height of 0 falls through to the safe-area inset, so the last row stays clear of the lower
  // edge without a tab bar too.
  const tabBarHeight = useBottomTabBarHeight();
  const { bottom } = useSafeAreaInsets();
  return (
    <Animated.FlatList
      {...props}
      {...container}
      ListHeaderComponent={headerRoom}
      ListFooterComponent={space}
      contentContainerStyle={[
        Steezy.useStyle(contentContainerStyle),
        { paddingBottom: tabBarHeight || bottom },
      ]}
    />
  );
}
