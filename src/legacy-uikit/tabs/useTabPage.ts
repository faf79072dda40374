import { type ScrollContainer, scrollTo, useScrollToTop } from '@verdane/uikit';
import { useEffect, useMemo, useRef } from 'react';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isAndroid } from '@/utils/appearance/scaling';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { throttleLatest } from '@/utils/timing/throttleLatest';
import { useScrollHandler } from '../scroll/useScrollHandler';
import { useTabCtx } from './TabsContainer';
import { useCurrentTab } from './TabsPagerView';

const SYNC_INTERVAL_MS = 200;

/** Binds a scrolling page to the header: the active one moves it, the others follow. */
export function useTabPage<Container extends ScrollContainer>(kind: 'list' | 'scrollView') {
  const { index } = useCurrentTab();
  const { activeIndex, scrollY, contentOffset, headerHeight, isScrollInMomentum, scrollAllTo, setScrollTo } =
    useTabCtx();
  const isActive = activeIndex === index;
  const isList = kind === 'list';
  const { changeScrollOnJS } = useScrollHandler(undefined, isList && !isActive);
  const ref = useRef<Container>(null);
  /** A page that the container moves gets room below, so that short content can reach the offset too. */
  const hasSpace = useSharedValue(true);
  /** Where the container last put the page. */
  const placedAt = useSharedValue(0);
  useScrollToTop(ref);

  const register = useEffectEvent((page: number) =>
    setScrollTo(page, (y, animated, isAdjacent) => {
      hasSpace.set(true);
      placedAt.set(y);
      const delay = isAdjacent && !(isList && isAndroid) ? SYNC_INTERVAL_MS : 0;
      // The room has to be laid out first.
      requestAnimationFrame(() => setTimeout(() => ref.current && scrollTo(ref.current, y, animated), delay));
    }),
  );
  useEffect(() => register(index), [index]);

  // Wheels and screen readers scroll without a drag or a fling that could end.
  const syncWhileScrolling = useMemo(() => throttleLatest(scrollAllTo, SYNC_INTERVAL_MS), [scrollAllTo]);

  const rest = (y: number) => {
    'worklet';
    scrollY.set(y);
    contentOffset.set(y);
    scheduleOnRN(scrollAllTo, index, Math.min(y, headerHeight.get()));
  };

  const onScroll = useAnimatedScrollHandler({
    onScroll({ contentOffset: { y }, contentSize, layoutMeasurement }) {
      if (!isActive) return;
      contentOffset.set(0);
      scrollY.set(y);
      // The container's own move may be reported after the page became active; without the room it would jump back.
      if (Math.abs(y - placedAt.get()) >= 1) hasSpace.set(false);
      scheduleOnRN(changeScrollOnJS, y, contentSize.height, layoutMeasurement.height);
      if (y >= 0) scheduleOnRN(syncWhileScrolling, index, Math.min(y, headerHeight.get()));
    },
    onEndDrag(event) {
      if (isActive) rest(event.contentOffset.y);
    },
    onMomentumBegin() {
      if (isActive && isList) isScrollInMomentum.set(true);
    },
    onMomentumEnd(event) {
      if (!isActive) return;
      isScrollInMomentum.set(false);
      rest(event.contentOffset.y);
    },
  });

  return {
    hasSpace,
    scrollToTop: () => scrollAllTo(index, 0),
    container: { ref, onScroll, scrollEventThrottle: 16 },
  };
}
