/*
 * Plays an on-screen keyboard whose height the window device sets. One shared value serves all who
 * animate along with it, and listeners hear of a showing before that value changes.
 */
import { Fragment } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { createListeners } from '../system/listeners';
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import type { Keyboard, KeyboardShowing } from './keyboard';

const height = makeMutable(0);
const showing = createListeners<KeyboardShowing>();

addToWindowDevice({
  keyboard(value) {
    // Going from 0 to 300 counts as showing; from 300 to 350 only changes the height.
    if (value > 0 && height.value === 0) {
      showing.notify({ height: value, duration: 0 });
    }
    height.value = value;
  },
});

export const KeyboardProvider = Fragment;

export const keyboard: Keyboard = {
  dismiss() {
    if (document.activeElement instanceof HTMLElement) {
      document.activeElement.blur();
    }
    height.value = 0;
  },
  useAnimatedHeight: () => height,
  subscribeToShowing: showing.subscribe,
};
