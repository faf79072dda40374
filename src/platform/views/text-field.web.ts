/*
 * Gives a browser's text fields a phone's look, and keeps their focus when something beside them
 * is pressed.
 */
import type { ViewProps } from 'react-native';
import { device } from '../system/device';
import type { TextField } from './text-field';

function isTextField(target: EventTarget | null) {
  return target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
}

const keepsFocus: ViewProps & { onMouseDown: (event: MouseEvent) => void } = {
  onMouseDown(event) {
    // Preventing the default of `mousedown` stops the focus from moving; a press on a field itself
    // must still place the cursor.
    if (!isTextField(event.target)) {
      event.preventDefault();
    }
  },
};

export const textField: TextField = {
  keepsFocus,
  takesStyledText: false,
  getStyle: ({ selectionColor, multiline }) => ({
    caretColor: selectionColor,
    outlineStyle: 'none',
    // Android leaves room above and below the letters.
    lineHeight: device.os === 'android' ? '1.5625' : '1.25',
    fieldSizing: multiline ? 'content' : 'fixed',
  }),
};
