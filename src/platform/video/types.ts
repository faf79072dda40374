import type { StyleProp, ViewStyle } from 'react-native';

/** Without sound and controls. Until it plays, what lies behind it can be seen. */
export interface LoopingVideoProps {
  uri: string;
  style?: StyleProp<ViewStyle>;
}
