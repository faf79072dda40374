/*
 * Keeps the browser's online state and tells listeners when it changes. The window device's
 * `online` goes through the same `change`, so it can play a lost network, or with null an unknown
 * one.
 */
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import { createListeners } from './listeners';
import type { Connected, Reachability } from './reachability';

const listeners = createListeners<Connected>();
let current: Connected = navigator.onLine;

function change(connected: Connected): void {
  if (connected !== current) {
    current = connected;
    listeners.notify(connected);
  }
}

window.addEventListener('online', () => change(true));
window.addEventListener('offline', () => change(false));

addToWindowDevice({ online: change });

export const reachability: Reachability = {
  get current() {
    return current;
  },
  subscribe: listeners.subscribe,
};
