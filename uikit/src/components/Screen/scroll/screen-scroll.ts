import { createContext, type RefObject, useContext } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, ViewStyle } from 'react-native';
import type { DerivedValue, ScrollHandlerProcessed, SharedValue } from 'react-native-reanimated';
import type { ScrollContainer } from '../../../ports/tab-bar';

export type HeaderType = 'large' | 'normal' | 'none';

/** What ties a screen's header to the container that scrolls below it. */
export interface ScreenScroll {
  headerType?: HeaderType;
  /** Negative while the content is pulled down past its top. */
  scrollY: SharedValue<number>;
  /** The offset at which the content pushes the header off the screen; 0 keeps the header. */
  headerEjectionPoint: SharedValue<number>;
  /** From 0 to 1, where the content has come to its end. */
  isEndReached: DerivedValue<number>;
  scrollHandler: ScrollHandlerProcessed;
  /** For containers with a scroll handler of their own: takes each of its events, on the UI thread. */
  onScroll(event: Pick<NativeScrollEvent, 'contentOffset'>): void;
  detectContentSize(width: number, height: number): void;
  detectLayoutSize(event: LayoutChangeEvent): void;
  /** Keeps the first row clear of the header. */
  headerOffsetStyle: ViewStyle;
  scrollRef: RefObject<ScrollContainer | null>;
}

export const ScreenScrollContext = createContext<ScreenScroll | null>(null);

export function useScreenScroll(): ScreenScroll {
  const scroll = useContext(ScreenScrollContext);
  if (!scroll) throw new Error('No ScreenScrollContext');
  return scroll;
}
