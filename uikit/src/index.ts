export type { ViewStyle } from 'react-native';
export type {
  PagerHandle as PagerViewRef,
  PageSelectedEvent as PagerViewSelectedEvent,
} from '@/platform/views/pager/types';
export {
  deviceHeight,
  deviceWidth,
  h,
  isAndroid,
  isIOS,
  isIphoneX,
  NOTCHED_DEVICE,
  nfs,
  ns,
  SCREEN_RATIO,
  StatusBarHeight,
  w,
} from '@/utils/appearance/scaling';
export { Haptics } from '@/utils/phone/haptics';
export { toLowerCaseFirstLetter } from '@/utils/texts/text';
export { ActionButton, type ActionButtonProps } from './components/ActionButtons/ActionButton';
export { type ActionButtonItem, ActionButtons } from './components/ActionButtons/ActionButtons';
export { AnimatedBatteryIcon } from './components/BatteryIcon/AnimatedBatteryIcon';
export { MappedSvgComponent } from './components/BatteryIcon/MappedSvgComponent';
export { AnimatedBatterySize } from './components/BatteryIcon/sizes';
export { BlockableContent } from './components/BlockingLoader/BlockableContent';
export { BlockingLoader } from './components/BlockingLoader/BlockingLoader';
export { BlockingLoaderView } from './components/BlockingLoader/BlockingLoaderView';
export { Button } from './components/Button/Button';
export { Flash } from './components/Flash/Flash';
export { HeaderSwitch } from './components/HeaderSwitch/HeaderSwitch';
export { Icon, type IconColors, IconPicture, type IconProps } from './components/Icon/Icon';
export { type IconNames, readIconSizes } from './components/Icon/icons';
export { IconButton } from './components/IconButton/IconButton';
export { IconButtonList } from './components/IconButtonList/IconButtonList';
export { ClearButton } from './components/Input/ClearButton';
export { Input } from './components/Input/Input';
export { SearchInput } from './components/Input/SearchInput';
export type { TextInputProps } from './components/Input/TextInput';
export { TextInput, type TextInputRef } from './components/Input/TextInput';
export { InputBorderWidth, type InputProps, type InputRef } from './components/Input/types';
export { KeyboardSpacer } from './components/KeyboardSpacer/KeyboardSpacer';
export { useAnimatedKeyboardHeight } from './components/KeyboardSpacer/useAnimatedKeyboardHeight';
export { List } from './components/List/List';
export { ListItem } from './components/List/ListItem';
export { ListItemContainer } from './components/List/ListItemContainer';
export { ListItemContent, ListItemContentText } from './components/List/ListItemContent';
export { ListSeparator } from './components/List/ListSeparator';
export { useContentHighlightStyle, usePressedItem } from './components/List/pressed-item';
export { type RowMeaning, RowTouchable } from './components/List/RowTouchable';
export { Loader } from './components/Loader/Loader';
export { Lottie } from './components/Lottie/Lottie';
export { Modal } from './components/Modal/Modal';
export { useSheetMeasurements } from './components/Modal/sheet/useSheetMeasurements';
export { PagerView } from './components/PagerView/PagerView';
export { usePagerViewSteps } from './components/PagerView/usePagerViewSteps';
export { FastImage } from './components/Picture/FastImage';
export { Picture } from './components/Picture/Picture';
export { Pressable } from './components/Pressable/Pressable';
export { Radio } from './components/Radio/Radio';
export { RefreshControl } from './components/RefreshControl/RefreshControl';
export { AnimatedFlashList } from './components/Screen/containers/ScreenScrollList';
export type { ScreenScrollViewRef } from './components/Screen/containers/ScreenScrollView';
export { type BackButtonIcon, HeaderBackButton } from './components/Screen/headers/HeaderBackButton';
export { HeaderButton } from './components/Screen/headers/HeaderButton';
export {
  TitleTouchable,
  type TitleTouchableProps,
  useLargeHeaderMotion,
} from './components/Screen/headers/large-header';
export { useFade } from './components/Screen/headers/useFade';
export { Screen } from './components/Screen/Screen';
export { scrollTo } from './components/Screen/scroll/scrollTo';
export { useScreenScrollHandler } from './components/Screen/scroll/useScreenScrollHandler';
export {
  HeaderButtonHitSlop,
  ScreenHeaderHeight,
  ScreenLargeHeaderDistance,
} from './components/Screen/sizes';
export { SegmentedControl } from './components/SegmentedControl/SegmentedControl';
export { Separators } from './components/Separators/Separators';
export { ShowMore } from './components/ShowMore/ShowMore';
export { SlideButton } from './components/SlideButton/SlideButton';
export { Spacer, type SpacerSizes } from './components/Spacer/Spacer';
export { StepIndicator } from './components/StepIndicator/StepIndicator';
export { StoriesView } from './components/StoriesView/StoriesView';
export type { StoryItem } from './components/StoriesView/Story';
export { Switch } from './components/Switch/Switch';
export { Table } from './components/Table/Table';
export { SText, Text, type TextProps } from './components/Text/Text';
export { Font, FontWeights, TextTypes } from './components/Text/typography';
export { JettonIcon, type JettonIconProps } from './components/TokenIcon/JettonIcon';
export { TonIcon, TonIconBackgroundColor, type TonIconProps } from './components/TokenIcon/TonIcon';
export { TouchableOpacity } from './components/TouchableOpacity/TouchableOpacity';
export { TransitionOpacity } from './components/TransitionOpacity/TransitionOpacity';
export { View } from './components/View/View';
export { WALLET_ICONS } from './components/WalletIcon/WALLET_ICONS';
export { WalletIcon } from './components/WalletIcon/WalletIcon';
export { kitFonts } from './fonts';
export { currentWalletPort, type KitWallet } from './ports/current-wallet';
export { type KitRouter, routerPort, screenFocusPort, useFocusEffect, useRouter } from './ports/router';
export {
  ModalBehaviorContext,
  SheetInternalContext,
  useCloseModal,
  useModalBehavior,
  useSheetInternal,
} from './ports/sheet';
export { type ScrollContainer, tabBarPort, useBottomTabBarHeight, useScrollToTop } from './ports/tab-bar';
export { type DrawTonDiamond, tonDiamondPort } from './ports/ton-diamond';
export { corners } from './steezy/corners';
export { createSteezy } from './steezy/createSteezy';
export { MediaProvider } from './steezy/media-query';
export { isString } from './steezy/predicates';
export { createDynamicStyleVars, createMediaStyleVars } from './steezy/references';
export { Steezy } from './steezy/steezy';
export type { StyleProp } from './steezy/types';
export { ThemeProvider, useTheme } from './theme/ThemeProvider';
export {
  BlueTheme,
  DarkTheme,
  getThemeByName,
  LightTheme,
  type Theme,
  type ThemeColor,
  ThemeName,
} from './theme/themes';
export { copyText } from './utils/copyText';
export { createExternalRef } from './utils/createExternalRef';
export { mergeRefs, useMergeRefs } from './utils/merge-refs';
export { Toast, type ToastOptions, type ToastService } from './utils/toast';
export { DEFAULT_TOKEN_LOGO } from './utils/token-logo';
export { useTimedValue } from './utils/useTimedValue';
export { useValueRef } from './utils/useValueRef';
export { getWalletColorHex, WalletColor } from './utils/wallet-colors';
