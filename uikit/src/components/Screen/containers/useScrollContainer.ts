import { type Ref, type RefObject, useCallback, useEffect } from 'react';
import { type ScrollContainer, useScrollToTop } from '../../../ports/tab-bar';
import { useMergeRefs } from '../../../utils/merge-refs';
import { useScreenScroll } from '../scroll/screen-scroll';

/**
 * The properties that bind a scrolling container to its screen. A container that needs more than being scrolled to
 * get back to its top gives its own way there.
 */
export function useScrollContainer<Container extends ScrollContainer>(
  ref?: Ref<Container>,
  wayToTop?: RefObject<ScrollContainer>,
) {
  const { scrollRef, headerEjectionPoint, scrollHandler, detectContentSize, detectLayoutSize } =
    useScreenScroll();
  const attach = useCallback(
    (container: Container | null) => {
      scrollRef.current = container;
    },
    [scrollRef],
  );

  useScrollToTop(wayToTop ?? scrollRef);
  useEffect(() => headerEjectionPoint.set(0), [headerEjectionPoint]);

  return {
    ref: useMergeRefs(attach, ref),
    onScroll: scrollHandler,
    scrollEventThrottle: 16,
    onContentSizeChange: detectContentSize,
    onLayout: detectLayoutSize,
  };
}
