import { memo } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { TintedImage } from '@/platform/views/tinted-image';
import { ns } from '@/utils/appearance/scaling';
import { useTheme } from '../../theme/ThemeProvider';
import type { ThemeColor } from '../../theme/themes';
import { IconList } from './icon-list';
import { type IconNames, IconSizes } from './icons';

export type IconColors = ThemeColor;

export interface IconProps {
  name: IconNames;
  color?: IconColors;
  /** Wins over `color`. */
  colorHex?: string;
  /** Keeps the picture's own colours. */
  colorless?: boolean;
  /** In design units; the size that the icon is drawn for when absent. */
  size?: number;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

export const Icon = memo(function Icon(props: IconProps) {
  const { name, color = 'iconPrimary', colorHex, colorless, size, ...styles } = props;
  const theme = useTheme();
  const tint = colorless ? undefined : (colorHex ?? theme[color] ?? theme.iconTertiary);
  return <IconPicture {...styles} source={IconList[name]} size={size || IconSizes[name]} tint={tint} />;
});

interface IconPictureProps extends Pick<IconProps, 'size' | 'style' | 'imageStyle'> {
  source?: ImageSourcePropType;
  tint?: string;
}

/** Draws an icon of either kit's set. */
export function IconPicture({ source, size = 12, tint, style, imageStyle }: IconPictureProps) {
  const box = { width: ns(size), height: ns(size) };

  // A wrong name is to be seen at once.
  if (!source) return <View style={[box, { backgroundColor: 'red' }]} />;

  const picture = <TintedImage source={source} tintColor={tint} style={[box, imageStyle]} />;
  return style === undefined && !imageStyle ? picture : <View style={[box, style]}>{picture}</View>;
}
