/*
 * Checks which theme name the hook gives for the user's choice and for the phone's colour scheme.
 * The choice goes through the real theme store, while the scheme is a mocked `useColorScheme` and
 * time is faked, so the settling delay can be stepped through to the millisecond.
 */
import { act, renderHook } from '@testing-library/react-native';
import * as ReactNative from 'react-native';
import { type ThemeOptions, useAppThemeStore } from './app-theme';
import { useThemeName } from './useThemeName';

const choose = (theme: ThemeOptions) =>
  act(async () => useAppThemeStore.getState().actions.setSelectedTheme(theme));

test('the theme is the chosen one, or the phone’s once that has settled', async () => {
  jest.useFakeTimers();
  const scheme = jest.spyOn(ReactNative, 'useColorScheme').mockReturnValue('dark');
  const { result, rerender } = await renderHook(useThemeName);
  const showScheme = async (name: 'dark' | 'light') => {
    scheme.mockReturnValue(name);
    await rerender({});
  };
  const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
  expect(result.current).toBe('blue');

  await choose('light');
  expect(result.current).toBe('light');
  await choose('system');
  // Dark at once, with no time passed: the settled scheme starts as the one seen on the first
  // render.
  expect(result.current).toBe('dark');

  // Each change restarts the 300 ms. Light lasts 200 and dark 299, so neither timer fires. The
  // second light is still pending at 299 and takes effect at 300.
  await showScheme('light');
  await pass(200);
  await showScheme('dark');
  await pass(299);
  await showScheme('light');
  await pass(299);
  expect(result.current).toBe('dark');
  await pass(1);
  expect(result.current).toBe('light');
  jest.useRealTimers();
});
