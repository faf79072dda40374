/*
 * Derives the app's state from the visibility of the browser page. The page's event and the window
 * device both go through `change`, which tells the listeners only when the state differs from the
 * current one.
 */
import { addToWindowDevice } from '../window-device';
import type { AppState, AppStateName } from './types';

const listeners = new Set<(state: AppStateName) => void>();
let current: AppStateName = document.visibilityState === 'hidden' ? 'background' : 'active';

function change(state: AppStateName): void {
  if (state === current) {
    return;
  }
  // Set before the listeners run, so that one reading `appState.current` finds the new state.
  current = state;
  // A copy, since a listener added during the loop would otherwise be called in the same round.
  for (const listener of [...listeners]) {
    listener(state);
  }
}

document.addEventListener('visibilitychange', () => {
  change(document.visibilityState === 'hidden' ? 'background' : 'active');
});

addToWindowDevice({ appState: change });

export const appState: AppState = {
  get current() {
    return current;
  },
  subscribe(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
