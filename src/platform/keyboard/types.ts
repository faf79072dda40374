import type { SharedValue } from 'react-native-reanimated';

export interface Keyboard {
  dismiss(): void;
  /** Height of the on-screen keyboard, animated along with it. */
  useAnimatedHeight(): SharedValue<number>;
}
