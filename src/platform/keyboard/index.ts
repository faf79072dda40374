/*
 * Adapts the keyboard controller package to the app's `Keyboard` interface, with its provider
 * passed on for the hook to draw on.
 */
import {
  KeyboardController,
  KeyboardEvents,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';
import { useDerivedValue } from 'react-native-reanimated';
import type { Keyboard } from './types';

export { KeyboardProvider } from 'react-native-keyboard-controller';

export const keyboard: Keyboard = {
  dismiss() {
    KeyboardController.dismiss();
  },
  useAnimatedHeight() {
    // The package counts downwards from the bottom edge.
    const { height } = useReanimatedKeyboardAnimation();
    // A keyboard 300 points high arrives as -300 and leaves as 300.
    return useDerivedValue(() => Math.abs(height.value));
  },
  subscribeToShowing(listener) {
    // This event comes before the keyboard moves, so a listener can animate along with it.
    const subscription = KeyboardEvents.addListener('keyboardWillShow', listener);
    return () => subscription.remove();
  },
};
