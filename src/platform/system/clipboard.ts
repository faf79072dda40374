import { getStringAsync, setStringAsync } from 'expo-clipboard';

export interface Clipboard {
  getText(): Promise<string>;
  /** Rejects when the system didn't take the text. */
  setText(text: string): Promise<void>;
}

export const clipboard: Clipboard = {
  getText: () => getStringAsync(),
  async setText(text) {
    if (!(await setStringAsync(text))) {
      throw new Error('The clipboard did not take the text');
    }
  },
};
