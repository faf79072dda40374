/*
 * Keeps the chosen theme across runs, with Blue until another is chosen. A stored value that is
 * none of the options, such as 'green', reads as Blue; without the fallback it would fail the
 * schema and take the whole document with it.
 */
import * as v from 'valibot';
import { createPersistedStore } from './createPersistedStore';

/** The choices of the theme setting, in the order in which it lists them. */
export const ThemeOptions = { Blue: 'blue', Dark: 'dark', Light: 'light', System: 'system' } as const;
export type ThemeOptions = (typeof ThemeOptions)[keyof typeof ThemeOptions];

interface AppTheme {
  selectedTheme: ThemeOptions;
  actions: {
    setSelectedTheme(selectedTheme: ThemeOptions): void;
  };
}

export const useAppThemeStore = createPersistedStore<AppTheme>(
  { key: 'app-theme', schema: { selectedTheme: v.fallback(v.enum(ThemeOptions), ThemeOptions.Blue) } },
  (set) => ({
    selectedTheme: ThemeOptions.Blue,
    actions: { setSelectedTheme: (selectedTheme) => set({ selectedTheme }) },
  }),
);
