/*
 * Holds the text, focus and invalid mark of a field and offers them in two ways: as values for
 * rendering, and through a ref for callers that act on the field. Typing and pasting share one
 * handler, so both store the text, drop the mark if allowed, and then tell the caller.
 */
import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { BlurEvent, FocusEvent } from 'react-native';
import { clipboard } from '@/platform/system/clipboard';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import type { TextInputRef } from './TextInput';
import { type InputProps, InputState } from './types';

/** A state that callers can read as soon as it is set, not only after the next render. */
function useReadableState<Value>(initial: Value) {
  const [value, setValue] = useState(initial);
  const latest = useRef(value);
  const set = useCallback((next: Value) => {
    // The ref is written first, so `getValue` right after `setValue` gives the new text although
    // no render has happened yet.
    latest.current = next;
    setValue(next);
  }, []);
  return [value, set, latest] as const;
}

/** The text, the focus and the invalid mark of an `Input`, with all that changes them. */
export function useInputState(props: InputProps) {
  const { ref, defaultValue = '', disableAutoMarkValid, autoFocus, autoFocusDelay = 0 } = props;
  const field = useRef<TextInputRef>(null);
  // `defaultValue` counts at the first render; later changes to it don't touch the text.
  const [text, setText, latestText] = useReadableState(defaultValue);
  const [isMarked, setMarked, latestMark] = useReadableState(false);
  const [isFocused, setFocused] = useState(false);

  useImperativeHandle(
    ref,
    () => ({
      focus: () => field.current?.focus(),
      blur: () => field.current?.blur(),
      markAsInvalid: () => setMarked(true),
      markAsValid: () => setMarked(false),
      isInvalid: () => latestMark.current,
      setValue: setText,
      getValue: () => latestText.current,
    }),
    [setMarked, setText, latestMark, latestText],
  );

  const focusAtStart = useEffectEvent(() => {
    if (!autoFocus) return;
    // Even a delay of 0 goes through the timer, so focus comes after mounting. Unmounting earlier
    // cancels it.
    const timer = setTimeout(() => field.current?.focus(), autoFocusDelay);
    return () => clearTimeout(timer);
  });
  useEffect(() => focusAtStart(), []);

  const handleChangeText = (next: string) => {
    setText(next);
    // The mark goes before the caller is told, so a caller that marks the new text as invalid
    // within `onChangeText` has the last word.
    if (!disableAutoMarkValid) setMarked(false);
    props.onChangeText?.(next);
  };

  return {
    field,
    text,
    isFocused,
    state: isMarked ? InputState.Invalid : isFocused ? InputState.Focused : InputState.Unfocused,
    fieldProps: {
      onChangeText: handleChangeText,
      onFocus(event: FocusEvent) {
        setFocused(true);
        props.onFocus?.(event);
      },
      onBlur(event: BlurEvent) {
        setFocused(false);
        props.onBlur?.(event);
      },
    },
    async paste() {
      // What can't be read is no reason to disturb the user.
      const pasted = await clipboard.getText().catch(() => null);
      // A failed read arrives here as `null` and ends the paste without any callback.
      if (pasted === null) return;
      handleChangeText(pasted);
      props.onPaste?.(pasted);
    },
    clear() {
      setText('');
      props.onChangeText?.('');
      props.onClear?.();
    },
  };
}
