/*
 * Draws the button from the state that the page has set, with theme colours where the page gave
 * none. Colours are picked on each render and then animated, so a change of state fades instead of
 * jumping. The component keeps only whether it is pressed; whether it is shown at all is up to the
 * parent, and mounting and unmounting play the slide.
 */
import { Font, Loader, useTheme } from '@verdane/uikit';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { FadeInDown, FadeOutDown, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import type { MainButtonState } from './main-button';

/** The button that a page puts under itself. */
export function DappMainButton({ onPress, ...state }: MainButtonState & { onPress(): void }) {
  const theme = useTheme();
  const [isPressed, setPressed] = useState(false);
  const { text, isActive, isProgressVisible } = state;

  // An inactive button ignores the page's `color` and looks at `disabledColor` alone before it
  // falls back to the theme.
  const active = isActive
    ? (state.color ?? theme.buttonPrimaryBackground)
    : (state.disabledColor ?? theme.buttonPrimaryBackgroundDisabled);
  // Progress outranks both: even a button with its own colour, or an inactive one, takes the
  // theme's primary background while it loads.
  const backgroundColor = isProgressVisible ? theme.buttonPrimaryBackground : active;
  const textColor = state.textColor ?? theme.buttonPrimaryForeground;
  const labelColor = isProgressVisible ? theme.buttonPrimaryForeground : textColor;
  // The colour is a plain value, not a shared one, so it has to be listed as a dependency for the
  // style to follow it.
  const background = useAnimatedStyle(
    () => ({ backgroundColor: withTiming(backgroundColor) }),
    [backgroundColor],
  );
  const label = useAnimatedStyle(() => ({ color: withTiming(labelColor) }), [labelColor]);

  return (
    <Animated.View entering={FadeInDown} exiting={FadeOutDown.duration(100)}>
      <Pressable
        role="button"
        aria-busy={isProgressVisible}
        disabled={!isActive}
        onPress={onPress}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
      >
        <Animated.View style={[styles.button, background, isPressed && styles.pressed]}>
          <Animated.Text numberOfLines={1} style={[styles.text, label, isProgressVisible && styles.hidden]}>
            {text}
          </Animated.Text>
          {isProgressVisible && (
            <Animated.View style={styles.loader}>
              <Loader size="small" colorHex={textColor} />
            </Animated.View>
          )}
        </Animated.View>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 54,
    minWidth: 64,
    borderRadius: 14,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.55 },
  text: { fontSize: 17, fontFamily: Font.Medium },
  hidden: { opacity: 0 },
  loader: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
