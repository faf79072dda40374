import { ThemeName } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { useColorScheme } from 'react-native';
import { ThemeOptions, useAppThemeStore } from './app-theme';

/** While a phone takes pictures of an app for its task list, it reports the other scheme for a moment. */
const SETTLING_TIME = 300;

function useSettledColorScheme() {
  const scheme = useColorScheme();
  const [settled, setSettled] = useState(scheme);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(scheme), SETTLING_TIME);
    return () => clearTimeout(timer);
  }, [scheme]);
  return settled;
}

/** The name of the colour theme in force: the user's choice, or the phone's. */
export function useThemeName(): ThemeName {
  const selectedTheme = useAppThemeStore((state) => state.selectedTheme);
  const scheme = useSettledColorScheme();
  if (selectedTheme === ThemeOptions.System) {
    return scheme === 'light' ? ThemeName.Light : ThemeName.Dark;
  }
  // A choice that this version doesn't know leaves the default in force.
  return Object.values(ThemeName).find((name) => name === selectedTheme) ?? ThemeName.Blue;
}
