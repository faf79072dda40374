/*
 * Adapts the kit's text to the legacy theme: `variant` becomes the kit's `type`, and a legacy
 * colour name is resolved to a style. The caller's `style` comes later and can override that
 * colour.
 */
import { Text as KitText, type TextProps as KitTextProps, Steezy, TextTypes } from '@verdane/uikit';
import { memo } from 'react';
import { useTheme } from './theme/ThemeProvider';
import type { LegacyColor } from './theme/themes';

/**
 * Leaves `num3` and `body4` out of the allowed variants.
 */
const { num3, body4, ...textVariants } = TextTypes;

export { textVariants };

export interface TextProps extends Omit<KitTextProps, 'type' | 'color'> {
  variant?: keyof typeof textVariants;
  color?: LegacyColor;
}

export const Text = memo(function Text({ variant, color = 'foregroundPrimary', style, ...props }: TextProps) {
  const { colors } = useTheme();
  return <KitText {...props} type={variant} style={[{ color: colors[color] }, style]} />;
});

/** A `Text` that takes `Steezy` styles. */
export const SText = Steezy.withStyle(Text);
