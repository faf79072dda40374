import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useEffect, useRef } from 'react';
import type { BlurEvent, FocusEvent } from 'react-native';
import { isAndroid, isIOS } from '@/utils/scaling';
import { useMergeRefs } from '../../../utils/merge-refs';
import { TextInput, type TextInputProps, type TextInputRef } from '../../Input/TextInput';

/** A keyboard of Android that comes up while the sheet does would stop it halfway. */
const FOCUS_DELAY = 500;

export function SheetModalInput({ ref, autoFocus, onFocus, onBlur, ...props }: TextInputProps) {
  const { animatedKeyboardState } = useBottomSheetInternal();
  const input = useRef<TextInputRef>(null);
  const inputRef = useMergeRefs(input, ref);
  const needsFocus = useRef(isAndroid && autoFocus);

  useEffect(() => {
    if (needsFocus.current) {
      const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
      return () => clearTimeout(timer);
    }
  }, []);

  // On iOS the sheet itself makes room for the keyboard, for as long as it knows of a field in use.
  const handleFocus = (event: FocusEvent) => {
    const { target } = event.nativeEvent;
    if (isIOS) {
      animatedKeyboardState.set((state) => ({ ...state, target }));
    }
    onFocus?.(event);
  };

  const handleBlur = (event: BlurEvent) => {
    const { target } = event.nativeEvent;
    if (isIOS) {
      // The next field may have been faster.
      animatedKeyboardState.set((state) =>
        state.target === target ? { ...state, target: undefined } : state,
      );
    }
    onBlur?.(event);
  };

  return (
    <TextInput
      {...props}
      gesture
      ref={inputRef}
      autoFocus={isIOS && autoFocus}
      onFocus={handleFocus}
      onBlur={handleBlur}
    />
  );
}
