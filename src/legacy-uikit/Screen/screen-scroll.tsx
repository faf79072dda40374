/*
 * Holds the scroll state that a screen's header and content share. `ScreenScrollProvider` creates
 * it with the kit's handler, and `useScreenScroll` reads it, falling back to resting values
 * without a provider.
 */
import { useScreenScrollHandler } from '@verdane/uikit';
import { createContext, type ReactNode, useContext } from 'react';
import { makeMutable } from 'react-native-reanimated';

type KitScreenScroll = ReturnType<typeof useScreenScrollHandler>;

/**
 * The handlers are optional because the default context has none, so readers must cope with
 * undefined.
 */
type ScreenScroll = Pick<KitScreenScroll, 'scrollY' | 'scrollRef' | 'isEndReached'> &
  Partial<Pick<KitScreenScroll, 'scrollHandler' | 'detectContentSize' | 'detectLayoutSize'>>;

/** Outside a `Screen` nothing scrolls. The current kit's screens have a context of their own. */
const ScreenScrollContext = createContext<ScreenScroll>({
  scrollY: makeMutable(0),
  isEndReached: makeMutable(0),
  scrollRef: { current: null },
});

export function ScreenScrollProvider({ children }: { children?: ReactNode }) {
  return <ScreenScrollContext value={useScreenScrollHandler()}>{children}</ScreenScrollContext>;
}

export function useScreenScroll(): ScreenScroll {
  return useContext(ScreenScrollContext);
}
