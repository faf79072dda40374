/*
 * Lays the sections side by side in a pager and connects it with the container. A swipe writes the
 * fractional `pageOffset` as it goes, and the page selected in the end becomes the active index.
 * The other way round, the container moves the pager through a function registered on mount. Each
 * section hands its index down, by which a page can tell whether it is the active one.
 */
import { Steezy, View } from '@verdane/uikit';
import { createContext, memo, type ReactNode, useContext, useEffect, useMemo, useRef } from 'react';
import { Pager } from '@/platform/views/pager';
import type { PagerHandle } from '@/platform/views/pager/types';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { useTabCtx } from './TabsContainer';

interface TabsPagerViewProps {
  initialPage?: number;
  /** The sections, in the order of their indices. */
  children?: ReactNode;
}

export function TabsPagerView({ initialPage = 0, children }: TabsPagerViewProps) {
  const { pageOffset, isScrollInMomentum, setPageFN, setNativeActiveIndex } = useTabCtx();
  const pager = useRef<PagerHandle>(null);

  // Runs once on mount, so a later change of `initialPage` has no effect. The container starts at
  // page 0 and has to learn of any other first page here.
  const connect = useEffectEvent(() => {
    setPageFN((index) => pager.current?.setPage(index));
    pageOffset.set(initialPage);
    setNativeActiveIndex(initialPage);
  });
  useEffect(() => connect(), []);

  return (
    <Pager
      ref={pager}
      initialPage={initialPage}
      style={styles.fill.static}
      onPageScroll={(position) => {
        'worklet';
        pageOffset.set(position);
      }}
      onPageSelected={({ nativeEvent }) => {
        // The page that was left no longer reports the end of its fling.
        isScrollInMomentum.set(false);
        setNativeActiveIndex(nativeEvent.position);
      }}
    >
      {children}
    </Pager>
  );
}

export const TabContext = createContext<{ index: number } | null>(null);

export const TabsSection = memo(function TabsSection({
  index,
  children,
}: {
  /**
   * Must equal the section's place among the pager's children, since it is compared with the
   * position that the pager reports.
   */
  index: number;
  children?: ReactNode;
}) {
  const tab = useMemo(() => ({ index }), [index]);
  // Without `collapsable={false}` Android may flatten the view away, and the pager needs a native
  // view for each page.
  return (
    <View collapsable={false} style={styles.fill}>
      <TabContext value={tab}>{children}</TabContext>
    </View>
  );
});

export function useCurrentTab() {
  const tab = useContext(TabContext);
  if (!tab) throw new Error('!no tab context');
  return tab;
}

const styles = Steezy.create({ fill: { flex: 1 } });
