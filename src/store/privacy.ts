/*
 * Keeps whether amounts are hidden and whether the latest change should animate. The toggle asks
 * for a fade, while the explicit show and hide ask for a jump. The schema covers `hiddenAmounts`
 * alone; `animation` starts as true.
 */
import * as v from 'valibot';
import { createPersistedStore } from './createPersistedStore';

interface Privacy {
  hiddenAmounts: boolean;
  /** Whether covers fade or jump at the last change. */
  animation: boolean;
  actions: {
    toggleHiddenAmounts(): void;
    showAmounts(): void;
    hideAmounts(): void;
  };
}

export const usePrivacyStore = createPersistedStore<Privacy>(
  { key: 'privacy', schema: { hiddenAmounts: v.boolean() } },
  (set) => ({
    hiddenAmounts: false,
    animation: true,
    actions: {
      toggleHiddenAmounts: () =>
        set(({ hiddenAmounts }) => ({ hiddenAmounts: !hiddenAmounts, animation: true })),
      showAmounts: () => set({ hiddenAmounts: false, animation: false }),
      hideAmounts: () => set({ hiddenAmounts: true, animation: false }),
    },
  }),
);
