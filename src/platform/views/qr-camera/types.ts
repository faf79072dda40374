import type { StyleProp, ViewStyle } from 'react-native';

export interface QrCameraProps {
  /** Gets the text of a code. The camera reads nothing more until a returned promise settles. */
  onRead: (text: string) => unknown;
  torch?: boolean;
  style?: StyleProp<ViewStyle>;
}
