import { useMemo } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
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

  return useMemo(
    () => ({
      contentHeight,
      headerHeight,
      footerHeight,
      measureContent: measureInto(contentHeight),
      measureFooter: measureInto(footerHeight),
      // No worklet: the bottom sheet's scroll view calls its handler on the JS thread.
      scrollHandler: (event) => scrollY.set(event.nativeEvent.contentOffset.y),
      scrollY,
    }),
    [contentHeight, headerHeight, footerHeight, scrollY],
  );
}
