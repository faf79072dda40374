/*
 * Keeps across runs whether the battery screen was viewed. A stored value that isn't a boolean
 * reads as false instead of making the whole document unreadable.
 */
import * as v from 'valibot';
import { createPersistedStore } from './createPersistedStore';

interface BatteryUI {
  /** The refill sheet was opened once, for any wallet. */
  isViewedBatteryScreen: boolean;
  actions: {
    setIsViewedBatteryScreen(isViewedBatteryScreen: boolean): void;
  };
}

export const useBatteryUIStore = createPersistedStore<BatteryUI>(
  { key: 'battery-ui', schema: { isViewedBatteryScreen: v.fallback(v.boolean(), false) } },
  (set) => ({
    isViewedBatteryScreen: false,
    actions: { setIsViewedBatteryScreen: (isViewedBatteryScreen) => set({ isViewedBatteryScreen }) },
  }),
);
