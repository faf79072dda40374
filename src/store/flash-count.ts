import { useCallback, useEffect } from 'react';
import * as v from 'valibot';
import { type Fields, isRecord } from '@/wallet/state/StoredDocument';
import { createPersistedStore } from './createPersistedStore';

/** Controls that shimmer until the user has seen them a few times, or has used them. */
export enum FlashCountKeys {
  StakingWidget = 'StakingWidget',
  Staking = 'Staking',
  MultiWallet = 'MultiWallet',
}

const DISMISSED = 999;
const SEEN_AFTER_MS = 1000;

interface FlashCount {
  flashCounts: Record<FlashCountKeys, number>;
  actions: {
    /** Sets the count to `value`, or adds one. */
    increaseFlashCount(key: FlashCountKeys, value?: number): void;
  };
}

const count = v.optional(v.number(), 0);
const counts = v.object({ StakingWidget: count, Staking: count, MultiWallet: count });

const migrate = ({ flashCounts, mainFlashShownCount, stakingFlashShownCount }: Fields) => ({
  flashCounts: {
    ...(isRecord(flashCounts) && flashCounts),
    ...(Boolean(mainFlashShownCount) && { StakingWidget: mainFlashShownCount }),
    ...(Boolean(stakingFlashShownCount) && { Staking: stakingFlashShownCount }),
  },
});

export const useFlashCountStore = createPersistedStore<FlashCount>(
  { key: 'staking_v4', version: 2, schema: { flashCounts: counts }, migrate },
  (set) => ({
    flashCounts: v.parse(counts, {}),
    actions: {
      increaseFlashCount: (key, value) =>
        set(({ flashCounts }) => ({
          flashCounts: { ...flashCounts, [key]: value ?? Math.min(flashCounts[key] + 1, DISMISSED) },
        })),
    },
  }),
);

function updateUnlessDismissed(key: FlashCountKeys, value?: number) {
  const { flashCounts, actions } = useFlashCountStore.getState();
  if (flashCounts[key] !== DISMISSED) actions.increaseFlashCount(key, value);
}

/** How often the hint was seen, and a way to dismiss it for good. A mount counts once it has lasted a second. */
export function useFlashCount(key: FlashCountKeys): [count: number, dismiss: () => void] {
  useEffect(() => {
    const timer = setTimeout(() => updateUnlessDismissed(key), SEEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [key]);

  const dismiss = useCallback(() => updateUnlessDismissed(key, DISMISSED), [key]);
  return [useFlashCountStore(({ flashCounts }) => flashCounts[key]), dismiss];
}
