import { Font, FontWeights, getThemeByName, type Theme, type ThemeColor, ThemeName } from '@verdane/uikit';
import { AccentKey, AppearanceAccents } from './accents';
import { BLUE_COLORS, COMMON_COLORS, CONSTANT_COLORS, DARK_COLORS, LIGHT_COLORS } from './colors';

export const FONT = {
  regular: Font.Regular,
  medium: Font.Medium,
  semiBold: Font.SemiBold,
  bold: Font.Bold,
  extraBold: Font.ExtraBold,
};
export const FONT_BY_WEIGHT = FontWeights;

/** In design points, for `ns`. These are not the `corners` of style sheets. */
export const RADIUS = { small: 6, normal: 16, large: 18 };

export const DARK_GRADIENTS = { pink: { colors: ['#E64588', '#FF66BF'] } } as const;
export const LIGHT_GRADIENTS = DARK_GRADIENTS;

function createBaseTheme(isDark: boolean, colors: typeof BLUE_COLORS) {
  return {
    isDark,
    font: FONT,
    radius: RADIUS,
    gradients: isDark ? DARK_GRADIENTS : LIGHT_GRADIENTS,
    colors: { ...CONSTANT_COLORS, ...COMMON_COLORS, ...colors },
  };
}

export const BlueTheme = createBaseTheme(true, BLUE_COLORS);
export const DarkTheme = createBaseTheme(true, DARK_COLORS);
export const LightTheme = createBaseTheme(false, LIGHT_COLORS);

const baseThemes = {
  [ThemeName.Blue]: BlueTheme,
  [ThemeName.Dark]: DarkTheme,
  [ThemeName.Light]: LightTheme,
};

/** A colour of the legacy kit, or a token of the current one. */
export type LegacyColor = keyof typeof BlueTheme.colors | ThemeColor;

export interface LegacyTheme extends Omit<typeof BlueTheme, 'colors'> {
  colors: Readonly<Record<LegacyColor, string>>;
}

/** The themes of both kits, which always go together. */
export function createThemes(name: ThemeName, accent: AccentKey): { kit: Theme; legacy: LegacyTheme } {
  // The default accent leaves each theme its own blue.
  const tones = accent === AccentKey.default ? undefined : AppearanceAccents[accent].colors;
  const kit: Theme = {
    ...getThemeByName(name),
    ...(tones && {
      textAccent: tones.accentPrimary,
      buttonPrimaryBackground: tones.accentPrimary,
      buttonPrimaryBackgroundDisabled: tones.accentPrimaryLight,
      buttonPrimaryBackgroundHighlighted: tones.accentPrimaryDark,
      fieldActiveBorder: tones.accentPrimary,
      accentBlue: tones.accentPrimary,
      tabBarActiveIcon: tones.accentPrimary,
    }),
  };
  const base = baseThemes[name];
  return { kit, legacy: { ...base, colors: { ...base.colors, ...kit, ...tones } } };
}
