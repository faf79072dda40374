/*
 * Derives the app's state from the page's visibility and lets the window device set it as well.
 * Both go through `change`, where a repeated state notifies no one.
 */
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import type { AppState, AppStateName } from './app-state';
import { createListeners } from './listeners';

const listeners = createListeners<AppStateName>();
let current = readVisibility();

function readVisibility(): AppStateName {
  return document.visibilityState === 'hidden' ? 'background' : 'active';
}

function change(state: AppStateName): void {
  if (state !== current) {
    // Set before notifying, so a listener that reads `current` gets the new state.
    current = state;
    listeners.notify(state);
  }
}

document.addEventListener('visibilitychange', () => change(readVisibility()));

addToWindowDevice({ appState: change });

export const appState: AppState = {
  get current() {
    return current;
  },
  subscribe: listeners.subscribe,
};
