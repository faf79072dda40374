import type { BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useSheetInternal } from '../../../ports/sheet';
import { useTheme } from '../../../theme/ThemeProvider';

interface SheetModalBackdropProps extends BottomSheetBackdropProps {
  /** Of the backdrop of an open sheet. */
  opacity?: number;
}

/** Dims the screen behind the sheet; a press on it closes the sheet. */
export function SheetModalBackdrop({ animatedIndex, opacity = 0.72 }: SheetModalBackdropProps) {
  const { constantBlack } = useTheme();
  const { close } = useSheetInternal();
  const dimming = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.value, [-1, 0], [0, opacity], Extrapolation.CLAMP),
  }));

  // The second tap of those that opened the sheet must not close it.
  const handlePress = () => {
    if (animatedIndex.value >= 0) {
      close();
    }
  };

  return (
    <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: constantBlack }, dimming]}>
      <Pressable accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} onPress={handlePress} />
    </Animated.View>
  );
}
