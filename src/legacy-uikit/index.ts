export { Pressable, Steezy, View } from '@verdane/uikit';
export { Highlight } from './Highlight';
export { Icon } from './icons/Icon';
export type { LegacyIconNames } from './icons/icons';
export { Loader } from './Loader';
export {
  AnimatedView,
  DevSeparator,
  Image,
  Spacer,
  TouchableHighlight,
  TouchableOpacity,
} from './primitives';
export { SText, Text, type TextProps, textVariants } from './Text';
export { AccentKey, AppearanceAccents, getAccentIdByDiamondsNFT, getDiamondSizeRatio } from './theme/accents';
export { useTheme } from './theme/ThemeProvider';
export { FONT, type LegacyColor, type LegacyTheme, RADIUS } from './theme/themes';
