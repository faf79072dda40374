/*
 * Chooses between the platform's touchable and the gesture system's, giving both the same props,
 * defaults and resolved style. Switching `gestureHandler` on a mounted control changes the element
 * type, so React mounts it anew.
 */
import { type ComponentPropsWithRef, memo } from 'react';
import { type Insets, TouchableOpacity as PlatformTouchable } from 'react-native';
import type { PressHandlers } from '@/platform/views/gesture-touchables';
import { gestureTouchables } from '@/platform/views/gesture-touchables';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';

/**
 * The press handlers' keys are omitted from the platform's props so that their types come from
 * `PressHandlers` alone.
 */
export interface TouchableOpacityProps
  extends PressHandlers,
    Omit<ComponentPropsWithRef<typeof PlatformTouchable>, 'style' | 'hitSlop' | keyof PressHandlers> {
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
  // Resolved before the branch, because `useStyle` is a hook and must run on every render.
  const touchable = { ...props, activeOpacity, accessibilityRole, style: Steezy.useStyle(style) };
  return gestureHandler ? (
    <gestureTouchables.TouchableOpacity {...touchable} />
  ) : (
    <PlatformTouchable {...touchable} ref={ref} />
  );
});
