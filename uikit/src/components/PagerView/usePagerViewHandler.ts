/*
 * Builds the one object through which pages, header and tabs of a pager work together. The active
 * page is derived from the pager's offset, and the measured header height gives the collapse
 * distance. Pages register their scroll functions here, and the page being scrolled uses them to
 * bring the others along.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { type SharedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import type { PagerHandle, PagerProps } from '@/platform/views/pager/types';
import { useScreenScroll } from '../Screen/scroll/screen-scroll';
import type { PagerViewState, ScrollPage } from './context';
import { findCollapseDistance } from './pager-layout';

/** The state that the parts of one pager view share. */
export function usePagerViewHandler(
  pageOffset: SharedValue<number>,
  estimatedHeaderHeight: number,
  { initialPage = 0, overdrag = true, disableRightScroll, onPageSelected, ref }: PagerProps = {},
): PagerViewState {
  const { headerType } = useScreenScroll();
  const pagerViewRef = useRef<PagerHandle>(null);
  // Kept in state so that registrations outlive a redraw; a page that registers again replaces its
  // earlier function.
  const [scrollers] = useState(() => new Map<number, ScrollPage>());
  const [headerHeight, setHeaderHeight] = useState(estimatedHeaderHeight);
  const scrollY = useSharedValue(0);
  // Changes hands halfway through a swipe: 1.4 is still page 1, 1.5 is page 2.
  const activeIndex = useDerivedValue(() => Math.round(pageOffset.value));

  // The pager only tells of changes.
  const [firstPage] = useState(initialPage);
  useEffect(() => pageOffset.set(firstPage), [pageOffset, firstPage]);

  // Scrolling changes only what the shared values hold, not their identity, so it causes no new
  // object and no redraw of the context's readers.
  return useMemo(
    () => ({
      pageOffset,
      activeIndex,
      scrollY,
      headerHeight,
      collapseDistance: findCollapseDistance(headerHeight, headerType),
      // Replaces the estimate after layout, and with it `collapseDistance`: without a large title,
      // a height of 200 gives 200 - 64 = 136.
      measureHeader: (event: LayoutChangeEvent) => setHeaderHeight(event.nativeEvent.layout.height),
      pagerViewRef,
      pagerProps: { initialPage: firstPage, overdrag, disableRightScroll, onPageSelected, ref },
      setPage: (index: number) => pagerViewRef.current?.setPage(index),
      setScrollTo(index: number, scroll: ScrollPage) {
        scrollers.set(index, scroll);
      },
      scrollAllTo(index: number, offset: number) {
        // The given page is left out because the offset comes from it.
        for (const [page, scroll] of scrollers) {
          if (page !== index) scroll(offset, false);
        }
      },
    }),
    [
      pageOffset,
      activeIndex,
      scrollY,
      headerHeight,
      headerType,
      firstPage,
      overdrag,
      disableRightScroll,
      onPageSelected,
      ref,
      scrollers,
    ],
  );
}
