import { useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import type { PagerHandle, PageSelectedEvent } from '@/platform/views/pager/types';
import { useRouter } from '../../ports/router';

/** Turns a pager view, which is given `props`, into a flow of steps that is left from its first one. */
export function usePagerViewSteps(initialPageIndex = 0) {
  const router = useRouter();
  const pager = useRef<PagerHandle>(null);
  const pageOffset = useSharedValue(0);
  const [pageIndex, setPageIndex] = useState(initialPageIndex);

  const [props] = useState(() => ({
    pageOffset,
    ref: pager,
    initialPageIndex,
    disableRightScroll: true,
    overdrag: false,
    onPageSelected({ nativeEvent: { position } }: PageSelectedEvent) {
      // On later steps the same movement leads to the step before.
      router.setOptions({ gestureEnabled: position === 0 });
      setPageIndex(position);
    },
  }));

  return {
    props,
    pageIndex,
    next: () => pager.current?.setPage(pageIndex + 1),
    onBackPress: () => (pageIndex === 0 ? router.goBack() : pager.current?.setPage(pageIndex - 1)),
  };
}
