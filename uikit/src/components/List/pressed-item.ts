import { createContext, useContext } from 'react';
import { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTheme } from '../../theme/ThemeProvider';

/** 1 while the enclosing row is pressed, else 0. */
export const ListItemPressedContext = createContext<SharedValue<number> | null>(null);

export function usePressedItem(): SharedValue<number> {
  const pressed = useContext(ListItemPressedContext);
  if (!pressed) throw new Error("You can't use highlighting outside of list item content");
  return pressed;
}

/** Keeps a tinted block visible on the row's own tint while the row is pressed. */
export function useContentHighlightStyle() {
  const pressed = usePressedItem();
  const { backgroundContentTint, backgroundHighlighted } = useTheme();
  return useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(pressed.value, [0, 1], [backgroundContentTint, backgroundHighlighted]),
  }));
}
