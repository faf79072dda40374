import type { ComponentType, ReactElement, Ref } from 'react';
import type { AccessibilityProps, View } from 'react-native';
import type { PressHandlers } from '../gesture-touchables/types';

export interface RippleProps extends PressHandlers, AccessibilityProps {
  color: string;
  disabled?: boolean;
  delayPressIn?: number;
  /** Gives way to the gestures around it. */
  gestureHandler?: boolean;
  children: ReactElement;
  ref?: Ref<View>;
}

/** A touchable that answers with a ripple over its content; null where the system draws none. */
export type RippleTouchable = ComponentType<RippleProps> | null;
