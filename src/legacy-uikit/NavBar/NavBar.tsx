import { type BackButtonIcon, HeaderBackButton, type StyleProp, useRouter } from '@verdane/uikit';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { systemBars } from '@/platform/system/system-bars';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { hNs, NavBarHeight, Opacity } from '@/utils/appearance/layout';
import { hairline, isIOS, ns } from '@/utils/appearance/scaling';
import { AnimatedView } from '../primitives';
import { useTheme } from '../theme/ThemeProvider';
import { NavBarTitle, type NavBarTitleProps } from './NavBarTitle';

const height = hNs(NavBarHeight);
const roundButton = { color: 'buttonSecondaryForeground', activeOpacity: Opacity.ForSmall } as const;

export interface NavBarProps extends NavBarTitleProps {
  rightContent?: ReactNode | (() => ReactNode);
  /** The bar heads a modal or a sheet. */
  isModal?: boolean;
  hideBackButton?: boolean;
  /** A close button on the right, unless there is `rightContent`. */
  isClosedButton?: boolean;
  /** The left button shows a cross. */
  isCancelButton?: boolean;
  /** The left button points down. */
  isBottomButton?: boolean;
  /** The left button points left, even in a modal. */
  isForceBackIcon?: boolean;
  /** Replace going back, for the left and the right button. */
  onBackPress?: () => void;
  onClosePress?: () => void;
  /** Called just before going back. */
  onGoBack?: () => void;
  /** Floats over the content, on a gradient. */
  isTransparent?: boolean;
  /** The gradient is that of a screen with the alternate background. */
  alternateBackground?: boolean;
  withBackground?: boolean;
  /** Like `withBackground`, with the status bar's area. */
  fillBackground?: boolean;
  /** Shows a hairline once the content has scrolled. */
  scrollTop?: SharedValue<number>;
  innerAnimatedStyle?: StyleProp;
}

export function NavBar(props: NavBarProps) {
  const { rightContent, isModal, isTransparent, scrollTop } = props;
  const { backgroundPage, backgroundPageAlternate, backgroundPrimary, border } = useTheme().colors;
  const page = props.alternateBackground ? backgroundPageAlternate : backgroundPage;
  const paddingTop = useTopInset(isModal);
  const router = useRouter();
  const divider = useAnimatedStyle(() => ({
    borderBottomColor: scrollTop && scrollTop.value > 0 ? border : 'transparent',
  }));

  // An iOS modal dims what lies under the status bar.
  useEffect(() => (isModal && isIOS ? systemBars.override({ statusBar: 'light' }) : undefined), [isModal]);

  const goBack = () => {
    props.onGoBack?.();
    router.goBack();
  };
  const closeButton = props.isClosedButton && (
    <HeaderBackButton {...roundButton} icon="close" onPress={() => (props.onClosePress ?? goBack)()} />
  );
  const right = typeof rightContent === 'function' ? rightContent() : rightContent || closeButton;
  const filled = { backgroundColor: backgroundPrimary };

  return (
    <View
      style={[styles.bar, { paddingTop }, isTransparent && styles.floating, props.fillBackground && filled]}
    >
      {isTransparent && (
        <LinearGradient colors={[page, convertHexToRGBA(page, 0)]} style={StyleSheet.absoluteFill} />
      )}
      <AnimatedView style={[styles.row, divider, props.withBackground && filled, props.innerAnimatedStyle]}>
        <View style={styles.left}>
          <HeaderBackButton
            {...roundButton}
            icon={chooseBackIcon(props)}
            hidden={props.hideBackButton}
            onPress={() => (props.onBackPress ?? goBack)()}
          />
        </View>
        <NavBarTitle {...props} />
        {right ? <View style={styles.right}>{right}</View> : null}
      </AnimatedView>
    </View>
  );
}

/** Keeps the top of the content clear of a floating bar. */
export function NavBarHelper({ isModal }: Pick<NavBarProps, 'isModal'>) {
  return <View style={{ height: height + useTopInset(isModal) }} />;
}

/** An iOS modal starts below the status bar. */
function useTopInset(isModal?: boolean) {
  const { top } = useSafeAreaInsets();
  return isModal && isIOS ? 0 : top;
}

function chooseBackIcon({
  isCancelButton,
  isModal,
  isForceBackIcon,
  isBottomButton,
}: NavBarProps): BackButtonIcon {
  if (isCancelButton) return 'close';
  return (isModal && !isForceBackIcon) || isBottomButton ? 'down' : 'back';
}

const styles = StyleSheet.create({
  bar: { zIndex: 10 },
  floating: { position: 'absolute', top: 0, left: 0, right: 0 },
  row: {
    height,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: ns(16),
    borderBottomWidth: hairline,
  },
  left: { position: 'absolute', top: 0, left: 0, zIndex: 1 },
  right: {
    position: 'absolute',
    top: 0,
    right: 0,
    height,
    minWidth: height,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
