/**
 * Runs the last call of a burst once `wait` milliseconds have passed without another. The promises of the earlier
 * calls never settle: whoever awaits them stops there.
 */
export function asyncDebounce<Args extends unknown[], Result>(
  fn: (...args: Args) => Promise<Result>,
  wait: number,
) {
  let timer: ReturnType<typeof setTimeout> | undefined;

  return (...args: Args) =>
    new Promise<Result>((resolve) => {
      clearTimeout(timer);
      timer = setTimeout(() => resolve(fn(...args)), wait);
    });
}
