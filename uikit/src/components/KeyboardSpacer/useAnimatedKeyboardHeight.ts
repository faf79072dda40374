import { useEffect } from 'react';
import { useAnimatedStyle, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import type { KeyboardShowing } from '@/platform/views/keyboard';
import { keyboard } from '@/platform/views/keyboard';
import { isAndroid } from '@/utils/appearance/scaling';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';

export interface KeyboardHeightOptions {
  /** False leaves the height at 0 on Android; the app's window doesn't shrink for the keyboard there either. */
  enableOnAndroid?: boolean;
  /** False takes the final height in one step. */
  animated?: boolean;
  /** Called when the keyboard is about to show, with the height that it will have. */
  onWillShow?: (event: KeyboardShowing) => void;
}

export function useAnimatedKeyboardHeight(options: KeyboardHeightOptions = {}) {
  const { enableOnAndroid = true, animated = true, onWillShow } = options;
  const isEnabled = enableOnAndroid || !isAndroid;
  const current = keyboard.useAnimatedHeight();
  const final = useSharedValue(0);

  const handleShowing = useEffectEvent((event: KeyboardShowing) => {
    final.set(event.height);
    onWillShow?.(event);
  });
  useEffect(() => keyboard.subscribeToShowing((event) => handleShowing(event)), []);

  const height = useDerivedValue(() => {
    if (!isEnabled || current.value === 0) return 0;
    return animated ? current.value : final.value || current.value;
  }, [isEnabled, animated]);

  return {
    height,
    /** The same value, for code outside animated styles. */
    keyboardHeight: height,
    /** For a container that fills its parent: it ends where the keyboard begins. */
    keyboardHeightStyle: useAnimatedStyle(() => ({ marginBottom: height.value })),
    /** For an empty view at the end of the content. */
    spacerStyle: useAnimatedStyle(() => ({ height: height.value })),
  };
}
