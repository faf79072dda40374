import { ns } from '@/utils/appearance/scaling';

/** Diameters of round token icons in the design. */
export const diameters = {
  xsmall: 24,
  small: 44,
  xmedium: 56,
  medium: 64,
  xlarge: 72,
  large: 96,
} as const;

export type TokenIconSize = keyof typeof diameters;

/** Shrinks on a narrow window, like the pictures beside it in a list. */
export const roundBox = (size: TokenIconSize) => {
  const diameter = ns(diameters[size]);
  return { width: diameter, height: diameter, borderRadius: diameter / 2 };
};
