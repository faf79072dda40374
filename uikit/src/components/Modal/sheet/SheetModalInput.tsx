/*
 * Wraps the text input for use inside a sheet. On focus it puts its own handle into the ref that
 * the surrounding scroll view offers through FocusedFieldContext, and on blur it takes it out
 * again, so the scroll view knows which field to measure when its height changes. The caller's own
 * handlers run after that bookkeeping, and outside such a scroll view only they do.
 */
import { useContext, useEffect, useRef } from 'react';
import type { BlurEvent, FocusEvent } from 'react-native';
import { isAndroid, isIOS } from '@/utils/appearance/scaling';
import { useMergeRefs } from '../../../utils/merge-refs';
import { TextInput, type TextInputProps, type TextInputRef } from '../../Input/TextInput';
import { FocusedFieldContext } from './useRevealField';

/** A keyboard of Android that comes up while the sheet does would stop it halfway. */
const FOCUS_DELAY = 500;

export function SheetModalInput({ ref, autoFocus, onFocus, onBlur, ...props }: TextInputProps) {
  const focusedField = useContext(FocusedFieldContext);
  const input = useRef<TextInputRef>(null);
  const inputRef = useMergeRefs(input, ref);
  // Decided at the first render and kept. On Android the field gets no autoFocus but is focused by
  // the effect below, whose cleanup cancels the timer if the field goes before it fires.
  const needsFocus = useRef(isAndroid && autoFocus);

  useEffect(() => {
    if (needsFocus.current) {
      const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
      return () => clearTimeout(timer);
    }
  }, []);

  const handleFocus = (event: FocusEvent) => {
    if (focusedField) focusedField.current = input.current;
    onFocus?.(event);
  };

  const handleBlur = (event: BlurEvent) => {
    // The next field may have been faster.
    if (focusedField && focusedField.current === input.current) focusedField.current = null;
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
