/*
 * Holds the content of a sheet that doesn't scroll, reports its layout through `measureContent`
 * and marks it as a plain view for the library's gestures. A caller's `onLayout` is replaced,
 * since the spread props come first.
 */
import { SCROLLABLE_TYPE, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useEffect } from 'react';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSheetInternal } from '../../../ports/sheet';
import type { ModalContentProps } from '../types';

export function SheetModalContent({ safeArea, style, ...props }: ModalContentProps) {
  const { measureContent } = useSheetInternal();
  const { animatedScrollableState } = useBottomSheetInternal();
  const { bottom } = useSafeAreaInsets();

  // After a scrolling content, a drag must move the sheet again.
  useEffect(() => {
    animatedScrollableState.set((state) => ({ ...state, contentOffsetY: 0, type: SCROLLABLE_TYPE.VIEW }));
  }, [animatedScrollableState]);

  // The caller's `style` comes last, so its own `paddingBottom` wins over the safe area's.
  return (
    <Animated.View
      {...props}
      onLayout={measureContent}
      style={[safeArea && { paddingBottom: bottom }, style]}
    />
  );
}
