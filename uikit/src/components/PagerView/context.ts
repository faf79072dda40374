import { createContext, type RefObject, useContext } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { DerivedValue, SharedValue } from 'react-native-reanimated';
import type { PagerHandle, PagerProps } from '@/platform/views/pager/types';

export type ScrollPage = (offset: number, animated: boolean) => void;

/** What ties the pages, their common header and its tabs together. */
export interface PagerViewState {
  /** In pages, fractions included. */
  pageOffset: SharedValue<number>;
  /** The page whose scrolling moves the header. */
  activeIndex: DerivedValue<number>;
  scrollY: SharedValue<number>;
  headerHeight: number;
  /** How far the header moves up before its tab bar stays. */
  collapseDistance: number;
  measureHeader(event: LayoutChangeEvent): void;
  pagerViewRef: RefObject<PagerHandle | null>;
  /** How the pages are shown at first and what a swipe may do. */
  pagerProps: PagerProps;
  setPage(index: number): void;
  /** A page tells how it is scrolled. */
  setScrollTo(index: number, scroll: ScrollPage): void;
  /** Brings the pages beside the given one to an offset. */
  scrollAllTo(index: number, offset: number): void;
}

export const PagerViewContext = createContext<PagerViewState | null>(null);

export function usePagerView() {
  const state = useContext(PagerViewContext);
  if (!state) throw new Error('No PagerViewContext');
  return state;
}

export const PageIndexContext = createContext<number | null>(null);

export function usePageIndex() {
  const index = useContext(PageIndexContext);
  if (index === null) throw new Error('No PageIndexContext');
  return index;
}

export type SetTabPosition = (index: number, position: number) => void;

export const TabPositionHandlerContext = createContext<SetTabPosition | null>(null);

export function useSetTabPosition() {
  const setPosition = useContext(TabPositionHandlerContext);
  if (!setPosition) throw new Error('No TabMeasureContext');
  return setPosition;
}
