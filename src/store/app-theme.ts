import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { storage } from '@/platform/storage';

/** The choices of the theme setting, in the order in which it lists them. */
export const ThemeOptions = { Blue: 'blue', Dark: 'dark', Light: 'light', System: 'system' } as const;
export type ThemeOptions = (typeof ThemeOptions)[keyof typeof ThemeOptions];

interface AppTheme {
  selectedTheme: ThemeOptions;
  actions: {
    setSelectedTheme(selectedTheme: ThemeOptions): void;
  };
}

export const useAppThemeStore = create<AppTheme>()(
  persist(
    (set) => ({
      selectedTheme: ThemeOptions.Blue,
      actions: { setSelectedTheme: (selectedTheme) => set({ selectedTheme }) },
    }),
    {
      name: 'app-theme',
      storage: createJSONStorage(() => storage),
      partialize: ({ selectedTheme }) => ({ selectedTheme }),
    },
  ),
);
