import { NavigationBar } from 'expo-navigation-bar';
import { setStatusBarStyle } from 'expo-status-bar';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { Platform } from 'react-native';
import { createSystemBars } from './createSystemBars';

export const systemBars = createSystemBars(({ statusBar, navigationBar }) => {
  if (statusBar) {
    setStatusBarStyle(statusBar, true);
  }
  if (navigationBar && Platform.OS === 'android') {
    NavigationBar.setStyle(navigationBar.buttons);
    // Android draws the bar transparent; what lies behind the screens is what shows through.
    setBackgroundColorAsync(navigationBar.color).catch(() => {});
  }
});
