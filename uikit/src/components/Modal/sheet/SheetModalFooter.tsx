/*
 * Draws the footer of a sheet, pinned by a computed offset or, with `relative`, left in the normal
 * flow. Its layout is reported through `measureFooter`, and the shared `footerHeight` goes into
 * `placeFooter` along with the library's position values.
 */
import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSheetInternal } from '../../../ports/sheet';
import { useTheme } from '../../../theme/ThemeProvider';
import type { ModalFooterProps } from '../types';
import { placeFooter } from './sheet-layout';
import { useSheetKeyboard } from './useSheetKeyboard';

export function SheetModalFooter(props: ModalFooterProps) {
  const { height, relative, alternateBackground, style, children } = props;
  const { measureFooter, footerHeight } = useSheetInternal();
  const { animatedLayoutState, animatedPosition, animatedIndex, animatedSheetHeight } =
    useBottomSheetInternal();
  const { backgroundPage, backgroundPageAlternate } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const keyboard = useSheetKeyboard();

  // Reads shared values on the UI thread, so the footer follows a drag without a render. If
  // `placeFooter` gives 500 and the keyboard overlaps by 120, the footer stands at 380.
  const place = useAnimatedStyle(() => {
    const translateY = placeFooter({
      containerHeight: animatedLayoutState.value.containerHeight,
      position: animatedPosition.value,
      index: animatedIndex.value,
      sheetHeight: animatedSheetHeight.value,
      footerHeight: footerHeight.value,
    });
    return { transform: [{ translateY: translateY - keyboard.value.overlap }] };
  });

  // Applied after the caller's `style`, which therefore can't change the background or the bottom
  // inset.
  const body = {
    paddingBottom: bottom,
    backgroundColor: alternateBackground ? backgroundPageAlternate : backgroundPage,
    height,
  };

  return (
    <Animated.View
      onLayout={measureFooter}
      pointerEvents="box-none"
      style={!relative && [styles.pinned, place]}
    >
      <View style={[style, body]}>{children}</View>
    </Animated.View>
  );
}

/**
 * The offset counts from the top, so `top: 0` has to stay.
 */
const styles = StyleSheet.create({
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
});
