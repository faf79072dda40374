/*
 * Passes a theme down the component tree through React context; components read it with
 * `useTheme`, which gives `BlueTheme` where no provider stands above.
 */
import { createContext, memo, type ReactNode, useContext } from 'react';
import { BlueTheme, type Theme } from './themes';

const ThemeContext = createContext<Theme>(BlueTheme);

interface ThemeProviderProps {
  theme: Theme;
  children?: ReactNode;
}

export const ThemeProvider = memo(function ThemeProvider({ theme, children }: ThemeProviderProps) {
  return <ThemeContext value={theme}>{children}</ThemeContext>;
});

export function useTheme(): Theme {
  return useContext(ThemeContext);
}
