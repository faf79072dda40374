import type { ReactNode, Ref } from 'react';
import type { TextInputProps, TextInputRef } from './TextInput';

/** What an `Input` shows of itself; colours lie on the way from one number to the next. */
export const InputState = { Unfocused: 0, Focused: 1, Invalid: 2 } as const;
export type InputState = (typeof InputState)[keyof typeof InputState];

export const InputBorderWidth = 1.5;

export interface InputRef {
  focus(): void;
  blur(): void;
  markAsInvalid(): void;
  markAsValid(): void;
  isInvalid(): boolean;
  /** Tells no callback. */
  setValue(text: string): void;
  getValue(): string;
}

/** The field keeps its text itself: screens give the first one and then talk to the ref. */
export interface InputProps extends Omit<TextInputProps, 'value' | 'ref'> {
  ref?: Ref<InputRef>;
  /** Floats up when there is text. */
  label?: string;
  /** Shown only without a label. */
  placeholder?: string;
  withPasteButton?: boolean;
  withNewPasteButton?: boolean;
  pasteButtonTitle?: string;
  /** Called after `onChangeText`. */
  onPaste?: (text: string) => void;
  withScanButton?: boolean;
  onScanPress?: () => void;
  withClearButton?: boolean;
  /** Called after `onChangeText`. */
  onClear?: () => void;
  withDonemark?: boolean;
  withFocusBorder?: boolean;
  /** Keeps the invalid mark while the text changes. */
  disableAutoMarkValid?: boolean;
  /** In milliseconds. */
  autoFocusDelay?: number;
  /** Lies over the left end; the text's left padding must make room for it. */
  leftContent?: ReactNode;
  indentBottom?: boolean;
}

export type { TextInputRef };
