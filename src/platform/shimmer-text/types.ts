import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { DerivedValue } from 'react-native-reanimated';

/** A text over which a band of light sweeps. */
export interface ShimmerTextProps {
  /** The text, placed in the area as it is to be seen. */
  children: ReactNode;
  color: string;
  lightColor: string;
  /** Picture of the band; only its transparency matters. */
  light: ImageSourcePropType;
  lightWidth: number;
  /** From the area's left edge to the band's. */
  lightOffset: DerivedValue<number>;
}
