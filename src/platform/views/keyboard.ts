import {
  KeyboardController,
  KeyboardEvents,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';
import { type DerivedValue, useDerivedValue } from 'react-native-reanimated';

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

export { KeyboardProvider } from 'react-native-keyboard-controller';

export const keyboard: Keyboard = {
  dismiss() {
    void KeyboardController.dismiss();
  },
  useAnimatedHeight() {
    // The package counts downwards from the bottom edge.
    const { height } = useReanimatedKeyboardAnimation();
    return useDerivedValue(() => Math.abs(height.value));
  },
  subscribeToShowing(listener) {
    const subscription = KeyboardEvents.addListener('keyboardWillShow', listener);
    return () => subscription.remove();
  },
};
