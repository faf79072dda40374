import type { KeepCoveredScreens } from './covered-screens';

/** React Navigation takes a covered screen out of the layout: its lists would measure nothing, and begin anew. */
export const keepCoveredScreens: KeepCoveredScreens = () => {
  const rule = document.createElement('style');
  rule.textContent =
    '[aria-hidden=true][style*="display: none"] { display: flex !important; visibility: hidden !important }';
  document.head.append(rule);
};
