import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { keyboard } from '@/platform/keyboard';

/** Ends where the on-screen keyboard begins, also while that opens and closes. */
export const KeyboardAvoidingContainer = memo(function KeyboardAvoidingContainer(props: {
  children?: ReactNode;
}) {
  const height = keyboard.useAnimatedHeight();
  const room = useAnimatedStyle(() => ({ marginBottom: height.value }));
  return <Animated.View style={[styles.container, room]}>{props.children}</Animated.View>;
});

const styles = StyleSheet.create({ container: { flex: 1, position: 'relative' } });
