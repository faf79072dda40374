/*
 * Passes text to and from the browser's clipboard and keeps the last text written for the window
 * device.
 */
import { getStringAsync, setStringAsync } from 'expo-clipboard';
import { addToWindowDevice } from '../window-device/addToWindowDevice';
import type { Clipboard } from './clipboard';

let copied: string | null = null;

addToWindowDevice({
  get copied() {
    return copied;
  },
});

export const clipboard: Clipboard = {
  getText: () => getStringAsync(),
  async setText(text) {
    if (!(await setStringAsync(text))) {
      throw new Error('The browser did not take the text');
    }
    // Reached only after a successful write, so a refused text leaves the earlier one.
    copied = text;
  },
};
