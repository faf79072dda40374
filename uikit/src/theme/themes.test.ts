/*
 * Checks that names lead to the shared theme objects, with an unknown or missing name falling back
 * to blue, and that certain colours are plain hexadecimal.
 */
import { BlueTheme, DarkTheme, getThemeByName, LightTheme } from './themes';

test.each([
  ['dark', DarkTheme],
  ['light', LightTheme],
  ['blue', BlueTheme],
  ['system', BlueTheme],
  [undefined, BlueTheme],
])('the theme named %s', (name, theme) => {
  expect(getThemeByName(name)).toBe(theme);
});

test.each([BlueTheme, DarkTheme, LightTheme])('colours that fade to nothing are hexadecimal', (theme) => {
  const faded = [
    theme.backgroundPage,
    theme.backgroundPageAlternate,
    theme.backgroundContent,
    theme.buttonPrimaryBackgroundGreen,
    theme.buttonPrimaryBackgroundGreenDisabled,
    theme.buttonPrimaryBackgroundGreenHighlighted,
  ];
  // Six upper-case digits: an `rgba(...)` text or a short form fails.
  for (const color of faded) expect(color).toMatch(/^#[\dA-F]{6}$/);
});
