import { Extrapolation, interpolate } from 'react-native-reanimated';
import type { HeaderType } from '../Screen/scroll/screen-scroll';
import { ScreenHeaderHeight } from '../Screen/sizes';

export const PagerViewTabBarHeight = 64;
export const TAB_INDICATOR_WIDTH = 24;

/** How far a header can move up until only its tab bar, below the bar of a large title, is left of it. */
export function findCollapseDistance(headerHeight: number, headerType?: HeaderType) {
  const bars = PagerViewTabBarHeight + (headerType === 'large' ? ScreenHeaderHeight : 0);
  return Math.max(0, headerHeight - bars);
}

/** The indicator follows the pages from tab to tab; `positions` are in the order of `tabs`. */
export function placeIndicator(pageOffset: number, tabs: number[], positions: number[]) {
  'worklet';
  if (tabs.length < 2) return null;
  return interpolate(pageOffset, tabs, positions, Extrapolation.CLAMP);
}
