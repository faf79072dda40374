import { useWindowDimensions } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboard } from '@/platform/views/keyboard';
import { isIOS, StatusBarHeight } from '@/utils/appearance/scaling';
import { useSheetInternal } from '../../../ports/sheet';
import { avoidKeyboard } from './sheet-layout';

/** How far the highest sheet stays below the window's top. */
export function useSheetTopInset(): number {
  return useSafeAreaInsets().top + (isIOS ? StatusBarHeight : 0);
}

/**
 * How the enclosing sheet makes room for the keyboard. The bottom-sheet package's own handling stays off: on
 * Android it waits for a window resize that an edge-to-edge app doesn't get, and it leaves the footer behind.
 */
export function useSheetKeyboard() {
  const { headerHeight, contentHeight, footerHeight } = useSheetInternal();
  const keyboardHeight = keyboard.useAnimatedHeight();
  const { bottom } = useSafeAreaInsets();
  const available = useWindowDimensions().height - useSheetTopInset();

  return useDerivedValue(() =>
    avoidKeyboard(
      {
        available,
        headerHeight: headerHeight.value,
        contentHeight: contentHeight.value,
        footerHeight: footerHeight.value,
      },
      // The sheet's safe-area padding may lie behind the keyboard.
      Math.max(0, keyboardHeight.value - bottom),
    ),
  );
}
