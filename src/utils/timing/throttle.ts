/** Runs the first call of a burst at once and drops what follows within `ms` of it. */
export function throttle<Args extends unknown[]>(fn: (...args: Args) => void, ms: number) {
  let last = Number.NEGATIVE_INFINITY;
  return (...args: Args): void => {
    // Not the wall clock, which may be set back.
    const now = performance.now();
    if (now - last >= ms) {
      last = now;
      fn(...args);
    }
  };
}
