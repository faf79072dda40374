export const AnimatedBatterySize = {
  Large: 'large',
  Medium: 'medium',
  Small: 'small',
  ExtraSmall: 'extra-small',
} as const;
export type AnimatedBatterySize = (typeof AnimatedBatterySize)[keyof typeof AnimatedBatterySize];

interface BatteryShape {
  width: number;
  height: number;
  /** Where the charge is drawn. */
  inside: { top: number; bottom: number; left: number; right: number };
  fillRadius: number;
  fullHeight: number;
  flashSize: number;
  /** Body with its terminal, and the window that is cut out of it. */
  outline: string;
}

/** Only the sizes that are drawn somewhere have a shape. */
export const batteryShapes: Partial<Record<AnimatedBatterySize, BatteryShape>> = {
  large: {
    width: 68,
    height: 114,
    inside: { top: 18, bottom: 8, left: 8, right: 8 },
    fillRadius: 8,
    fullHeight: 88,
    flashSize: 48,
    outline:
      'M16 10H23A11 10 0 0 1 45 10H52A16 16 0 0 1 68 26V98A16 16 0 0 1 52 114H16A16 16 0 0 1 0 98V26A16 16 0 0 1 16 10Z' +
      'M16 14H52A12 12 0 0 1 64 26V98A12 12 0 0 1 52 110H16A12 12 0 0 1 4 98V26A12 12 0 0 1 16 14Z',
  },
  small: {
    width: 20,
    height: 34,
    inside: { top: 6, bottom: 3, left: 3, right: 3 },
    fillRadius: 2,
    fullHeight: 25,
    flashSize: 16,
    outline:
      'M5 3H6.5A3.5 3 0 0 1 13.5 3H15A5 5 0 0 1 20 8V29A5 5 0 0 1 15 34H5A5 5 0 0 1 0 29V8A5 5 0 0 1 5 3Z' +
      'M5 4.5H15A3.5 3.5 0 0 1 18.5 8V29A3.5 3.5 0 0 1 15 32.5H5A3.5 3.5 0 0 1 1.5 29V8A3.5 3.5 0 0 1 5 4.5Z',
  },
};
