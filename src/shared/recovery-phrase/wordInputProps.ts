import { isAndroid } from '@/utils/appearance/scaling';

/** For inputs that take a word of a phrase: it must reach neither the keyboard's dictionary nor autofill. */
export const wordInputProps = {
  // Android keyboards learn what is typed into any other kind of field.
  keyboardType: isAndroid ? 'visible-password' : 'ascii-capable',
  autoCapitalize: 'none',
  autoComplete: 'off',
  autoCorrect: false,
  spellCheck: false,
} as const;
