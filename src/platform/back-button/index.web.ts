/*
 * Treats the Escape key and the window device's `back` as a back button. The newest listener is
 * asked first, and the first to return true keeps the press from the older ones.
 */
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import type { BackButton } from './types';

let listeners: { listener: () => boolean }[] = [];

function press(): void {
  for (const { listener } of listeners) {
    if (listener()) {
      return;
    }
  }
}

document.addEventListener('keydown', (event) => {
  // An Escape that something else has already handled doesn't count.
  if (event.key === 'Escape' && !event.defaultPrevented) {
    press();
  }
});

addToWindowDevice({ back: press });

export const backButton: BackButton = {
  subscribe(listener) {
    // The wrapper gives each subscription an identity, so a function subscribed twice is removed
    // one entry at a time.
    const entry = { listener };
    listeners = [entry, ...listeners];
    return () => {
      listeners = listeners.filter((other) => other !== entry);
    };
  },
};
