import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useTheme } from '@verdane/uikit';

/** What the screens of the app's stacks have in common: no header, and a swipe from anywhere goes back. */
export function useStackOptions(): NativeStackNavigationOptions {
  const { backgroundPage } = useTheme();
  return {
    headerShown: false,
    gestureEnabled: true,
    fullScreenGestureEnabled: true,
    contentStyle: { backgroundColor: backgroundPage },
  };
}
