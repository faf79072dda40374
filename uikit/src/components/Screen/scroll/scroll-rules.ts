import { Extrapolation, interpolate } from 'react-native-reanimated';
import { ScreenLargeHeaderDistance } from '../sizes';

interface ScrollPosition {
  offset: number;
  contentHeight: number;
  layoutHeight: number;
}

const END_DISTANCE = 16;

/** 1 at the end of the content, 0 up to shortly before it. */
export function readEndProximity({ offset, contentHeight, layoutHeight }: ScrollPosition) {
  'worklet';
  if (contentHeight === 0 || layoutHeight === 0) return 0;
  const remaining = contentHeight - layoutHeight - offset;
  return interpolate(remaining, [0, END_DISTANCE], [1, 0], Extrapolation.CLAMP);
}

/** Where a content that came to rest with a half collapsed title goes on to; null if it stays. */
export function settleLargeHeader({ offset, contentHeight, layoutHeight }: ScrollPosition) {
  'worklet';
  if (offset <= 0 || offset >= ScreenLargeHeaderDistance) return null;
  const furthest = Math.min(ScreenLargeHeaderDistance, contentHeight - layoutHeight);
  const target = offset > ScreenLargeHeaderDistance / 2 ? furthest : 0;
  return Math.abs(target - offset) < 1 ? null : target;
}
