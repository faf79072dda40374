import { act, renderHook } from '@testing-library/react-native';
import { appState } from '@/platform/system/app-state';
import { useToday } from './useToday';

const dayOf = (day: number) => new Date(2024, 2, day).getTime();

test('another day comes at midnight, or while the phone sleeps', async () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 30, 23, 59) });
  const follow = jest.spyOn(appState, 'subscribe');
  const { result } = await renderHook(useToday);
  expect(result.current).toBe(dayOf(30));
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(result.current).toBe(dayOf(31));

  jest.setSystemTime(new Date(2024, 3, 2, 8, 0));
  await act(async () => follow.mock.lastCall?.[0]('active'));
  expect(result.current).toBe(dayOf(33));
});
