import { createContext, memo, type ReactNode, useContext, useState } from 'react';
import {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { NavBarHeight } from '@/utils/appearance/layout';

/** Holds until the header has measured itself. */
const INITIAL_HEADER_HEIGHT = 293;
const FADE_START = 11;
const FADE_LENGTH = NavBarHeight / 3.5;

/** Scrolls one page; a deferred call lets the page wait until it is out of sight. */
export type Scroller = (y: number, animated: boolean, deferred: boolean) => void;

/** What keeps the pages under one header in step. */
function createPageControls(scrollY: SharedValue<number>, headerHeight: SharedValue<number>) {
  const scrollers = new Map<number, Scroller>();
  let setPage: ((index: number) => void) | undefined;

  const scrollByIndex = (
    index: number,
    { y = scrollY.get(), animated = false }: { y?: number; animated?: boolean },
  ) => scrollers.get(index)?.(y, animated, false);

  return {
    scrollByIndex,
    movePager: (index: number) => setPage?.(index),
    setPageFN(setter: (index: number) => void) {
      setPage = setter;
    },
    setScrollTo(index: number, scroller: Scroller) {
      scrollers.set(index, scroller);
    },
    /** Brings every page but the given one to the offset. */
    scrollAllTo(index: number, y: number) {
      for (const [page, scroller] of scrollers) {
        if (page !== index) scroller(y, false, true);
      }
    },
    /** Settles a half collapsed header. */
    correctIntermediateHeaderState(index: number, direction: 'up' | 'down') {
      scrollByIndex(index, {
        y: headerHeight.get() - (direction === 'up' ? 0 : NavBarHeight),
        animated: true,
      });
    },
  };
}

function useTabsState() {
  const [activeIndex, setNativeActiveIndex] = useState(0);
  const scrollY = useSharedValue(0);
  const contentOffset = useSharedValue(0);
  const headerHeight = useSharedValue(INITIAL_HEADER_HEIGHT);
  const pageOffset = useSharedValue(0);
  const isScrollInMomentum = useSharedValue(false);
  const [controls] = useState(() => createPageControls(scrollY, headerHeight));

  const headerOffsetStyle = useAnimatedStyle(() => ({ height: headerHeight.value }));
  const opacityMainHeaderStyle = useAnimatedStyle(() => {
    const start = headerHeight.value - NavBarHeight + FADE_START;
    return { opacity: interpolate(scrollY.value, [start, start + FADE_LENGTH], [1, 0], Extrapolation.CLAMP) };
  });
  const shiftMainHeaderStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.min(0, headerHeight.value - NavBarHeight - scrollY.value) }],
  }));

  const { movePager, ...pages } = controls;
  return {
    ...pages,
    /** The page that the pager has settled on, as it reports through `setNativeActiveIndex`. */
    activeIndex,
    setNativeActiveIndex,
    /** Asks the pager for a page; asking for the shown one takes it back to its top. */
    setActiveIndex(index: number) {
      if (index === activeIndex && scrollY.get() > headerHeight.get()) {
        pages.scrollByIndex(index, { y: headerHeight.get(), animated: true });
      }
      movePager(index);
    },
    /** The offset of the shown page. */
    scrollY,
    /** 0 while the shown page scrolls, then the offset at which it stopped. */
    contentOffset,
    headerHeight,
    /** The pager's position, with the fraction of a swipe. */
    pageOffset,
    isScrollInMomentum,
    /** For the spacer on top of each page. */
    headerOffsetStyle,
    /** The screen's own bar fades and slides away as the header collapses. */
    opacityMainHeaderStyle,
    shiftMainHeaderStyle,
  };
}

export type TabsState = ReturnType<typeof useTabsState>;

const TabsContext = createContext<TabsState | null>(null);

/** The state of a screen whose pages scroll below one collapsing header. */
export const TabsContainer = memo(function TabsContainer({ children }: { children?: ReactNode }) {
  return <TabsContext value={useTabsState()}>{children}</TabsContext>;
});

export function useMaybeTabCtx(): TabsState | null {
  return useContext(TabsContext);
}

export function useTabCtx(): TabsState {
  const tabs = useMaybeTabCtx();
  if (!tabs) throw new Error('!ctx');
  return tabs;
}
