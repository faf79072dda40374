import type { TextStyle } from 'react-native';

/** The system's face whose letters are all equally wide. */
export type Monospace = Readonly<Pick<TextStyle, 'fontFamily'>>;
