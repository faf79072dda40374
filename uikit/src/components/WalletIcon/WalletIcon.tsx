import { memo } from 'react';
import { Text as PlatformText, type StyleProp, type TextStyle } from 'react-native';
import type { ThemeColor } from '../../theme/themes';
import { Icon } from '../Icon/Icon';
import { WALLET_ICONS } from './WALLET_ICONS';

export interface WalletIconProps {
  /** The wallet's `emoji`: an emoji or the name of one of the wallet icons. */
  value: string;
  /** Of an icon. */
  size?: number;
  /** Of an icon. */
  color?: ThemeColor;
  emojiStyle?: StyleProp<TextStyle>;
}

export const WalletIcon = memo(function WalletIcon({ value, size, color, emojiStyle }: WalletIconProps) {
  const icon = WALLET_ICONS.find((name) => name === value);
  return icon ? (
    <Icon name={icon} size={size} color={color} />
  ) : (
    <PlatformText style={emojiStyle}>{value}</PlatformText>
  );
});
