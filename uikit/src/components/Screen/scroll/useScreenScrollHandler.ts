/*
 * Holds the scroll state that a screen's header and its container share. Scroll events write the
 * offset on the UI thread, size callbacks write the two heights, and the end proximity follows
 * from all three. When the content comes to rest, the settling rule may send a target back to the
 * JS thread, which scrolls the container through its ref.
 */
import { useCallback, useMemo, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAnimatedScrollHandler, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import type { ScrollContainer } from '../../../ports/tab-bar';
import { ScreenLargeHeaderHeight } from '../sizes';
import type { HeaderType, ScreenScroll } from './screen-scroll';
import { readEndProximity } from './scroll-rules';
import { scrollTo } from './scrollTo';
import { useHeaderSettling } from './useHeaderSettling';

/** The scroll state of one screen, the same on every render of it. */
export function useScreenScrollHandler(headerType?: HeaderType): ScreenScroll {
  const scrollRef = useRef<ScrollContainer>(null);
  const scrollY = useSharedValue(0);
  const headerEjectionPoint = useSharedValue(0);
  // Both heights stay 0 until measured, and until then the end does not count as reached.
  const contentHeight = useSharedValue(0);
  const layoutHeight = useSharedValue(0);

  const isEndReached = useDerivedValue(() =>
    readEndProximity({
      offset: scrollY.value,
      contentHeight: contentHeight.value,
      layoutHeight: layoutHeight.value,
    }),
  );

  const onScroll = useCallback<ScreenScroll['onScroll']>(
    (event) => {
      'worklet';
      scrollY.value = event.contentOffset.y;
    },
    [scrollY],
  );

  // Runs on the JS thread, where the ref can be read; with no container attached it does nothing.
  const settleAt = useCallback((y: number) => scrollRef.current && scrollTo(scrollRef.current, y), []);
  const settle = useHeaderSettling(headerType, settleAt);
  const scrollHandler = useAnimatedScrollHandler({
    onScroll,
    // A release without speed brings no momentum phase, so settling has to happen here; otherwise
    // onMomentumEnd does it.
    onEndDrag(event) {
      // With speed left, the content comes to rest later.
      if (!event.velocity?.y) settle(event);
    },
    onMomentumEnd: settle,
  });

  return useMemo(
    () => ({
      headerType,
      scrollY,
      headerEjectionPoint,
      isEndReached,
      scrollHandler,
      onScroll,
      detectContentSize: (_width: number, height: number) => contentHeight.set(height),
      detectLayoutSize: (event: LayoutChangeEvent) => layoutHeight.set(event.nativeEvent.layout.height),
      headerOffsetStyle: { height: headerType === 'large' ? ScreenLargeHeaderHeight : 0 },
      scrollRef,
    }),
    [
      headerType,
      scrollY,
      headerEjectionPoint,
      isEndReached,
      scrollHandler,
      onScroll,
      contentHeight,
      layoutHeight,
    ],
  );
}
