import type { FocusReader } from './reader-focus';

export const focusReader: FocusReader = (view) => {
  // In a browser a view's ref is its element.
  const element = view as unknown as HTMLElement;
  if (element.contains(document.activeElement)) return;
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
};
