/** A release counts from this many points, or points per second. */
const THRESHOLD = 200;

export interface SwipeLimits {
  canGoBack: boolean;
  canGoNext: boolean;
  /** Leftward drags don't move the row at all. */
  isBackOnly: boolean;
}

/** How far the row follows a drag: elastic where there is no step to go to. */
export function followDrag(drag: number, { canGoBack, canGoNext, isBackOnly }: SwipeLimits) {
  'worklet';
  if (isBackOnly && drag < 0) return 0;
  const isAtEnd = (drag < 0 && !canGoNext) || (drag > 0 && !canGoBack);
  return isAtEnd ? 2 + 0.456 * drag - 0.000124 * drag ** 2 : drag;
}

/** By how many steps a released swipe moves, and the velocity that the spring starts with. */
export function releaseSwipe(drag: number, speed: number, { canGoBack, canGoNext, isBackOnly }: SwipeLimits) {
  'worklet';
  if (isBackOnly && drag < 0) return { direction: 0, velocity: 0 };
  const velocity = Math.abs(speed) > THRESHOLD ? speed : 0;
  if (canGoBack && (velocity > 0 || drag > THRESHOLD)) return { direction: -1, velocity };
  const goesNext = canGoNext && !isBackOnly && (velocity < 0 || drag < -THRESHOLD);
  return { direction: goesNext ? 1 : 0, velocity };
}
