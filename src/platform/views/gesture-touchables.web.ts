import { TouchableHighlight, TouchableOpacity } from 'react-native';
import type { GestureTouchables } from './gesture-touchables';

/** In a browser the gesture system's own would be buttons within buttons, and deaf to being disabled. */
export const gestureTouchables: GestureTouchables = { TouchableOpacity, TouchableHighlight };
