import { cloneElement, type ReactElement } from 'react';
import { AdaptiveNavBar, type AdaptiveNavBarProps } from '../NavBar/AdaptiveNavBar';
import { useScrollHandler } from './useScrollHandler';

interface ScrollHandlerProps extends Omit<AdaptiveNavBarProps, 'scrollTop' | 'position'> {
  /** An animated scroll view or list; its `onScroll` and `ref` are replaced. */
  children: ReactElement<{ onScroll?: unknown; ref?: unknown }>;
}

/** Puts a navigation bar over a list, and lets it follow the list's scroll. */
export function ScrollHandler({ children, ...bar }: ScrollHandlerProps) {
  const { scrollRef, scrollTop, scrollHandler } = useScrollHandler();
  return (
    <>
      <AdaptiveNavBar {...bar} position="absolute" scrollTop={scrollTop} />
      {cloneElement(children, { onScroll: scrollHandler, ref: scrollRef })}
    </>
  );
}
