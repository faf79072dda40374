/*
 * Draws the head of a sheet: a title that is also a drag handle, a button or other content at the
 * left, and a close button at the right. It writes its height to the shared `headerHeight`, and
 * reads `scrollY` to show a border once the content has scrolled. The side parts are placed
 * absolutely, outside the gesture detector, so the title's drag doesn't start on them.
 */
import { useBottomSheetGestureHandlers } from '@gorhom/bottom-sheet';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { useSheetInternal } from '../../../ports/sheet';
import { useTheme } from '../../../theme/ThemeProvider';
import type { ThemeColor } from '../../../theme/themes';
import { Icon } from '../../Icon/Icon';
import type { IconNames } from '../../Icon/icons';
import { Text } from '../../Text/Text';
import { TouchableOpacity } from '../../TouchableOpacity/TouchableOpacity';
import type { ModalHeaderProps } from '../types';

const HEIGHT = 64;
const HEIGHT_WITH_SUBTITLE = 84;

export function SheetModalHeader(props: ModalHeaderProps) {
  const {
    title,
    subtitle,
    numberOfLines,
    center,
    gradient,
    iconLeft,
    iconLeftLabel,
    onIconLeftPress,
    leftContent,
    onClose,
  } = props;
  const { headerHeight, scrollY, close } = useSheetInternal();
  const { separatorAlternate, backgroundContent } = useTheme();
  const pull = usePullGesture();
  // An empty string counts as no title, and then the subtitle isn't drawn either.
  const hasTitle = Boolean(title);
  // The drawn box has this height in any case; only the reported one drops to 0. A title alone
  // reports 64, and one with a subtitle 84.
  const height = subtitle ? HEIGHT_WITH_SUBTITLE : HEIGHT;

  // Without a title the header lies over the content and takes no room.
  useEffect(() => {
    headerHeight.value = hasTitle ? height : 0;
  }, [headerHeight, hasTitle, height]);

  // The border keeps its width and changes only its colour, so nothing shifts when scrolling
  // starts.
  const border = useAnimatedStyle(() => ({
    borderBottomColor: hasTitle && scrollY.value > 0 ? separatorAlternate : 'transparent',
  }));

  // This `onClose` is the header's own: it runs at the press, right after the sheet is asked to
  // close, and doesn't wait for the animation.
  const handleClose = () => {
    close();
    onClose?.();
  };

  // The row inside the detector is drawn even without a title, so the empty strip between the
  // buttons can still be dragged. It isn't collapsable because the detector needs a native view to
  // attach to.
  return (
    <Animated.View style={[styles.container, { height }, !hasTitle && styles.overContent, border]}>
      {gradient && (
        <LinearGradient
          colors={[backgroundContent, convertHexToRGBA(backgroundContent, 0)]}
          locations={[0, 1]}
          style={styles.gradient}
        />
      )}
      {iconLeft ? (
        <RoundButton
          icon={iconLeft}
          label={iconLeftLabel}
          background="backgroundContent"
          style={styles.left}
          onPress={onIconLeftPress}
        />
      ) : (
        <View style={[styles.left, styles.leftContent]}>{leftContent}</View>
      )}
      <GestureDetector gesture={pull}>
        <View collapsable={false} style={styles.row}>
          {hasTitle && (
            <View style={[styles.title, center ? styles.centered : styles.besideClose]}>
              {typeof title === 'string' ? (
                <Text
                  role="heading"
                  type="h3"
                  textAlign={center ? 'center' : 'left'}
                  numberOfLines={numberOfLines}
                >
                  {title}
                </Text>
              ) : (
                title
              )}
              {typeof subtitle === 'string' ? (
                <Text type="body2" color="textSecondary" textAlign={center ? 'center' : 'left'}>
                  {subtitle}
                </Text>
              ) : (
                subtitle
              )}
            </View>
          )}
        </View>
      </GestureDetector>
      <RoundButton
        icon="ic-close-16"
        label={t('accessibility.close')}
        background="buttonSecondaryBackground"
        style={styles.right}
        onPress={handleClose}
      />
    </Animated.View>
  );
}

/** Makes the title the sheet's handle: a drag on the content only scrolls while that isn't at its top. */
function usePullGesture() {
  // The library's own pan handlers move the sheet, so a drag on the title acts as one on the
  // content does.
  const { handleOnStart, handleOnChange, handleOnEnd, handleOnFinalize } =
    useBottomSheetGestureHandlers().handlePanGestureHandler;
  // Kept between renders while the handlers stay the same, so a render doesn't rebuild the
  // gesture. A vertical move of 4 points in either direction starts it, and a finger that then
  // leaves the header goes on dragging.
  return useMemo(
    () =>
      Gesture.Pan()
        // Sooner than the content's drag, which lies around it.
        .activeOffsetY([-4, 4])
        .shouldCancelWhenOutside(false)
        .onStart(handleOnStart)
        .onChange(handleOnChange)
        .onEnd(handleOnEnd)
        .onFinalize(handleOnFinalize),
    [handleOnStart, handleOnChange, handleOnEnd, handleOnFinalize],
  );
}

/**
 * `background` names a theme colour that is looked up at each render, so the circle follows a
 * change of theme; `style` places the button.
 */
interface RoundButtonProps {
  icon: IconNames;
  label?: string;
  background: ThemeColor;
  style: object;
  onPress?: () => void;
}

/**
 * The touch area is 64 points square around a circle of 32, which leaves 16 on each side for a
 * finger that lands beside it.
 */
function RoundButton({ icon, label, background, style, onPress }: RoundButtonProps) {
  const theme = useTheme();
  return (
    <TouchableOpacity accessibilityLabel={label} style={[styles.button, style]} onPress={onPress}>
      <View style={[styles.circle, { backgroundColor: theme[background] }]}>
        <Icon name={icon} />
      </View>
    </TouchableOpacity>
  );
}

/**
 * Beside the close button a title keeps a margin of 48 and a padding of 16, together the 64 that
 * the button is wide. Change one of these and the others must follow, or a long title runs under
 * the button.
 */
const styles = StyleSheet.create({
  container: { borderBottomWidth: StyleSheet.hairlineWidth },
  overContent: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 3 },
  gradient: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 46,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  left: { position: 'absolute', top: 0, left: 0, zIndex: 2 },
  right: { position: 'absolute', top: 0, right: 0, zIndex: 2 },
  leftContent: { height: HEIGHT, justifyContent: 'center', paddingLeft: 16 },
  row: { flex: 1, flexDirection: 'row' },
  title: { paddingHorizontal: 16, justifyContent: 'center' },
  // A long title wraps before the close button.
  besideClose: { flexShrink: 1, marginRight: 48 },
  centered: { flex: 1, marginHorizontal: 24 },
  button: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
