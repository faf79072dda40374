export { Pressable, Steezy, View } from '@verdane/uikit';
export { Badge } from './Badge';
export { BottomButtonWrap, BottomButtonWrapHelper, TabBarSpacer } from './BottomButtonWrap';
export { Button, type ButtonProps } from './Button';
export { CellSection, CellSectionItem } from './CellSection';
export { Chart } from './Chart/Chart';
export { Checkbox, CheckboxView } from './Checkbox';
export { Highlight } from './Highlight';
export { IconButton, IconButtonList } from './IconButton';
export { InlineHeader } from './InlineHeader';
export { FormItem } from './Input/FormItem';
export { Input, type InputProps } from './Input/Input';
export { InternalNotification, type InternalNotificationData } from './InternalNotification';
export { Icon } from './icons/Icon';
export type { LegacyIconNames } from './icons/icons';
export { List } from './List/List';
export { RoundedSectionList } from './List/RoundedSectionList';
export { Separator } from './List/Separator';
export { SwitchItem } from './List/SwitchItem';
export { ListButton } from './ListButton';
export { ListHeader } from './ListHeader';
export { Loader } from './Loader';
export { LargeNavBar } from './NavBar/LargeNavBar';
export { NavBar, NavBarHelper } from './NavBar/NavBar';
export { PopupMenu, PopupMenuItem } from './popups/PopupMenu';
export { PopupSelect, PopupSelectItem } from './popups/PopupSelect';
export {
  AnimatedView,
  DevSeparator,
  Image,
  Spacer,
  TouchableHighlight,
  TouchableOpacity,
} from './primitives';
export { Screen } from './Screen/Screen';
export { ShowMore } from './ShowMore';
export { Skeleton } from './Skeleton/Skeleton';
export { SpoilerView } from './SpoilerView';
export { StatelessHighlight } from './StatelessHighlight';
export { StepScrollView } from './StepView/StepScrollView';
export { StepView, StepViewItem, type StepViewRef } from './StepView/StepView';
export { ScrollHandler } from './scroll/ScrollHandler';
export { ScrollPositionContext, ScrollPositionProvider } from './scroll/scroll-position';
export { useScrollHandler } from './scroll/useScrollHandler';
export { Tag, type TagType } from './Tag';
export { SText, Text, type TextProps, textVariants } from './Text';
export { TokenListItem } from './TokenListItem';
export { TonDiamondIcon } from './TonDiamondIcon/TonDiamondIcon';
export { TransitionOpacity } from './TransitionOpacity';
export { Tabs } from './tabs/Tabs';
export { AccentKey, AppearanceAccents, getAccentIdByDiamondsNFT, getDiamondSizeRatio } from './theme/accents';
export { useTheme } from './theme/ThemeProvider';
export { FONT, type LegacyColor, type LegacyTheme, RADIUS } from './theme/themes';
