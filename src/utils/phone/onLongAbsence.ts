import { appState } from '@/platform/system/app-state';

const LONG_ABSENCE_MS = 5 * 60_000;

/** Calls back when the app is in use again after more than five minutes in the background. */
export function onLongAbsence(callback: () => void): () => void {
  let leftAt: number | undefined;
  return appState.subscribe((state) => {
    const wasLongAway = leftAt !== undefined && Date.now() - leftAt > LONG_ABSENCE_MS;
    if (state === 'active' && wasLongAway) callback();
    leftAt = state === 'background' ? Date.now() : undefined;
  });
}
