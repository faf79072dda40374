/*
 * Sizes a sheet's scroll view to its content, to the room left beside the footer or, with the
 * keyboard up, to what the keyboard leaves. The heights come from the sheet's shared measurements,
 * to which this component adds that of its content. Each new layout of the outer view runs the
 * reveal step, which scrolls the field in use back into sight if the shorter view has cut it off.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedReaction, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { deviceHeight, isAndroid, StatusBarHeight } from '@/utils/appearance/scaling';
import { useSheetInternal } from '../../../ports/sheet';
import { useMergeRefs } from '../../../utils/merge-refs';
import type { ModalScrollViewProps } from '../types';
import { fitScrollView } from './sheet-layout';
import { FocusedFieldContext, useRevealField } from './useRevealField';
import { useSheetKeyboard } from './useSheetKeyboard';

export function SheetModalScrollView({ ref, safeArea, children, ...props }: ModalScrollViewProps) {
  const { measureContent, contentHeight, headerHeight, footerHeight, scrollHandler } = useSheetInternal();
  const { top, bottom } = useSafeAreaInsets();
  const available = deviceHeight - (isAndroid ? StatusBarHeight : top);
  const [spacing, setSpacing] = useState(0);
  const keyboard = useSheetKeyboard();
  const { field, content, scrollView, reveal } = useRevealField();
  const scrollViewRef = useMergeRefs(scrollView, ref);

  // With 800 available, a header of 64, a footer of 100, a content of 536 and a keyboard of 300,
  // the sheet can rise by 100 only. That leaves an overlap of 200, so the height becomes 336
  // instead of 536. No spacing is needed then, as contentRoom already leaves out the header.
  const fit = useDerivedValue(() =>
    keyboard.value.overlap > 0
      ? { height: keyboard.value.contentRoom, spacing: 0 }
      : fitScrollView({
          available,
          headerHeight: headerHeight.value,
          contentHeight: contentHeight.value,
          footerHeight: footerHeight.value,
        }),
  );
  const height = useAnimatedStyle(() => ({ height: fit.value.height }));

  // The spacing is ordinary padding held in React state, so it has to cross from the UI thread to
  // the JS thread. The comparison keeps changes of height alone from causing that trip.
  useAnimatedReaction(
    () => fit.value.spacing,
    (next, previous) => {
      if (next !== previous) {
        scheduleOnRN(setSpacing, next);
      }
    },
  );

  // The spacing sits on a wrapper around the measured view. Inside that view it would add to
  // contentHeight, from which the spacing itself is worked out.
  return (
    <Animated.View style={height} onLayout={reveal}>
      <BottomSheetScrollView
        showsVerticalScrollIndicator={false}
        {...props}
        ref={scrollViewRef}
        onScroll={scrollHandler}
      >
        <View style={{ paddingBottom: spacing }}>
          <View ref={content} onLayout={measureContent} style={safeArea && { paddingBottom: bottom }}>
            <FocusedFieldContext value={field}>{children}</FocusedFieldContext>
          </View>
        </View>
      </BottomSheetScrollView>
    </Animated.View>
  );
}
