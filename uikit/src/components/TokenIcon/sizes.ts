/** Diameters of round token icons in points; they don't shrink on narrow windows. */
export const iconContainerSizes = {
  xsmall: 24,
  small: 44,
  xmedium: 56,
  medium: 64,
  xlarge: 72,
  large: 96,
} as const;

export type TokenIconSize = keyof typeof iconContainerSizes;

export const roundBox = (size: TokenIconSize) => {
  const diameter = iconContainerSizes[size];
  return { width: diameter, height: diameter, borderRadius: diameter / 2 };
};
