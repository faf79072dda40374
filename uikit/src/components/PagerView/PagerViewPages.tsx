/*
 * Connects the swipeable native pager with the shared pager state. One handle serves three refs:
 * the state's own, the one given to the provider and the one given here.
 */
import type { ReactNode, Ref } from 'react';
import { Pager } from '@/platform/views/pager';
import type { PagerHandle } from '@/platform/views/pager/types';
import { useMergeRefs } from '../../utils/merge-refs';
import { usePagerView } from './context';

interface PagerViewPagesProps {
  children?: ReactNode;
  ref?: Ref<PagerHandle>;
}

export function PagerViewPages({ children, ref }: PagerViewPagesProps) {
  const { pageOffset, pagerViewRef, pagerProps } = usePagerView();
  return (
    <Pager
      {...pagerProps}
      ref={useMergeRefs(pagerViewRef, pagerProps.ref, ref)}
      onPageScroll={(position) => {
        'worklet';
        // Written from a worklet into a shared value, so what follows the swipe, such as the tab
        // indicator, needs no render.
        pageOffset.value = position;
      }}
      style={fill}
    >
      {children}
    </Pager>
  );
}

const fill = { flex: 1 };
