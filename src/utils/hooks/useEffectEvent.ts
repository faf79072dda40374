import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * A stable function that runs the latest `callback`, for effects that must not depend on it. React 19.2's own hook
 * keeps the first render's callback inside `memo` and `forwardRef`.
 */
export function useEffectEvent<Args extends unknown[], Result>(callback: (...args: Args) => Result) {
  const latest = useRef(callback);
  // Before every other effect of the same commit.
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
