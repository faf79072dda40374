import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PagerHandle {
  /** Goes there with an animation. */
  setPage(index: number): void;
}

export interface PageSelectedEvent {
  nativeEvent: { position: number };
}

/** Pages side by side, of which a swipe shows the next one. Each child is a page. */
export interface PagerProps {
  children?: ReactNode;
  /** The page shown at first. */
  initialPage?: number;
  /** Lets the first and the last page be drawn away from the edge. */
  overdrag?: boolean;
  /** Only `setPage` goes on to later pages; a swipe still leads back. */
  disableRightScroll?: boolean;
  /** Called on the UI thread with the position in pages: 1.5 is half-way from the second to the third. */
  onPageScroll?: (position: number) => void;
  onPageSelected?: (event: PageSelectedEvent) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PagerHandle>;
}
