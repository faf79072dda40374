/*
 * Runs the clock on fake timers and checks when it reports the end of a story, with and without a
 * pause.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useStoryClock } from './useStoryClock';

const onFinish = jest.fn();
/**
 * Inside `act`, so that whatever the passing time sets off is settled before the next check.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(() => {
  jest.useFakeTimers();
  // The mock is shared by the tests, and its calls would add up.
  onFinish.mockClear();
});

afterEach(() => jest.useRealTimers());

const start = () => renderHook((index: number) => useStoryClock(index, onFinish), { initialProps: 0 });

test('each story plays for ten seconds', async () => {
  const { rerender } = await start();
  // Checks just before and just after the ten seconds, as an animation ends on a frame and not on
  // the exact millisecond.
  await pass(9900);
  expect(onFinish).not.toHaveBeenCalled();
  await pass(200);
  expect(onFinish).toHaveBeenCalledTimes(1);
  await rerender(1);
  await pass(9900);
  expect(onFinish).toHaveBeenCalledTimes(1);
  await pass(200);
  expect(onFinish).toHaveBeenCalledTimes(2);
});

test('a stopped story goes on with the time that was left', async () => {
  const { result } = await start();
  // Six seconds played leave four: 3900 more is too early, 4100 is enough.
  await pass(6000);
  await act(() => result.current.stop());
  await pass(60_000);
  expect(onFinish).not.toHaveBeenCalled();
  await act(() => result.current.play());
  await pass(3900);
  expect(onFinish).not.toHaveBeenCalled();
  await pass(200);
  expect(onFinish).toHaveBeenCalledTimes(1);
});
