import { useMemo, useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';
import type { MediaPart, SteezyStyle } from './types';

const nothing: SteezyStyle[] = [];

const readWidth = () => Dimensions.get('window').width;

function followWindow(onChange: () => void) {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
}

// Nearly every styled component is without media parts: those don't listen to the window.
const readNothing = () => 0;
const followNothing = () => () => {};

/** The styles whose rule holds for the window as it is now. */
export function useMediaQuery(media: MediaPart[]): SteezyStyle[] {
  const hasMedia = media.length > 0;
  const width = useSyncExternalStore(
    hasMedia ? followWindow : followNothing,
    hasMedia ? readWidth : readNothing,
  );
  return useMemo(() => {
    const held = media.filter(({ rule }) => width >= (rule.minWidth ?? 0));
    return held.length > 0 ? held.map(({ style }) => style) : nothing;
  }, [media, width]);
}
