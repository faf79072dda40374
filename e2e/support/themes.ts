export const themes = ['blue', 'dark', 'light'];

/** The stored item that chooses a theme, for `stored.items`. */
export const themeItem = (selectedTheme: string) => ({
  'app-theme': { state: { selectedTheme }, version: 0 },
});
