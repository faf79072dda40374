/*
 * Offers a pressable with Android's own ripple, and null on other systems, where a caller has to
 * render something else.
 */
import type { ComponentType, ReactElement, Ref } from 'react';
import {
  type AccessibilityProps,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import { Pressable as GesturePressable } from 'react-native-gesture-handler';
import type { PressHandlers } from './gesture-touchables';

export interface RippleProps extends PressHandlers, AccessibilityProps {
  color: string;
  disabled?: boolean;
  delayPressIn?: number;
  /** Gives way to the gestures around it. */
  gestureHandler?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactElement;
  ref?: Ref<View>;
}

/** A touchable that answers with a ripple over its content; null where the system draws none. */
export type RippleTouchable = ComponentType<RippleProps> | null;

function AndroidRipple({ color, delayPressIn, gestureHandler, style, ...props }: RippleProps) {
  // Changing `gestureHandler` on a mounted ripple swaps the component type, so React mounts it and
  // its children anew.
  const Touchable = gestureHandler ? GesturePressable : Pressable;
  // `clipped` comes last, so a caller's `overflow` can't override it: the ripple has to stay
  // within rounded corners.
  return (
    <Touchable
      {...props}
      android_ripple={{ color, foreground: true }}
      unstable_pressDelay={delayPressIn}
      style={[style, styles.clipped]}
    />
  );
}

export const Ripple: RippleTouchable = Platform.OS === 'android' ? AndroidRipple : null;

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } });
