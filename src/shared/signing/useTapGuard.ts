import { useFocusEffect } from '@verdane/uikit';
import { useCallback, useEffect, useState } from 'react';
import { isAskedFor } from '@/navigation/open-requests';

/** For what a link, a page or an app has opened, and for a new notice. */
const REQUEST_MS = 1500;
/** For a step that the user has opened. */
const STEP_MS = 1000;
const QUIET_MS = 750;

let pressedAt = -Infinity;
const notePress = () => {
  pressedAt = performance.now();
};

/** For the view around the whole app. They leave every press to whom it is meant for. */
export const pressListeners = {
  onStartShouldSetResponderCapture() {
    notePress();
    return false;
  },
  // Of a mouse on a disabled button a browser says no more.
  onPointerDown: notePress,
};

/** The look of a control that waits. The kit's disabled ones are nearly as bright as the others. */
export const faint = { opacity: 0.5 };

/**
 * Whoever taps on would confirm what has just come beneath the finger: a page can have its user do so, and "Continue"
 * stands where the next step confirms. A control that confirms is disabled while this is true: until it `isReady` and
 * could be read, or a new `notice` above it could, and the last press is a while ago.
 */
export function useTapGuard(isReady = true, notice?: object): boolean {
  const [isRequest] = useState(isAskedFor);
  const [seen, setSeen] = useState<{ notice?: object }>();
  const isWaiting = !seen || (notice !== undefined && notice !== seen.notice);

  // A sheet that has lain over the control may have had its own button there.
  useFocusEffect(useCallback(() => setSeen(undefined), []));

  useEffect(() => {
    if (!isReady) setSeen(undefined);
    if (!isReady || !isWaiting) return;
    const end = performance.now() + (isRequest || notice ? REQUEST_MS : STEP_MS);
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      const rest = Math.max(end, pressedAt + QUIET_MS) - performance.now();
      if (rest > 0) timer = setTimeout(wait, rest);
      else setSeen({ notice });
    };
    wait();
    return () => clearTimeout(timer);
  }, [isReady, isWaiting, isRequest, notice]);

  return !isReady || isWaiting;
}
