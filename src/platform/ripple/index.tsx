/*
 * Provides a touchable with Android's native ripple. On other systems `Ripple` is null, so callers
 * have to check it before rendering.
 */
import { Platform, Pressable, StyleSheet } from 'react-native';
import { Pressable as GesturePressable } from 'react-native-gesture-handler';
import type { RippleProps, RippleTouchable } from './types';

function AndroidRipple({ color, delayPressIn, gestureHandler, ...props }: RippleProps) {
  // The two are different component types, so changing `gestureHandler` on a mounted ripple mounts
  // its children anew.
  const Touchable = gestureHandler ? GesturePressable : Pressable;
  return (
    <Touchable
      {...props}
      android_ripple={{ color, foreground: true }}
      unstable_pressDelay={delayPressIn}
      style={styles.clipped}
    />
  );
}

export const Ripple: RippleTouchable = Platform.OS === 'android' ? AndroidRipple : null;

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } });
