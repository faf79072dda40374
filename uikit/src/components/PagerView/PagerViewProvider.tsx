import type { ReactNode, Ref } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { PagerHandle, PageSelectedEvent } from '@/platform/views/pager/types';
import { ScrollFrame } from '../Screen/containers/ScrollFrame';
import { PagerViewContext } from './context';
import { usePagerViewHandler } from './usePagerViewHandler';

export interface PagerViewProps {
  /** Follows the pages: 1.5 is half-way from the second to the third. */
  pageOffset: SharedValue<number>;
  /** Room above the pages' content until the header is measured. */
  estimatedHeaderHeight?: number;
  initialPageIndex?: number;
  overdrag?: boolean;
  /** Only `setPage` goes on to later pages. */
  disableRightScroll?: boolean;
  onPageSelected?: (event: PageSelectedEvent) => void;
  ref?: Ref<PagerHandle>;
  children?: ReactNode;
}

export function PagerViewProvider(props: PagerViewProps) {
  const { pageOffset, estimatedHeaderHeight = 0, initialPageIndex, children, ...pagerProps } = props;
  const state = usePagerViewHandler(pageOffset, estimatedHeaderHeight, {
    initialPage: initialPageIndex,
    ...pagerProps,
  });
  return (
    <PagerViewContext value={state}>
      <ScrollFrame>{children}</ScrollFrame>
    </PagerViewContext>
  );
}
