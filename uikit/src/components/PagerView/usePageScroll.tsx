import { useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import Animated, {
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { deviceHeight } from '@/utils/appearance/scaling';
import { throttleLatest } from '@/utils/timing/throttleLatest';
import { type ScrollContainer, useScrollToTop } from '../../ports/tab-bar';
import { useScreenScroll } from '../Screen/scroll/screen-scroll';
import { scrollTo } from '../Screen/scroll/scrollTo';
import { useHeaderSettling } from '../Screen/scroll/useHeaderSettling';
import { usePageIndex, usePagerView } from './context';

/** Binds the scrolling container of a page to the header above all pages, and to the screen. */
export function usePageScroll<Container extends ScrollContainer>() {
  const index = usePageIndex();
  const { activeIndex, scrollY, headerHeight, collapseDistance, setScrollTo, scrollAllTo } = usePagerView();
  const { headerType, onScroll: tellScreen, detectContentSize, detectLayoutSize } = useScreenScroll();
  const ref = useRef<Container>(null);
  const offset = useSharedValue(0);
  /** Whether a short content has room below it, so that it can be as far up as a longer one. */
  const hasSpace = useSharedValue(true);
  /** What the pages last agreed on. */
  const commonOffset = useSharedValue(0);
  const contentHeight = useRef(0);
  const layout = useRef<LayoutChangeEvent>(undefined);
  useScrollToTop(ref);

  const scroll = (y: number, animated: boolean) =>
    requestAnimationFrame(() => ref.current && scrollTo(ref.current, y, animated));

  useEffect(() => {
    setScrollTo(index, (y, animated) => {
      commonOffset.value = y;
      // Where both pages have the header out of sight, each keeps its place.
      if (y >= collapseDistance && offset.value >= collapseDistance) return;
      hasSpace.value = true;
      scroll(y, animated);
    });
  });

  const [shareOffset] = useState(() =>
    throttleLatest((y: number) => {
      if (y === commonOffset.value) return;
      commonOffset.value = y;
      scrollAllTo(index, y);
    }, 200),
  );

  const settle = useHeaderSettling(headerType, (y) => scroll(y, true));

  const scrollHandler = useAnimatedScrollHandler({
    onScroll(event) {
      const { y } = event.contentOffset;
      offset.value = y;
      if (activeIndex.value !== index) return;
      scrollY.value = y;
      // Scrolled from where the others brought it, it has to do with its own content.
      if (Math.abs(y - commonOffset.value) > 1) hasSpace.value = false;
      tellScreen(event);
      if (y >= 0) scheduleOnRN(shareOffset, Math.min(y, collapseDistance));
    },
    onEndDrag(event) {
      // With speed left, the content comes to rest later.
      if (!event.velocity?.y) settle(event);
    },
    onMomentumEnd(event) {
      if (activeIndex.value === index) settle(event);
    },
  });

  const reportSizes = () => {
    if (activeIndex.value !== index) return;
    detectContentSize(0, contentHeight.current);
    if (layout.current) detectLayoutSize(layout.current);
  };

  // From here on this page moves the header.
  useAnimatedReaction(
    () => activeIndex.value === index,
    (isActive, wasActive) => {
      if (!isActive || wasActive === null || wasActive) return;
      scrollY.value = offset.value;
      tellScreen({ contentOffset: { x: 0, y: offset.value } });
      scheduleOnRN(reportSizes);
    },
  );

  const space = useAnimatedStyle(() => ({ height: hasSpace.value ? deviceHeight : 0 }));

  return {
    /** Goes above the content, below the header. */
    headerRoom: <View style={{ height: headerHeight }} />,
    /** Goes below the content. */
    space: <Animated.View style={space} />,
    container: {
      ref,
      showsVerticalScrollIndicator: false,
      scrollEventThrottle: 16,
      onScroll: scrollHandler,
      onScrollToTop: () => scrollAllTo(index, 0),
      onContentSizeChange(_width: number, height: number) {
        contentHeight.current = height;
        reportSizes();
      },
      onLayout(event: LayoutChangeEvent) {
        layout.current = event;
        reportSizes();
      },
    },
  };
}
