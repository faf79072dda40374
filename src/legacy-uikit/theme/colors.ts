/**
 * Holds the legacy kit's colours. One table lists the three themes side by side, and `readColumn`
 * cuts it into a flat object for each. `createBaseTheme` spreads such an object over the constant
 * and common colours, so a key that a theme repeats replaces the common value.
 */
export const CONSTANT_COLORS = { constantDark: '#000000', constantLight: '#FFFFFF' };

/**
 * The blue and dark columns name no accents, so their base themes take these. The first three are
 * also the tones of the default accent in `AppearanceAccents`.
 */
export const COMMON_COLORS = {
  accentPrimary: '#45AEF5',
  accentPrimaryLight: '#5BB8F6',
  accentPrimaryDark: '#378BC4',
  accentPositive: '#39CC83',
  accentNegative: '#FF4766',
  accentBlue: '#45AEF5',
  accentOrange: '#F2A73D',
  accentOrangeActive: '#F2B155',
};

/** Each colour in the blue, dark and light theme. */
const palette = {
  textPrimary: ['#FFFFFF', '#D9D9D9', '#000000'],
  textSecondary: ['#8994A3', '#8D8D93', '#818C99'],
  textTertiary: ['#556170', '#4E4E52', '#95A0AD'],
  textLink: ['#45AEF5', '#45AEF5', '#007AFF'],

  iconPrimary: ['#FFFFFF', '#EBEBEB', '#000000'],
  iconSecondary: ['#8994A3', '#8D8D93', '#818C99'],
  iconTertiary: ['#556170', '#4E4E52', '#95A0AD'],

  foregroundPrimary: ['#fff', '#FFFFFF', '#000000'],
  foregroundSecondary: ['#8994A3', '#8D8D93', '#818C99'],
  foregroundTertiary: ['#556170', '#4E4E52', '#95A0AD'],

  // From the page through cards to nested and pressed surfaces.
  backgroundPrimary: ['#10161F', '#000000', '#EFEEF3'],
  backgroundPrimaryTrans: ['rgba(16, 22, 31, 0.92)', 'rgba(0, 0, 0, 0.92)', 'rgba(255, 255, 255, 0.92)'],
  backgroundSecondary: ['#1D2633', '#1B1B1F', '#FFFFFF'],
  backgroundTertiary: ['#2E3847', '#2B2B2E', '#F0F0F0'],
  backgroundHighlighted: ['rgba(79, 90, 112, 0.24)', 'rgba(255, 255, 255, 0.04)', 'rgba(0, 0, 0, 0.04)'],
  backgroundQuaternary: ['#3E4A5C', '#353538', 'rgba(129, 140, 153, 0.20)'],

  border: ['rgba(255, 255, 255, 0.08)', 'rgba(255, 255, 255, 0.12)', 'rgba(60, 60, 67, 0.08)'],
  separatorCommon: ['rgba(79, 90, 112, 0.24)', 'rgba(255, 255, 255, 0.12)', 'rgba(60, 60, 67, 0.08)'],
} as const;

/**
 * The column follows the order of the tuples: `readColumn(1).textPrimary` is '#D9D9D9', the dark
 * value. `Object.fromEntries` forgets the key names; the cast may restore them because the keys
 * come from `palette` itself.
 */
function readColumn(column: 0 | 1 | 2) {
  const colors = Object.entries(palette).map(([key, values]) => [key, values[column]]);
  return Object.fromEntries(colors) as Record<keyof typeof palette, string>;
}

export const BLUE_COLORS = readColumn(0);
export const DARK_COLORS = readColumn(1);
/**
 * These replace the common accents in the light base theme, so '#45AEF5' gives way to '#007AFF'.
 * `accentOrangeActive` isn't repeated here and stays '#F2B155'.
 */
export const LIGHT_COLORS = {
  ...readColumn(2),
  accentPrimary: '#007AFF',
  accentPrimaryLight: '#3D9AFF',
  accentPrimaryDark: '#1F8AFF',
  accentPositive: '#25B86F',
  accentNegative: '#FF3B30',
  accentBlue: '#007AFF',
  accentOrange: '#F5A73B',
};
