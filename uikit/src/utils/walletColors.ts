/*
 * Lists the wallet colours as an enum and gives the hex text of each for a theme.
 * `getWalletColorHex` picks a table by theme name and looks the colour up in it; the dark and
 * light tables are copies of the blue one with the greys replaced.
 */
import { ThemeName } from '../theme/themes';

/** The colours that a user can give a wallet, in the order in which they are offered. */
export enum WalletColor {
  /**
   * A member's value is its own name as text, and the tables below use the same texts as keys.
   */
  SteelGray = 'SteelGray',
  LightSteelGray = 'LightSteelGray',
  Gray = 'Gray',
  LightRed = 'LightRed',
  LightOrange = 'LightOrange',
  LightYellow = 'LightYellow',
  LightGreen = 'LightGreen',
  LightBlue = 'LightBlue',
  LightAquamarine = 'LightAquamarine',
  LightPurple = 'LightPurple',
  LightViolet = 'LightViolet',
  LightMagenta = 'LightMagenta',
  LightFireOrange = 'LightFireOrange',
  Red = 'Red',
  Orange = 'Orange',
  Yellow = 'Yellow',
  Green = 'Green',
  Blue = 'Blue',
  Aquamarine = 'Aquamarine',
  Purple = 'Purple',
  Violet = 'Violet',
  Magenta = 'Magenta',
  FireOrange = 'FireOrange',
}

/**
 * The `Record` type makes the compiler ask for an entry here for every member of the enum.
 */
const blue: Record<WalletColor, string> = {
  SteelGray: '#293342',
  LightSteelGray: '#424C5C',
  Gray: '#9DA2A4',
  LightRed: '#FF8585',
  LightOrange: '#FFA970',
  LightYellow: '#FFC95C',
  LightGreen: '#85CC7A',
  LightBlue: '#70A0FF',
  LightAquamarine: '#6CCCF5',
  LightPurple: '#AD89F5',
  LightViolet: '#F57FF5',
  LightMagenta: '#F576B1',
  LightFireOrange: '#F57F87',
  Red: '#FF5252',
  Orange: '#FF8B3D',
  Yellow: '#FFB92E',
  Green: '#69CC5A',
  Blue: '#528BFF',
  Aquamarine: '#47C8FF',
  Purple: '#925CFF',
  Violet: '#FF5CFF',
  Magenta: '#FF479D',
  FireOrange: '#FF525D',
};

const dark: typeof blue = { ...blue, SteelGray: '#2F2F33', LightSteelGray: '#4E4E52', Gray: '#8D8D93' };
const light: typeof blue = { ...blue, SteelGray: '#818C99', LightSteelGray: '#95A0AD', Gray: '#B6BBC2' };

/**
 * `LightSteelGray` is '#4E4E52' for 'dark', '#95A0AD' for 'light' and '#424C5C' for any other
 * theme name or none.
 */
export function getWalletColorHex(color: WalletColor, themeName?: string): string {
  if (themeName === ThemeName.Dark) return dark[color];
  if (themeName === ThemeName.Light) return light[color];
  return blue[color];
}
