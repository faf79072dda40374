/*
 * Builds both kits' themes from one name and accent, then hands one to the kit's own provider and
 * the other to a context that `useTheme` reads.
 */
import { ThemeProvider as KitThemeProvider, ThemeName } from '@verdane/uikit';
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { AccentKey } from './accents';
import { createThemes, type LegacyTheme } from './themes';

/**
 * Without a provider above, `useTheme` gives this blue theme instead of failing.
 */
const ThemeContext = createContext(createThemes(ThemeName.Blue, AccentKey.default).legacy);

interface ThemeProviderProps {
  name: ThemeName;
  accent: AccentKey;
  children?: ReactNode;
}

/** Provides the themes of both kits, so that they can't disagree. */
export function ThemeProvider({ name, accent, children }: ThemeProviderProps) {
  // While name and accent stay the same, so do both objects, and readers of the context aren't
  // redrawn for nothing.
  const { kit, legacy } = useMemo(() => createThemes(name, accent), [name, accent]);
  return (
    <KitThemeProvider theme={kit}>
      <ThemeContext value={legacy}>{children}</ThemeContext>
    </KitThemeProvider>
  );
}

export function useTheme(): LegacyTheme {
  return useContext(ThemeContext);
}
