import type { TextProps, TextStyle } from 'react-native';

/** For a text of one line whose end matters most: what is too long loses its start. */
export type KeepEnd = Pick<TextProps, 'numberOfLines' | 'ellipsizeMode'> & { style?: TextStyle };

export const keepEnd: KeepEnd = { numberOfLines: 1, ellipsizeMode: 'head' };
