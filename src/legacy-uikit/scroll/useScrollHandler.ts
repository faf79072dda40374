import { type ScrollContainer, scrollTo, useFocusEffect, useScrollToTop } from '@verdane/uikit';
import { useCallback, useContext, useRef, useState } from 'react';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { LargeNavBarInteractiveDistance } from '../NavBar/LargeNavBar';
import { ScrollPositionContext } from './scroll-position';

/** Where a scroll that stops with a half collapsed title goes on to; null if it stays. */
export function findSnapTarget(offset: number): number | null {
  if (offset <= 0 || offset >= LargeNavBarInteractiveDistance) return null;
  return offset < LargeNavBarInteractiveDistance / 2 ? 0 : LargeNavBarInteractiveDistance;
}

/**
 * Ties a list to the navigation bar above it and the tab bar's hairline below. A `passive` list never shows the
 * hairline.
 */
export function useScrollHandler<Container extends ScrollContainer>(snapPoint?: number, passive = false) {
  const { changeEnd } = useContext(ScrollPositionContext);
  const scrollRef = useRef<Container>(null);
  const scrollTop = useSharedValue(0);
  const [hasMoreBelow, setMoreBelow] = useState(true);
  const [isSnapPointReached, setSnapPointReached] = useState(false);

  useScrollToTop(scrollRef);
  useFocusEffect(
    useCallback(() => void changeEnd(!passive && hasMoreBelow), [changeEnd, passive, hasMoreBelow]),
  );

  const changeScrollOnJS = useCallback(
    (offset: number, contentHeight: number, viewportHeight: number) => {
      setMoreBelow(offset + viewportHeight < Math.trunc(contentHeight));
      if (snapPoint !== undefined) setSnapPointReached(offset >= snapPoint);
    },
    [snapPoint],
  );

  const snap = useCallback((offset: number) => {
    const target = findSnapTarget(offset);
    if (target !== null && scrollRef.current) scrollTo(scrollRef.current, target);
  }, []);

  const scrollHandler = useAnimatedScrollHandler({
    onScroll({ contentOffset, contentSize, layoutMeasurement }) {
      if (contentOffset.y !== scrollTop.value) {
        scheduleOnRN(changeScrollOnJS, contentOffset.y, contentSize.height, layoutMeasurement.height);
      }
      scrollTop.value = contentOffset.y;
    },
    onEndDrag({ contentOffset, velocity }) {
      // With speed left, the content comes to rest later.
      if (!velocity?.y) scheduleOnRN(snap, contentOffset.y);
    },
    onMomentumEnd({ contentOffset }) {
      scheduleOnRN(snap, contentOffset.y);
    },
  });

  return { scrollRef, scrollTop, scrollHandler, changeScrollOnJS, isSnapPointReached };
}
