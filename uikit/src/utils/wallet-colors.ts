/*
 * Gives a wallet's colour as a hex text for a theme. The `blue` table is the base from which the
 * names, their type and the other two tables are derived, so a colour is added there, and its
 * place in that table sets its place in the order.
 */
import { ThemeName } from '../theme/themes';

/** In the order in which a user who customises a wallet is offered them. */
const blue = {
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

export type WalletColor = keyof typeof blue;

/** The names under which wallets keep their colour. */
export const WalletColor = Object.fromEntries(Object.keys(blue).map((name) => [name, name])) as {
  readonly [Name in WalletColor]: Name;
};

/**
 * Only the three greys differ; `Red` is '#FF5252' in each table.
 */
const dark: typeof blue = { ...blue, SteelGray: '#2F2F33', LightSteelGray: '#4E4E52', Gray: '#8D8D93' };
const light: typeof blue = { ...blue, SteelGray: '#818C99', LightSteelGray: '#95A0AD', Gray: '#B6BBC2' };

/**
 * Any other theme name, or none, gives the blue table.
 */
export function getWalletColorHex(color: WalletColor, themeName?: string): string {
  if (themeName === ThemeName.Dark) return dark[color];
  if (themeName === ThemeName.Light) return light[color];
  return blue[color];
}
