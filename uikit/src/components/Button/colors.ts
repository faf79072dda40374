/*
 * Maps each button colour to its backgrounds and to the colours of its title and icon. Backgrounds
 * depend on the theme and are built from it on request, whereas the foregrounds are names of theme
 * colours, which the text and the icon look up themselves. Both tables are records over
 * `ButtonColor`, so a new colour does not compile until it stands in both.
 */
import { convertHexToRGBA } from '@/utils/appearance/colors';
import type { Theme, ThemeColor } from '../../theme/themes';

/** A button's background: as it stands, while pressed and while disabled. */
interface ButtonBackgrounds {
  background: string;
  /**
   * Wins over the other two for as long as the press lasts.
   */
  highlighted: string;
  /**
   * Used for `disabled` only; a button that is loading keeps `background`.
   */
  disable: string;
}

export type ButtonColor =
  'primary' | 'secondary' | 'orange' | 'tertiary' | 'green' | 'greenTransparent' | 'tether';

export function getButtonColors(theme: Theme): Record<ButtonColor, ButtonBackgrounds> {
  // The transparent green has no theme values of its own: it takes those of the solid green and
  // adds an alpha of 0.12, or 0.18 while pressed and 0.06 while disabled. In the dark theme its
  // background comes out as rgba(57,204,131,0.12).
  return {
    primary: {
      background: theme.buttonPrimaryBackground,
      highlighted: theme.buttonPrimaryBackgroundHighlighted,
      disable: theme.buttonPrimaryBackgroundDisabled,
    },
    secondary: {
      background: theme.buttonSecondaryBackground,
      highlighted: theme.buttonSecondaryBackgroundHighlighted,
      disable: theme.buttonSecondaryBackgroundDisabled,
    },
    orange: {
      background: theme.buttonOrangeBackground,
      highlighted: theme.buttonOrangeBackgroundHighlighted,
      disable: theme.buttonOrangeBackgroundDisabled,
    },
    tertiary: {
      background: theme.buttonTertiaryBackground,
      highlighted: theme.buttonTertiaryBackgroundHighlighted,
      disable: theme.buttonTertiaryBackgroundDisabled,
    },
    green: {
      background: theme.buttonPrimaryBackgroundGreen,
      highlighted: theme.buttonPrimaryBackgroundGreenHighlighted,
      disable: theme.buttonPrimaryBackgroundGreenDisabled,
    },
    greenTransparent: {
      background: convertHexToRGBA(theme.buttonPrimaryBackgroundGreen, 0.12),
      highlighted: convertHexToRGBA(theme.buttonPrimaryBackgroundGreenHighlighted, 0.18),
      disable: convertHexToRGBA(theme.buttonPrimaryBackgroundGreenDisabled, 0.06),
    },
    tether: {
      background: theme.buttonTetherBackground,
      highlighted: theme.buttonTetherBackgroundHighlighted,
      disable: theme.buttonTetherBackgroundDisabled,
    },
  };
}

/** The colours of what stands on a button. */
export const foregrounds: Record<ButtonColor, { title: ThemeColor; icon: ThemeColor }> = {
  primary: { title: 'buttonPrimaryForeground', icon: 'iconTertiary' },
  secondary: { title: 'textPrimary', icon: 'iconTertiary' },
  orange: { title: 'textPrimary', icon: 'iconPrimary' },
  tertiary: { title: 'textPrimary', icon: 'iconTertiary' },
  green: { title: 'buttonPrimaryForeground', icon: 'constantWhite' },
  // Hardly a background at all: what is white on the green button vanishes here in the light theme.
  greenTransparent: { title: 'textPrimary', icon: 'iconPrimary' },
  tether: { title: 'buttonPrimaryForeground', icon: 'constantWhite' },
};
