import { Platform, type TextStyle } from 'react-native';

/** The system's face whose letters are all equally wide. */
export type Monospace = Readonly<Pick<TextStyle, 'fontFamily'>>;

export const monospace: Monospace = { fontFamily: Platform.OS === 'ios' ? 'Menlo' : 'monospace' };
