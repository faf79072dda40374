import { useCallback, useMemo, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAnimatedScrollHandler, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ScrollContainer } from '../../../ports/tab-bar';
import { ScreenLargeHeaderHeight } from '../sizes';
import type { HeaderType, ScreenScroll } from './screen-scroll';
import { readEndProximity, settleLargeHeader } from './scroll-rules';
import { scrollTo } from './scrollTo';

/** The scroll state of one screen, the same on every render of it. */
export function useScreenScrollHandler(headerType?: HeaderType): ScreenScroll {
  const scrollRef = useRef<ScrollContainer>(null);
  const scrollY = useSharedValue(0);
  const headerEjectionPoint = useSharedValue(0);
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

  const settleAt = useCallback((y: number) => scrollRef.current && scrollTo(scrollRef.current, y), []);

  const handleRest = useCallback(
    (offset: number) => {
      'worklet';
      if (headerType !== 'large') return;
      const target = settleLargeHeader({
        offset,
        contentHeight: contentHeight.value,
        layoutHeight: layoutHeight.value,
      });
      if (target !== null) scheduleOnRN(settleAt, target);
    },
    [headerType, contentHeight, layoutHeight, settleAt],
  );

  const scrollHandler = useAnimatedScrollHandler({
    onScroll,
    onEndDrag(event) {
      // With speed left, the content comes to rest later.
      if (!event.velocity?.y) handleRest(event.contentOffset.y);
    },
    onMomentumEnd(event) {
      handleRest(event.contentOffset.y);
    },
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
