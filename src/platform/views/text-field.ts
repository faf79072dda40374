import type { ColorValue, ViewProps } from 'react-native';

interface FieldLook {
  /** Colours the cursor too, as it does on a phone. */
  selectionColor?: ColorValue;
  multiline?: boolean;
}

export interface TextField {
  /** What a text field's style begins with. */
  getStyle(look: FieldLook): object | undefined;
  /** For the view around a text field and its buttons: a press beside the text leaves the field its focus. */
  keepsFocus: ViewProps;
  /** Whether a field can be given styled text as its children, in place of a value. */
  takesStyledText: boolean;
}

/** A phone's text fields need no help. */
export const textField: TextField = { getStyle: () => undefined, keepsFocus: {}, takesStyledText: true };
