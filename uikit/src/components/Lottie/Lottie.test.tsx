/*
 * Checks that the named animations are recoloured to the theme's accent, on the first render and
 * again after a change of theme. A mocked player records the document it is told to play.
 */
import { act, render } from '@testing-library/react-native';
import type { AnimationPlayerProps } from '@/platform/views/animation/types';
import { ThemeProvider } from '../../theme/ThemeProvider';
import { BlueTheme } from '../../theme/themes';
import { Lottie } from './Lottie';

/**
 * The `mock` prefix lets the hoisted `jest.mock` factory refer to it.
 */
const mockPlayed: string[] = [];

jest.mock('@/platform/views/animation', () => ({
  AnimationPlayer({ ref, source }: AnimationPlayerProps) {
    require('react').useImperativeHandle(ref, () => ({
      play: () => mockPlayed.push(JSON.stringify(source)),
    }));
    return null;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each(['faceID', 'touchID', 'logo'] as const)('"%s" plays in the accent of each theme', async (name) => {
  const inAccent = (accentBlue: string) => (
    <ThemeProvider theme={{ ...BlueTheme, accentBlue }}>
      <Lottie name={name} />
    </ThemeProvider>
  );
  // Outlasts the default start delay of 400 ms.
  const wait = () => act(() => jest.advanceTimersByTime(1000));

  const { rerender } = await render(inAccent('#FF0033'));
  await wait();
  // 0x33 is 51, and 51 / 255 = 0.2.
  expect(mockPlayed.at(-1)).toContain('[1,0,0.2,1]');

  await rerender(inAccent('#3300FF'));
  await wait();
  expect(mockPlayed.at(-1)).toContain('[0.2,0,1,1]');
});
