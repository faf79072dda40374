import type { DerivedValue } from 'react-native-reanimated';

export interface KeyboardShowing {
  height: number;
  /** Of the animation, in milliseconds. */
  duration: number;
}

export interface Keyboard {
  dismiss(): void;
  /** Height of the on-screen keyboard, animated along with it. */
  useAnimatedHeight(): DerivedValue<number>;
  /** Told when the keyboard is about to show, with the height that it will have. */
  subscribeToShowing(listener: (showing: KeyboardShowing) => void): () => void;
}
