/*
 * Holds the scroll view, inputs and their vertical positions in refs, so registering them causes
 * no render. Focusing an input calls reveal, which scrolls at once if the keyboard is up, or else
 * leaves the scroll for the keyboard listener to run.
 */
import type { InputRef, ScreenScrollViewRef } from '@verdane/uikit';
import { useEffect, useRef } from 'react';
import { keyboard } from '@/platform/views/keyboard';

const KEYBOARD_MARGIN_MS = 30;

/** Keeps the inputs of a list by their place, and scrolls the focused one clear of the keyboard. */
export function useRecoveryPhraseInputs(offset = 24) {
  const scrollView = useRef<ScreenScrollViewRef>(null);
  const inputs = useRef<(InputRef | null)[]>([]);
  const positions = useRef<number[]>([]);
  const scrollAfterKeyboard = useRef<() => void>(undefined);
  const keyboardHeight = keyboard.useAnimatedHeight();

  useEffect(
    () =>
      keyboard.subscribeToShowing(({ duration }) => {
        const scroll = scrollAfterKeyboard.current;
        scrollAfterKeyboard.current = undefined;
        // Waits out the keyboard's own animation and a little more; a duration of 250 ms gives 280
        // ms.
        if (scroll) setTimeout(scroll, duration + KEYBOARD_MARGIN_MS);
      }),
    [],
  );

  return {
    scrollView,
    getInput: (place: number) => inputs.current[place],
    setInput(place: number, input: InputRef | null) {
      inputs.current[place] = input;
    },
    setPosition(place: number, y: number) {
      positions.current[place] = y;
    },
    reveal(place: number) {
      // Drops a scroll still waiting for an earlier input, so only the latest focus counts. The
      // first input needs no scroll.
      scrollAfterKeyboard.current = undefined;
      if (place === 0) return;
      const y = (positions.current[place] ?? 0) + offset;
      const scroll = () => scrollView.current?.scrollTo({ y, animated: true });
      if (keyboardHeight.get() < 1) scrollAfterKeyboard.current = scroll;
      else scroll();
    },
  };
}
