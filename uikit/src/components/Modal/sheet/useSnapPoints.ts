import { useEffect, useLayoutEffect } from 'react';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSheetInternal } from '../../../ports/sheet';

/** How long a sheet waits for its content to be measured, so that it slides in once, to its full height. */
const MEASURE_TIMEOUT_MS = 150;
/** Room for the close button. */
const MIN_HEIGHT = 64;

/** The one height at which the presented sheet rests: that of all its parts. */
export function useSnapPoints(isPresented: boolean) {
  const { headerHeight, contentHeight, footerHeight } = useSheetInternal();
  const snapPoints = useSharedValue<(string | number)[]>([1]);
  const isOverdue = useSharedValue(false);
  const minHeight = MIN_HEIGHT + useSafeAreaInsets().bottom;

  // The bottom sheet refuses to be drawn without any snap point, but opens at the first that it finds. So it
  // is shown one, which has gone again before it looks for where to open.
  useLayoutEffect(() => {
    if (isPresented) {
      snapPoints.value = [];
    }
  }, [isPresented, snapPoints]);

  // A sheet without content must show all the same: unseen, it would only block every tap.
  useEffect(() => {
    if (isPresented) {
      const timer = setTimeout(() => isOverdue.set(true), MEASURE_TIMEOUT_MS);
      return () => clearTimeout(timer);
    }
  }, [isPresented, isOverdue]);

  useAnimatedReaction(
    () => {
      const height = headerHeight.value + contentHeight.value + footerHeight.value;
      if (contentHeight.value > 0) return height;
      return isOverdue.value ? Math.max(height, minHeight) : 0;
    },
    (height) => {
      if (height > 0) {
        snapPoints.value = [height];
      }
    },
  );

  return snapPoints;
}
