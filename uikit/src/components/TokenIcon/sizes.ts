import { ns } from '@/utils/appearance/scaling';

/** Diameters of round token icons in the design. */
const diameters = {
  xsmall: 24,
  small: 44,
  xmedium: 56,
  medium: 64,
  xlarge: 72,
  large: 96,
} as const;

export type TokenIconSize = keyof typeof diameters;

/** Shrinks on a narrow window, like the pictures beside it in a list. */
export const getDiameter = (size: TokenIconSize) => ns(diameters[size]);

export const roundBox = (size: TokenIconSize) => {
  const diameter = getDiameter(size);
  return { width: diameter, height: diameter, borderRadius: diameter / 2 };
};
