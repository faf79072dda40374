import { appState } from '@/platform/system/app-state';

/** Calls the listener once: now if the app is active, else as soon as it becomes so. Returns what calls that off. */
export function whenActive(listener: () => void): () => void {
  if (appState.current === 'active') {
    listener();
    return () => {};
  }
  const stop = appState.subscribe((state) => {
    if (state !== 'active') return;
    stop();
    listener();
  });
  return stop;
}
