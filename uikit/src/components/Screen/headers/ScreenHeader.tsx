/*
 * Draws a bar over the top of the screen, with a back button, titles and a slot on the right.
 * Since the bar is positioned absolutely, a spacer of the same height holds its place in the
 * layout, except in gradient mode, where the content runs beneath it. The slot's measured width
 * goes to the title, which keeps clear of it, and the shared scroll position decides whether the
 * separator shows. The ejection hook animates the bar and its row separately.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { hairline } from '@/utils/appearance/scaling';
import { useRouter } from '../../../ports/router';
import { useTheme } from '../../../theme/ThemeProvider';
import { useScreenScroll } from '../scroll/screen-scroll';
import { ScreenHeaderHeight } from '../sizes';
import { type BackButtonIcon, HeaderBackButton } from './HeaderBackButton';
import { HeaderTitle, type HeaderTitleProps } from './HeaderTitle';
import { useHeaderEjection } from './useHeaderEjection';
import { useWidth } from './useWidth';

export interface ScreenHeaderProps extends HeaderTitleProps {
  hideBackButton?: boolean;
  backButtonIcon?: BackButtonIcon;
  /** On the right, the button takes the place of `rightContent`. */
  backButtonPosition?: 'left' | 'right';
  /** Takes the place of going back. */
  onBackPress?: () => void;
  /** Called before the screen is left. */
  onGoBack?: () => void;
  rightContent?: ReactNode;
  /** Takes the place of the left back button and the titles. */
  children?: ReactNode;
  /** For pages that don't reach under the status bar. */
  isModal?: boolean;
  /** Lays the bar over the content, which fades out behind it. */
  gradient?: boolean;
  /**
   * Drops just the bar's background; the spacer and the separator stay.
   */
  trasnparent?: boolean;
  alternateBackground?: boolean;
}

export const ScreenHeader = memo(function ScreenHeader(props: ScreenHeaderProps) {
  const { hideBackButton, backButtonIcon = 'back', backButtonPosition = 'left', onBackPress } = props;
  const { rightContent, children, isModal, gradient, trasnparent, alternateBackground } = props;
  const { scrollY } = useScreenScroll();
  const { backgroundPage, backgroundPageAlternate, separatorCommon } = useTheme();
  const insets = useSafeAreaInsets();
  const router = useRouter();
  const ejection = useHeaderEjection();
  const [rightWidth, measureRight] = useWidth();

  // An inset of 47 and a header height of 64 make the bar 111 high, and the same inset as padding
  // leaves the row its 64.
  const top = isModal ? 0 : insets.top;
  const height = ScreenHeaderHeight + top;
  const background = alternateBackground ? backgroundPageAlternate : backgroundPage;
  const isBackOnRight = backButtonPosition === 'right';

  // At rest, or pulled down past the top, the position isn't above 0 and the line stays
  // transparent. The border is there all along, so showing it moves nothing.
  const separator = useAnimatedStyle(() => ({
    borderBottomColor: !gradient && scrollY.value > 0 ? separatorCommon : 'transparent',
  }));

  // `onBackPress` replaces this function as a whole, so `onGoBack` isn't called when both are
  // given.
  const goBack = () => {
    props.onGoBack?.();
    router.goBack();
  };
  const backButton = (
    <HeaderBackButton icon={backButtonIcon} hidden={hideBackButton} onPress={onBackPress ?? goBack} />
  );
  // A hidden button on the right still fills the slot and is measured, whereas a hidden one on the
  // left isn't rendered at all.
  const right = isBackOnRight ? backButton : rightContent;
  const hasBackOnLeft = !isBackOnRight && !hideBackButton;

  // The measured width outlives the slot's content, so 0 is passed once the slot is empty;
  // otherwise the title would keep a margin for something that is gone. Custom `children` take
  // over the titles but leave the slot in place.
  return (
    <>
      {!gradient && <View style={{ height }} />}
      <Animated.View
        style={[
          styles.bar,
          { height, paddingTop: top },
          !gradient && !trasnparent && { backgroundColor: background },
          ejection.block,
        ]}
      >
        {gradient && (
          <LinearGradient
            colors={[background, convertHexToRGBA(background, 0)]}
            locations={[0, 1]}
            style={StyleSheet.absoluteFill}
          />
        )}
        <Animated.View style={[styles.row, separator, ejection.row]}>
          {children ? (
            <View style={styles.content}>{children}</View>
          ) : (
            <>
              <View style={styles.content}>
                <HeaderTitle {...props} hasBackOnLeft={hasBackOnLeft} rightWidth={right ? rightWidth : 0} />
              </View>
              {hasBackOnLeft && <View style={styles.back}>{backButton}</View>}
            </>
          )}
          {right ? (
            <View style={styles.right} onLayout={measureRight}>
              {right}
            </View>
          ) : null}
        </Animated.View>
      </Animated.View>
    </>
  );
});

/**
 * The slot is at least as wide as the header is high, so a single button never exceeds the limit
 * at which the title starts to use the measured width.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 },
  row: { flex: 1, borderBottomWidth: hairline },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  back: { position: 'absolute', top: 0, left: 0 },
  right: {
    position: 'absolute',
    top: 0,
    right: 0,
    height: ScreenHeaderHeight,
    minWidth: ScreenHeaderHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
