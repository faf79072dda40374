import type { StyleProp, ViewStyle } from 'react-native';

export interface QrCameraProps {
  /** Gets the text of a code. The camera reads nothing more until the returned promise settles. */
  onRead: (text: string) => Promise<void> | void;
  torch?: boolean;
  style?: StyleProp<ViewStyle>;
}
