/*
 * Lays its children out in an animated view whose style follows the keyboard's height, so they
 * need no handling of their own.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useAnimatedKeyboardHeight } from '../KeyboardSpacer/useAnimatedKeyboardHeight';

interface KeyboardAvoidingContainerProps {
  children?: ReactNode;
}

/** Ends where the on-screen keyboard begins, also while that opens and closes. */
export const KeyboardAvoidingContainer = memo(function KeyboardAvoidingContainer({
  children,
}: KeyboardAvoidingContainerProps) {
  const { keyboardHeightStyle } = useAnimatedKeyboardHeight();
  // The keyboard's style comes last and wins where both set the same property.
  return <Animated.View style={[styles.container, keyboardHeightStyle]}>{children}</Animated.View>;
});

/**
 * Fills the parent along its main axis, so the parent has to have a size of its own.
 */
const styles = StyleSheet.create({ container: { flex: 1, position: 'relative' } });
