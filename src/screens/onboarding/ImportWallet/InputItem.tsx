/*
 * Draws one numbered word input and keeps its text, which the parent reads and writes through the
 * ref handle. The text is held twice: a ref gives the current value at once, and state draws it,
 * so both are changed together in `store`. Typing goes through `changeText`, which reports a new
 * word, a space or several words to the parent, while texts set by the parent go through
 * `setValue` and aren't reported back.
 */
import { Steezy, type TextInputRef, View } from '@verdane/uikit';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { t } from '@/i18n/translator';
import { Input, type InputProps } from '@/legacy-uikit/Input/Input';
import { InputNumberPrefix } from '@/shared/recovery-phrase/InputNumberPrefix';
import { wordInputProps } from '@/shared/recovery-phrase/wordInputProps';
import { isWrongWord, MAX_WORD_LENGTH, splitWords, WORD_COUNT } from './phrase';

/**
 * The height and the inset also place the suggestions popup in `useWordInputs`, so a change here
 * moves it too.
 */
export const INPUT_HEIGHT = 56;
/** Where the word starts, after its number. */
export const TEXT_INSET = 56;

/**
 * What the parent may do with an input without rendering it.
 */
export interface InputItemRef {
  focus(): void;
  markAsFailed(): void;
  setValue(text: string): void;
  getValue(): string;
}

export interface InputItemProps extends Pick<InputProps, 'onContentSizeChange'> {
  ref: Ref<InputItemRef>;
  index: number;
  onChangeText(text: string): void;
  /**
   * Gets the raw text, still unsplit, and the index of the input it was entered in.
   */
  onMultipleWords(index: number, text: string): void;
  onSpace(index: number): void;
  onSubmitEditing(): void;
  onFocus(): void;
  onBlur(): void;
  onLayout(event: LayoutChangeEvent): void;
}

/** One numbered word. It keeps its text itself, so that typing redraws no other. */
export function InputItem({ ref, index, ...props }: InputItemProps) {
  const field = useRef<TextInputRef>(null);
  const [shown, setShown] = useState('');
  const [isFailed, setFailed] = useState(false);
  // The form reads a value right after setting it, before the next render.
  const value = useRef('');

  // Returns the text as cut to the maximum length, so that callers judge and report what was
  // really kept.
  function store(text: string) {
    value.current = text.slice(0, MAX_WORD_LENGTH);
    setShown(value.current);
    return value.current;
  }

  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    markAsFailed: () => setFailed(true),
    // A text set from outside is taken as complete, so a word missing from the list is marked at
    // once, without waiting for blur.
    setValue: (text) => setFailed(isWrongWord(store(text))),
    getValue: () => value.current,
  }));

  function changeText(text: string) {
    const [word = '', ...others] = splitWords(text);
    // "zoo zoo" is left to the parent to spread and isn't stored here, while "zoo " holds one word
    // and goes on below.
    if (others.length > 0) return props.onMultipleWords(index, text);

    // A keyboard's completion brings the word and its space at once.
    if (word !== value.current) props.onChangeText(store(word));
    // Typing only clears the mark. Setting it waits for blur, or a half-typed word would show as
    // an error.
    if (!isWrongWord(value.current)) setFailed(false);
    if (text.endsWith(' ')) props.onSpace(index);
  }

  function blur() {
    if (isWrongWord(value.current)) setFailed(true);
    props.onBlur();
  }

  return (
    <View style={styles.item} onLayout={props.onLayout}>
      <Input
        {...wordInputProps}
        innerRef={field}
        accessibilityLabel={t('accessibility.phrase_word', { number: index + 1 })}
        value={shown}
        isFailed={isFailed}
        autoFocus={index === 0}
        returnKeyType={index === WORD_COUNT - 1 ? 'done' : 'next'}
        withClearButton={false}
        wrapperStyle={styles.box}
        onChangeText={changeText}
        onSubmitEditing={props.onSubmitEditing}
        onFocus={props.onFocus}
        onBlur={blur}
        onContentSizeChange={props.onContentSizeChange}
      />
      <View style={styles.number}>
        <InputNumberPrefix index={index} />
      </View>
    </View>
  );
}

const styles = Steezy.create({
  item: { marginBottom: 16 },
  box: { height: INPUT_HEIGHT, paddingLeft: TEXT_INSET, justifyContent: 'center' },
  number: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
