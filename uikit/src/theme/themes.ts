/*
 * Builds the three frozen themes once, when the module loads, by taking one palette column for
 * each. `getThemeByName` hands out these same objects, so themes can be compared by identity.
 */
import { palette } from './palette';

export type ThemeColor = keyof typeof palette;

/** Every colour that the kit draws, by the name that components are given. */
export type Theme = Readonly<Record<ThemeColor, string> & { isDark: boolean }>;

export const ThemeName = { Dark: 'dark', Light: 'light', Blue: 'blue' } as const;
export type ThemeName = (typeof ThemeName)[keyof typeof ThemeName];

/**
 * Column 2 turns `textPrimary` into '#000000', while a single text such as that of `accentOrange`
 * serves every column.
 */
function createTheme(column: 0 | 1 | 2, isDark: boolean): Theme {
  const colors = Object.entries(palette).map(([token, value]) => [
    token,
    typeof value === 'string' ? value : value[column],
  ]);
  return Object.freeze({ isDark, ...Object.fromEntries(colors) });
}

export const BlueTheme = createTheme(0, true);
export const DarkTheme = createTheme(1, true);
export const LightTheme = createTheme(2, false);

export function getThemeByName(name?: string): Theme {
  if (name === ThemeName.Dark) return DarkTheme;
  if (name === ThemeName.Light) return LightTheme;
  return BlueTheme;
}
