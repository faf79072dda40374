/*
 * Draws a picture from the legacy icon list by its name, tinted with a color of the current theme
 * and sized by the list's own sizes unless the caller gives one.
 */
import { IconPicture, type IconProps as KitIconProps } from '@verdane/uikit';
import { memo } from 'react';
import { useTheme } from '../theme/ThemeProvider';
import type { LegacyColor } from '../theme/themes';
import { MobileIconsList } from './icon-list';
import { IconSizes, type LegacyIconNames } from './icons';

export interface IconProps extends Omit<KitIconProps, 'name' | 'color' | 'colorHex'> {
  name: LegacyIconNames;
  /** Wins over `colorHex`. */
  color?: LegacyColor;
  colorHex?: string;
}

export const Icon = memo(function Icon({ name, size, color, colorHex, colorless, ...props }: IconProps) {
  const { colors } = useTheme();
  // `foregroundTertiary` is the last resort. `colorless` drops the tint below, even where a color
  // is given.
  const tint = (color ? colors[color] : colorHex) ?? colors.foregroundTertiary;
  return (
    <IconPicture
      {...props}
      source={MobileIconsList[name]}
      size={size || IconSizes[name]}
      tint={colorless ? undefined : tint}
    />
  );
});
