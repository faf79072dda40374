/*
 * Reads and writes the clipboard through Expo, turning a refused write, reported as false, into an
 * error.
 */
import { getStringAsync, setStringAsync } from 'expo-clipboard';
import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  getText: () => getStringAsync(),
  async setText(text) {
    if (!(await setStringAsync(text))) {
      throw new Error('The clipboard did not take the text');
    }
  },
};
