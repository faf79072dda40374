/** Corner radii, the same on every window. */
export const corners = {
  extraExtraSmall: 4,
  extraSmall: 8,
  small: 12,
  medium: 16,
  large: 20,
  full: (size: number) => size / 2,
} as const;
