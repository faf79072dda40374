import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedReaction, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { deviceHeight, isAndroid, StatusBarHeight } from '@/utils/scaling';
import { useSheetInternal } from '../../../ports/sheet';
import type { ModalScrollViewProps } from '../types';
import { fitScrollView } from './sheet-layout';

export function SheetModalScrollView({ safeArea, children, ...props }: ModalScrollViewProps) {
  const { measureContent, contentHeight, headerHeight, footerHeight, scrollHandler } = useSheetInternal();
  const { top, bottom } = useSafeAreaInsets();
  const available = deviceHeight - (isAndroid ? StatusBarHeight : top);
  const [spacing, setSpacing] = useState(0);

  const fit = useDerivedValue(() =>
    fitScrollView({
      available,
      headerHeight: headerHeight.value,
      contentHeight: contentHeight.value,
      footerHeight: footerHeight.value,
    }),
  );
  const height = useAnimatedStyle(() => ({ height: fit.value.height }));

  useAnimatedReaction(
    () => fit.value.spacing,
    (next, previous) => {
      if (next !== previous) {
        scheduleOnRN(setSpacing, next);
      }
    },
  );

  return (
    <Animated.View style={height}>
      <BottomSheetScrollView showsVerticalScrollIndicator={false} {...props} onScroll={scrollHandler}>
        <View style={{ paddingBottom: spacing }}>
          <View onLayout={measureContent} style={safeArea && { paddingBottom: bottom }}>
            {children}
          </View>
        </View>
      </BottomSheetScrollView>
    </Animated.View>
  );
}
