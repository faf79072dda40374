import { memo } from 'react';
import { Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { ns } from '@/utils/scaling';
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
  const { name, color = 'iconPrimary', colorHex, colorless, size, style, imageStyle } = props;
  const theme = useTheme();
  const side = ns(size || IconSizes[name] || 12);
  const box = { width: side, height: side };
  const picture = IconList[name];

  // A wrong name is to be seen at once.
  if (!picture) return <View style={[box, { backgroundColor: 'red' }]} />;

  const tint = colorless ? undefined : (colorHex ?? theme[color] ?? theme.iconTertiary);
  return (
    <View style={[box, style]}>
      <Image source={picture} tintColor={tint} style={[box, imageStyle]} />
    </View>
  );
});
