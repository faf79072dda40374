export { Pressable, Steezy, View } from '@verdane/uikit';
export { Button, type ButtonProps } from './Button';
export { Checkbox, CheckboxView } from './Checkbox';
export { Highlight } from './Highlight';
export { InlineHeader } from './InlineHeader';
export { FormItem } from './Input/FormItem';
export { Input, type InputProps } from './Input/Input';
export { Icon } from './icons/Icon';
export type { LegacyIconNames } from './icons/icons';
export { List } from './List/List';
export { Separator } from './List/Separator';
export { SwitchItem } from './List/SwitchItem';
export { Loader } from './Loader';
export { LargeNavBar } from './NavBar/LargeNavBar';
export { NavBar, NavBarHelper } from './NavBar/NavBar';
export {
  AnimatedView,
  DevSeparator,
  Image,
  Spacer,
  TouchableHighlight,
  TouchableOpacity,
} from './primitives';
export { ScrollHandler } from './scroll/ScrollHandler';
export { ScrollPositionContext, ScrollPositionProvider } from './scroll/scroll-position';
export { useScrollHandler } from './scroll/useScrollHandler';
export { SText, Text, type TextProps, textVariants } from './Text';
export { TransitionOpacity } from './TransitionOpacity';
export { AccentKey, AppearanceAccents, getAccentIdByDiamondsNFT, getDiamondSizeRatio } from './theme/accents';
export { useTheme } from './theme/ThemeProvider';
export { FONT, type LegacyColor, type LegacyTheme, RADIUS } from './theme/themes';
