import type { TextField } from './types';

/** A phone's text fields need no help. */
export const textField: TextField = { getStyle: () => undefined, keepsFocus: {}, takesStyledText: true };
