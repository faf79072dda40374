import { type Ref, useCallback, useEffect } from 'react';
import { type ScrollContainer, useScrollToTop } from '../../../ports/tab-bar';
import { useMergeRefs } from '../../../utils/mergeRefs';
import { useScreenScroll } from '../scroll/screen-scroll';

/** The properties that bind a scrolling container to its screen. */
export function useScrollContainer<Container extends ScrollContainer>(ref?: Ref<Container>) {
  const { scrollRef, headerEjectionPoint, scrollHandler, detectContentSize, detectLayoutSize } =
    useScreenScroll();
  const attach = useCallback(
    (container: Container | null) => {
      scrollRef.current = container;
    },
    [scrollRef],
  );

  useScrollToTop(scrollRef);
  useEffect(() => headerEjectionPoint.set(0), [headerEjectionPoint]);

  return {
    ref: useMergeRefs(attach, ref),
    onScroll: scrollHandler,
    scrollEventThrottle: 16,
    onContentSizeChange: detectContentSize,
    onLayout: detectLayoutSize,
  };
}
