import { useEffect, useReducer, useState } from 'react';
import { isAskedFor } from '@/navigation/open-requests';

const QUIET_MS = 1500;

/**
 * A page can have its user tap on and on, and open a payment beneath the finger. What a link, a page or an app has opened
 * can't be confirmed until some time has passed without a press. The handlers belong to a view around the button, which
 * is to look disabled while `isWaiting`. The time begins once the button `isReady` for a press.
 */
export function useTapGuard(isReady = true) {
  const [isWaiting, setWaiting] = useState(isAskedFor);
  const [presses, countPress] = useReducer((count: number) => count + 1, 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies(presses): each press begins the time anew
  useEffect(() => {
    if (!isWaiting || !isReady) return;
    const timer = setTimeout(() => setWaiting(false), QUIET_MS);
    return () => clearTimeout(timer);
  }, [isWaiting, isReady, presses]);

  const hear = () => {
    if (isWaiting) countPress();
  };
  const handlers = {
    // Also hears what falls on a disabled button, and leaves every press to whom it is meant for.
    onStartShouldSetResponderCapture() {
      hear();
      return false;
    },
    // Of a mouse on a disabled button a browser says no more.
    onPointerDown: hear,
  };
  return { isWaiting, handlers };
}
