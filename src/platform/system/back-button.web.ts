import { addToWindowDevice } from '../window-device/addToWindowDevice';
import type { BackButton } from './back-button';

let listeners: { listener: () => boolean }[] = [];

// A system modal or alert that is open keeps the key to itself: it hears of it before the window does.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape') listeners.some(({ listener }) => listener());
});

addToWindowDevice({
  back() {
    const pressed = new KeyboardEvent('keyup', { key: 'Escape', bubbles: true });
    (document.activeElement ?? document).dispatchEvent(pressed);
  },
});

export const backButton: BackButton = {
  subscribe(listener) {
    const entry = { listener };
    listeners = [entry, ...listeners];
    return () => {
      listeners = listeners.filter((other) => other !== entry);
    };
  },
};
