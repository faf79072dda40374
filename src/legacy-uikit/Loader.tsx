/*
 * Wraps the kit's loader so that callers name its colour by a key of the legacy theme, resolved on
 * render.
 */
import { Loader as KitLoader } from '@verdane/uikit';
import { useTheme } from './theme/ThemeProvider';
import type { LegacyColor } from './theme/themes';

export interface LoaderProps {
  size?: 'small' | 'medium' | 'large' | 'xlarge';
  color?: LegacyColor;
}

export function Loader({ size, color = 'foregroundSecondary' }: LoaderProps) {
  return <KitLoader size={size} colorHex={useTheme().colors[color]} />;
}
