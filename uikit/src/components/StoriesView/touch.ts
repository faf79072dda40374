/** A finger that stays longer holds the story instead of turning the page. */
export const HOLD = 300;

export interface StoryTouch {
  isOnLeftHalf: boolean;
  /** In milliseconds. */
  duration: number;
  index: number;
  lastIndex: number;
}

/** What the viewer does when the finger leaves. */
export function answerTouch({ isOnLeftHalf, duration, index, lastIndex }: StoryTouch) {
  'worklet';
  if (duration > HOLD) return 'resume';
  if (isOnLeftHalf) return index > 0 ? 'previous' : 'restart';
  return index < lastIndex ? 'next' : 'end';
}
