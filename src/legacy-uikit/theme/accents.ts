import { COMMON_COLORS } from './colors';

/** The primary colours that a TON Diamonds NFT can give the app, in the order of the appearance picker. */
export enum AccentKey {
  default = 'default',
  sky = 'sky',
  arctic = 'arctic',
  azure = 'azure',
  iris = 'iris',
  flamingo = 'flamingo',
  coral = 'coral',
  marine = 'marine',
  ocean = 'ocean',
  fluid = 'fluid',
  galaxy = 'galaxy',
  cosmos = 'cosmos',
  andromeda = 'andromeda',
}

export interface AppearanceAccent {
  id: AccentKey;
  colors: { accentPrimary: string; accentPrimaryLight: string; accentPrimaryDark: string };
  /** The `theme.main` of the NFTs that give this accent. */
  nftColor?: string;
}

function diamond(id: AccentKey, primary: string, light: string, dark: string, nftColor = primary) {
  return {
    id,
    nftColor,
    colors: { accentPrimary: primary, accentPrimaryLight: light, accentPrimaryDark: dark },
  };
}

export const AppearanceAccents: Record<AccentKey, AppearanceAccent> = {
  default: { id: AccentKey.default, colors: COMMON_COLORS },
  sky: diamond(AccentKey.sky, '#509FFA', '#69ADFA', '#407FC7'),
  arctic: diamond(AccentKey.arctic, '#5089FA', '#6999FA', '#406DC7'),
  azure: diamond(AccentKey.azure, '#7380FA', '#8C97FA', '#5B66C7'),
  iris: diamond(AccentKey.iris, '#9B78FA', '#AD91FA', '#7B5FC7'),
  flamingo: diamond(AccentKey.flamingo, '#FA5AAF', '#FA73BB', '#C7488B'),
  coral: diamond(AccentKey.coral, '#FA5A60', '#FA7378', '#C7484C'),
  marine: diamond(AccentKey.marine, '#50D1EB', '#67D5EB', '#42ACC2', '#53DAF5'),
  ocean: diamond(AccentKey.ocean, '#8978FA', '#9F91FA', '#6D5FC7'),
  fluid: diamond(AccentKey.fluid, '#53E5B9', '#6EE5C1', '#44BD98', '#5AFACA'),
  galaxy: diamond(AccentKey.galaxy, '#F450FA', '#F569FA', '#C240C7'),
  cosmos: diamond(AccentKey.cosmos, '#567FF0', '#6E91F0', '#4464BD'),
  andromeda: diamond(AccentKey.andromeda, '#F0AF65', '#F0BA7D', '#BD8A4F'),
};

/** Whoever mints an NFT writes its metadata, so it may hold anything. */
export function getAccentIdByDiamondsNFT({ metadata }: { metadata?: { theme?: unknown } }): AccentKey {
  const theme = metadata?.theme;
  const main = theme && typeof theme === 'object' && 'main' in theme ? theme.main : undefined;
  return Object.values(AppearanceAccents).find(({ nftColor }) => nftColor === main)?.id ?? AccentKey.default;
}

/** Small diamonds come with more empty space around them. */
export function getDiamondSizeRatio(size?: unknown): number {
  return size === 'small' ? 1.25 : 1;
}
