/*
 * Taps at set pauses under a fake clock.
 */
import { createTapCounter } from './createTapCounter';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// A pause of 500 ms still counts, 501 starts anew. Reaching three resets the count, so five quick
// taps fire once.
test.each([
  [[0, 100], 0],
  [[0, 100, 500], 1],
  [[0, 100, 501, 100], 0],
  [[0, 100, 100, 100, 100], 1],
])('taps after pauses of %j ms reach a count of three %i times', (pauses, times) => {
  const onReached = jest.fn();
  const tap = createTapCounter(3, onReached);
  for (const pause of pauses) {
    jest.advanceTimersByTime(pause);
    tap();
  }
  expect(onReached).toHaveBeenCalledTimes(times);
});
