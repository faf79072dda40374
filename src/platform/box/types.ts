import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A view that only lays out and paints: no ref, no events, no role. */
export interface BoxProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
