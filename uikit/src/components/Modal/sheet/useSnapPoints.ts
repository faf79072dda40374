import { useLayoutEffect } from 'react';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { useSheetInternal } from '../../../ports/sheet';

/** The one height at which the presented sheet rests: that of all its parts. */
export function useSnapPoints(isPresented: boolean) {
  const { headerHeight, contentHeight, footerHeight } = useSheetInternal();
  const snapPoints = useSharedValue<(string | number)[]>([1]);

  // The bottom sheet refuses to be drawn without any snap point, but opens at the first that it finds. So it
  // is shown one, which has gone again before it looks for where to open.
  useLayoutEffect(() => {
    if (isPresented) {
      snapPoints.value = [];
    }
  }, [isPresented, snapPoints]);

  useAnimatedReaction(
    () => (contentHeight.value > 0 ? headerHeight.value + contentHeight.value + footerHeight.value : 0),
    (height) => {
      if (height > 0) {
        snapPoints.value = [height];
      }
    },
  );

  return snapPoints;
}
