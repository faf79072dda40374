import type { ReactNode } from 'react';

/** Draws the diamond of the chosen accent, as wide as it is told. */
export type DrawTonDiamond = (diameter: number) => ReactNode;

let useAppDiamond: () => DrawTonDiamond | null = () => null;

/** Called once at start-up, before the first render; the hook answers null while no diamond is chosen. */
export function provideTonDiamond(useDiamond: () => DrawTonDiamond | null) {
  useAppDiamond = useDiamond;
}

export function useTonDiamond(): DrawTonDiamond | null {
  return useAppDiamond();
}
