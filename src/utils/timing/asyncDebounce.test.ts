/*
 * Moves a fake clock by hand, so that a wait ends at an exact millisecond.
 */
import { asyncDebounce } from './asyncDebounce';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only the last call of a burst runs and is answered', async () => {
  const find = jest.fn(async (name: string) => `${name} found`);
  const debounced = asyncDebounce(find, 1000);
  const answered = jest.fn();

  void debounced('a').then(answered);
  await jest.advanceTimersByTimeAsync(999);
  void debounced('ab').then(answered);
  await jest.advanceTimersByTimeAsync(999);
  // 1998 ms after the first call, but only 999 after the second, which restarted the wait.
  expect(find).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);

  expect(find.mock.calls).toEqual([['ab']]);
  expect(answered.mock.calls).toEqual([['ab found']]);
});

test('a failure reaches the caller', async () => {
  const debounced = asyncDebounce(() => Promise.reject(new Error('offline')), 10);
  // Attached before the clock moves, or the promise would reject with nobody listening.
  const outcome = expect(debounced()).rejects.toThrow('offline');
  await jest.advanceTimersByTimeAsync(10);
  await outcome;
});
