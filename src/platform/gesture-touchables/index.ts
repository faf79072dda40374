/*
 * Hands out the touchables of Gesture Handler, which work together with its other gestures.
 */
import { TouchableHighlight, TouchableOpacity } from 'react-native-gesture-handler';
import type { GestureTouchables } from './types';

export const gestureTouchables: GestureTouchables = { TouchableOpacity, TouchableHighlight };
