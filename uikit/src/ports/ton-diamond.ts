import type { ReactNode } from 'react';
import { createPort } from '@/utils/createPort';

/** Draws the diamond of the chosen accent. Its diameter is in design units, like the size of an icon. */
export type DrawTonDiamond = (diameter: number) => ReactNode;

/** A hook that answers null while no diamond is chosen. */
export const tonDiamondPort = createPort<() => DrawTonDiamond | null>('tonDiamond', () => null);

export function useTonDiamond(): DrawTonDiamond | null {
  return tonDiamondPort.get()();
}
