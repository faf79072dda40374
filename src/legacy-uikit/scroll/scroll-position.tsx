/*
 * Carries one fact from the focused list to the tab bar: whether content remains below. A list
 * reports it through `changeEnd`, which writes a shared value, and the animated border style
 * follows without a render of the consumers.
 */
import { createContext, memo, type ReactNode, useMemo } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { type AnimatedStyle, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useTheme } from '../theme/ThemeProvider';

interface ScrollPosition {
  /** Reports whether the focused list has more content below. */
  changeEnd(hasMoreBelow: boolean): void;
  /** For the tab bar: a hairline on top while there is more below. */
  bottomSeparatorStyle: AnimatedStyle<ViewStyle>;
}

export const ScrollPositionContext = createContext<ScrollPosition>({
  changeEnd() {},
  bottomSeparatorStyle: {},
});

const borderTopWidth = StyleSheet.hairlineWidth;

export const ScrollPositionProvider = memo(function ScrollPositionProvider({
  children,
}: {
  children?: ReactNode;
}) {
  const { border } = useTheme().colors;
  const hasMoreBelow = useSharedValue(false);
  // The width stays the same and only the colour changes, so showing the hairline doesn't shift
  // the layout.
  const bottomSeparatorStyle = useAnimatedStyle(() => ({
    borderTopWidth,
    borderTopColor: hasMoreBelow.value ? border : 'transparent',
  }));
  // A new `changeEnd` would make the lists' focus effects run again, hence the memo.
  const position = useMemo(
    () => ({ changeEnd: (next: boolean) => hasMoreBelow.set(next), bottomSeparatorStyle }),
    [hasMoreBelow, bottomSeparatorStyle],
  );
  return <ScrollPositionContext value={position}>{children}</ScrollPositionContext>;
});
