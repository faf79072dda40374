/*
 * Checks that counts saved in older shapes load into the current one, and that a mounted hint adds
 * one view after a full second until it is dismissed.
 */
import { act, renderHook } from '@testing-library/react-native';
import { storage } from '@/platform/system/storage';
import { FlashCountKeys, useFlashCount, useFlashCountStore } from './flash-count';

test.each([
  [
    { mainFlashShownCount: 2, flashCounts: { Staking: 1 } },
    1,
    { StakingWidget: 2, Staking: 1, MultiWallet: 0 },
  ],
  [{ stakingFlashShownCount: 3 }, 0, { StakingWidget: 0, Staking: 3, MultiWallet: 0 }],
  [{ flashCounts: { Staking: 4 } }, 2, { StakingWidget: 0, Staking: 4, MultiWallet: 0 }],
])('reads %j of version %d', async (state, version, counts) => {
  await storage.setItem('staking_v4', JSON.stringify({ state, version }));
  await useFlashCountStore.rehydrate();
  expect(useFlashCountStore.getState().flashCounts).toEqual(counts);
});

test('a visit counts after a second, until the hint is dismissed', async () => {
  jest.useFakeTimers();
  async function visit(ms: number, { dismiss = false } = {}) {
    const { result, unmount } = await renderHook(() => useFlashCount(FlashCountKeys.MultiWallet));
    // Dismissing comes before the clock moves, so the timer that fires at 1000 ms finds 999 and
    // leaves it alone.
    if (dismiss) await act(async () => result.current[1]());
    await act(async () => jest.advanceTimersByTime(ms));
    await unmount();
    return result.current[0];
  }

  // At 999 ms the unmount clears the timer. The 5000 ms visit still adds just one, as a mount sets
  // one timeout.
  expect(await visit(999)).toBe(0);
  expect(await visit(5000)).toBe(1);
  expect(await visit(1000, { dismiss: true })).toBe(999);
  expect(await visit(1000)).toBe(999);
  jest.useRealTimers();
});
