/**
 * Runs the first call of a burst at once and then, every `wait` milliseconds, the latest of those that came since.
 */
export function throttleLatest<Args extends unknown[]>(fn: (...args: Args) => void, wait: number) {
  let pending: Args | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const runPending = () => {
    timer = undefined;
    if (!pending) return;
    const args = pending;
    pending = undefined;
    timer = setTimeout(runPending, wait);
    fn(...args);
  };

  return (...args: Args) => {
    pending = args;
    if (!timer) runPending();
  };
}
