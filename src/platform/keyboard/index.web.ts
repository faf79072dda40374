/*
 * Plays the on-screen keyboard in a browser with one shared height, which the window device sets
 * and `dismiss` returns to 0.
 */
import { Fragment } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { addToWindowDevice } from '../window-device/register';
import type { Keyboard } from './types';

const height = makeMutable(0);

addToWindowDevice({
  keyboard(value) {
    height.value = value;
  },
});

export const KeyboardProvider = Fragment;

export const keyboard: Keyboard = {
  dismiss() {
    // The active element can be null or not an HTML element; the height is reset even then.
    if (document.activeElement instanceof HTMLElement) {
      document.activeElement.blur();
    }
    height.value = 0;
  },
  useAnimatedHeight: () => height,
};
