/*
 * Plays the clipboard as one string in memory, shared by the app's calls and readClipboard.
 */
import { playExpoModules } from '../expo-modules';
import { later } from '../runtime';

let text = '';

playExpoModules({
  ExpoClipboard: {
    getStringAsync: () => later(() => text),
    setStringAsync: (copied: string) =>
      later(() => {
        text = copied;
        return true;
      }),
  },
});

export const readClipboard = () => text;
