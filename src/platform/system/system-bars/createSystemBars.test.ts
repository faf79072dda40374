/*
 * Follows one theme and two overlapping overrides through `createSystemBars`, with a callback that
 * records the last look applied. Each override names one bar only, so the bars are decided
 * separately.
 */
import { createSystemBars } from './createSystemBars';
import type { SystemBarsLook } from './types';

test('the newest screen decides, and the theme holds where no screen asks', () => {
  let shown: Partial<SystemBarsLook> = {};
  const bars = createSystemBars((look) => {
    shown = look;
  });
  const navigationBar = { color: '#10161F', buttons: 'light' } as const;
  bars.set({ statusBar: 'dark', navigationBar });
  const closeStory = bars.override({ statusBar: 'light' });
  const closeCamera = bars.override({ navigationBar: { color: '#000000', buttons: 'light' } });
  expect(shown).toEqual({ statusBar: 'light', navigationBar: { color: '#000000', buttons: 'light' } });

  // The theme changes beneath both overrides and shows only once they close. The older one closes
  // first: the order is free.
  bars.set({ statusBar: 'dark', navigationBar: { color: '#FFFFFF', buttons: 'dark' } });
  closeStory();
  expect(shown).toEqual({ statusBar: 'dark', navigationBar: { color: '#000000', buttons: 'light' } });
  closeCamera();
  expect(shown.navigationBar).toEqual({ color: '#FFFFFF', buttons: 'dark' });
});
