import { useMemo } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { type SharedValue, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import type { SheetMeasurements } from '../../../ports/sheet';

const measureInto = (height: SharedValue<number>) => (event: LayoutChangeEvent) => {
  height.value = event.nativeEvent.layout.height;
};

/** The measurements of one bottom sheet, for the host to share with the sheet's parts. */
export function useSheetMeasurements(): SheetMeasurements {
  const contentHeight = useSharedValue(0);
  const headerHeight = useSharedValue(0);
  const footerHeight = useSharedValue(0);
  const scrollY = useSharedValue(0);

  const scrollHandler = useAnimatedScrollHandler((event) => {
    scrollY.value = event.contentOffset.y;
  });

  return useMemo(
    () => ({
      contentHeight,
      headerHeight,
      footerHeight,
      measureContent: measureInto(contentHeight),
      measureFooter: measureInto(footerHeight),
      scrollHandler,
      scrollY,
    }),
    [contentHeight, headerHeight, footerHeight, scrollHandler, scrollY],
  );
}
