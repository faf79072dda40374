import { createContext, type ReactNode, use } from 'react';
import { Dimensions, useWindowDimensions } from 'react-native';
import type { MediaPart, SteezyStyle } from './types';

const WindowWidthContext = createContext<number | undefined>(undefined);

/** Lets media rules follow the window. One listener for the app: a hook in every view costs a long list dearly. */
export function MediaProvider({ children }: { children?: ReactNode }) {
  return <WindowWidthContext value={useWindowDimensions().width}>{children}</WindowWidthContext>;
}

/** The styles whose rule holds for the window as it is now. */
export function useMediaQuery(media: MediaPart[]): SteezyStyle[] {
  // Nearly every style is without media parts: a resize doesn't render those again.
  if (media.length === 0) return [];
  const width = use(WindowWidthContext) ?? Dimensions.get('window').width;
  return media.filter(({ rule }) => width >= (rule.minWidth ?? 0)).map(({ style }) => style);
}
