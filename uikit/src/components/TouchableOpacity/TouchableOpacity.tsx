import { type ComponentPropsWithRef, memo } from 'react';
import { type Insets, TouchableOpacity as PlatformTouchable } from 'react-native';
import { TouchableOpacity as GestureTouchable } from 'react-native-gesture-handler';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';

type PlatformProps = ComponentPropsWithRef<typeof PlatformTouchable>;

/** Only the platform's own touchable would tell where the finger is, so no handler is given an event. */
type PressHandlers = { [Name in 'onPress' | 'onPressIn' | 'onPressOut' | 'onLongPress']?: () => void };

export interface TouchableOpacityProps
  extends PressHandlers,
    Omit<PlatformProps, 'style' | 'hitSlop' | keyof PressHandlers> {
  /** Takes part in the gesture system, for controls inside surfaces that follow the finger. */
  gestureHandler?: boolean;
  hitSlop?: number | Insets;
  style?: StyleProp;
}

export const TouchableOpacity = memo(function TouchableOpacity({
  gestureHandler,
  activeOpacity = 0.6,
  accessibilityRole = 'button',
  style,
  ref,
  ...props
}: TouchableOpacityProps) {
  const touchable = { ...props, activeOpacity, accessibilityRole, style: Steezy.useStyle(style) };
  return gestureHandler ? (
    <GestureTouchable {...touchable} />
  ) : (
    <PlatformTouchable {...touchable} ref={ref} />
  );
});
