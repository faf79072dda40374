import type { FlashListRef } from '@shopify/flash-list';
import type { RefObject } from 'react';
import type { ScrollView, SectionList } from 'react-native';
import { createPort } from '@/utils/createPort';

/** What can be the scrolling part of a screen: a scroll view or a list, which scrolls in ways of its own. */
export type ScrollContainer =
  | Pick<ScrollView, 'scrollTo'>
  | Pick<FlashListRef<unknown>, 'scrollToOffset'>
  | Pick<SectionList, 'getScrollResponder'>;

/** What the kit asks of the tab bar that lies over the end of the calling screen. */
export interface KitTabBar {
  /** 0 for a screen that no tab bar covers. */
  useHeight(): number;
  /** Takes the container back to its top when the selected tab is pressed once more. */
  useScrollToTop(container: RefObject<ScrollContainer | null>): void;
}

export const tabBarPort = createPort<KitTabBar>('tabBar', { useHeight: () => 0, useScrollToTop() {} });

export function useBottomTabBarHeight(): number {
  return tabBarPort.get().useHeight();
}

export function useScrollToTop(container: RefObject<ScrollContainer | null>) {
  tabBarPort.get().useScrollToTop(container);
}
