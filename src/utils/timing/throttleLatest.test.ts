/*
 * Steps a fake clock through bursts and checks when the function runs and with which value.
 */
import { throttleLatest } from './throttleLatest';

const run = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  run.mockClear();
});

afterEach(() => jest.useRealTimers());

test('a burst runs its first call at once and the latest one at the end of each span', () => {
  const throttled = throttleLatest(run, 200);
  for (const value of [1, 2, 3]) throttled(value);
  expect(run.mock.calls).toEqual([[1]]);
  jest.advanceTimersByTime(200);
  expect(run.mock.calls).toEqual([[1], [3]]);
  // The run at 200 ms opened a new span, so 4 waits until 400 ms.
  throttled(4);
  jest.advanceTimersByTime(199);
  expect(run).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(1);
  expect(run).toHaveBeenLastCalledWith(4);
});

test('after a pause the next call runs at once', () => {
  const throttled = throttleLatest(run, 200);
  throttled(1);
  jest.advanceTimersByTime(200);
  // The span ended with nothing pending, so no timer holds this call back.
  throttled(2);
  expect(run.mock.calls).toEqual([[1], [2]]);
});
