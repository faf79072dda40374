/*
 * Connects the word inputs with each other, the suggestions popup, the clipboard and the keyboard.
 * An edit is stored by its input first, then reaches `suggest`, which searches for hints and
 * places them by the measures in the registry. A space, the return key or a picked hint moves the
 * focus on, and each focus scrolls the input into the space above the keyboard. Words are read
 * from the inputs' handles and not from state, so they are current even before a render.
 */
import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { clipboard } from '@/platform/system/clipboard';
import { keyboard } from '@/platform/views/keyboard';
import type { WordHintsPopupRef } from '@/shared/components/WordHintsPopup/WordHintsPopup';
import { deviceHeight, ns } from '@/utils/appearance/scaling';
import { INPUT_HEIGHT, type InputItemProps, TEXT_INSET } from './InputItem';
import { isWholePhrase, splitWords, WORD_COUNT } from './phrase';
import { useInputsRegistry } from './useInputsRegistry';

export const wordIndexes = Array.from({ length: WORD_COUNT }, (_, index) => index);

/** How the inputs work together: moving on, spreading a pasted phrase, suggestions. */
export function useWordInputs(onSubmit: () => void) {
  const inputs = useInputsRegistry();
  const hints = useRef<WordHintsPopupRef>(null);
  const { scrollView, centerAboveKeyboard } = useScrollAboveKeyboard();
  const [isPasteHidden, setPasteHidden] = useState(false);

  const getWords = () => wordIndexes.map((index) => inputs.getRef(index)?.getValue() ?? '');
  const focusNext = (index: number) => inputs.getRef(index + 1)?.focus();

  // Fills from the input where the text was entered and drops what doesn't fit: five words entered
  // at index 22 fill 22 and 23, and the focus lands on 23.
  function spread(start: number, text: string) {
    setPasteHidden(true);
    const words = splitWords(text).slice(0, WORD_COUNT - start);
    for (const [offset, word] of words.entries()) inputs.getRef(start + offset)?.setValue(word);
    hints.current?.clear();
    inputs.getRef(start + words.length - 1)?.focus();
  }

  async function paste() {
    setPasteHidden(true);
    // A failed read becomes an empty text, which is no whole phrase, so the inputs stay as they
    // are.
    const text = await clipboard.getText().catch(() => '');
    if (isWholePhrase(text)) spread(0, text);
  }

  function suggest(index: number, query: string) {
    // The Paste button comes back once an edit leaves every input empty.
    setPasteHidden(getWords().some(Boolean));
    hints.current?.search({
      input: index,
      query,
      offsetTop: inputs.getPosition(index) + ns(INPUT_HEIGHT - 10),
      offsetLeft: ns(TEXT_INSET) + inputs.getContentWidth(index),
      onItemPress(word) {
        inputs.getRef(index)?.setValue(word);
        focusNext(index);
      },
    });
  }

  function pressReturn(index: number) {
    const [suggestion, ...others] = hints.current?.getCurrentSuggests() ?? [];
    // Return completes the word only if a single suggestion is left. With two or more, the typed
    // text stays.
    if (suggestion && others.length === 0) inputs.getRef(index)?.setValue(suggestion);
    if (index === WORD_COUNT - 1) onSubmit();
    else focusNext(index);
  }

  const getInputProps = (index: number): InputItemProps => ({
    ref: inputs.setRef(index),
    index,
    onChangeText: (text) => suggest(index, text),
    onMultipleWords: spread,
    onSpace: focusNext,
    onSubmitEditing: () => pressReturn(index),
    // The position is passed as a function and read when the scroll starts, as the layout may not
    // be known yet at the time of focus.
    onFocus: () => centerAboveKeyboard(() => inputs.getPosition(index)),
    onBlur: () => hints.current?.clear(),
    onLayout: inputs.setPosition(index),
    onContentSizeChange: inputs.setContentWidth(index, (width) =>
      hints.current?.setOffsetLeft(index, ns(TEXT_INSET) + width),
    ),
  });

  return { inputs, hints, scrollView, isPasteHidden, paste, getWords, getInputProps };
}

function useScrollAboveKeyboard() {
  const scrollView = useRef<ScrollView>(null);
  const keyboardHeight = keyboard.useAnimatedHeight();
  // The scroll to make once the keyboard is up and its height known.
  const pendingScroll = useRef<(keyboardHeight: number) => void>(undefined);

  useEffect(
    () =>
      keyboard.subscribeToShowing(({ height }) => {
        pendingScroll.current?.(height);
        // Without this, the next showing of the keyboard would repeat an old scroll.
        pendingScroll.current = undefined;
      }),
    [],
  );

  // With a device height of 800, a keyboard of 300 and an input at 600, half the free space is
  // 250, so the offset is 350 plus the scaled 16.
  function centerAboveKeyboard(getPosition: () => number) {
    const scroll = (height: number) =>
      scrollView.current?.scrollTo({
        y: getPosition() - (deviceHeight - height) / 2 + ns(16),
        animated: true,
      });
    if (keyboardHeight.get() < 1) pendingScroll.current = scroll;
    else scroll(keyboardHeight.get());
  }

  return { scrollView, centerAboveKeyboard };
}
