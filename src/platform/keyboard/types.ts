import type { DerivedValue } from 'react-native-reanimated';

export interface Keyboard {
  dismiss(): void;
  /** Height of the on-screen keyboard, animated along with it. */
  useAnimatedHeight(): DerivedValue<number>;
}
