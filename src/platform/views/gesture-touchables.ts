import type { ComponentType } from 'react';
import type { Insets, TouchableHighlightProps, TouchableOpacityProps } from 'react-native';
import { TouchableHighlight, TouchableOpacity } from 'react-native-gesture-handler';

/** The gesture system doesn't tell where the finger is, so no handler is given an event. */
export interface PressHandlers {
  onPress?: () => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  onLongPress?: () => void;
}

type Plain<Props> = PressHandlers &
  Omit<Props, keyof PressHandlers | 'hitSlop'> & { hitSlop?: number | Insets };

/** Touchables that give way to the gestures around them, for surfaces that follow the finger. */
export interface GestureTouchables {
  TouchableOpacity: ComponentType<Plain<TouchableOpacityProps>>;
  TouchableHighlight: ComponentType<Plain<TouchableHighlightProps>>;
}

export const gestureTouchables: GestureTouchables = { TouchableOpacity, TouchableHighlight };
