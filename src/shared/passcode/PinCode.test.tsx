/*
 * Follows the dots' colours after an error and after a success, with fake timers standing in for
 * the time that the animations take.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { getAnimatedStyle } from 'react-native-reanimated';
import { BlueTheme } from '@/legacy-uikit/theme/themes';
import { PinCode, type PinCodeRef } from './PinCode';

const { accentPrimary, accentNegative, accentPositive, backgroundTertiary } = BlueTheme.colors;

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * Checks as many dots as it gets colours, from the left. Each `#RRGGBB` is read in pairs:
 * `#FF8000` becomes 255, 128, 0.
 */
function expectDots(...colors: string[]) {
  const dots = screen.getByRole('img').children.filter((dot) => typeof dot !== 'string');
  for (const [index, color] of colors.entries()) {
    const [red, green, blue] = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
    expect(getAnimatedStyle(dots[index])).toMatchObject({
      backgroundColor: `rgba(${red}, ${green}, ${blue}, 1)`,
    });
  }
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an error passes by itself, and a success stays', async () => {
  const dots = createRef<PinCodeRef>();
  await render(<PinCode ref={dots} value="12" />);

  await act(async () => dots.current?.triggerError());
  await wait(150);
  // The fourth dot is left out: it starts to fade at 100 ms, so at 150 it is between two colours.
  expectDots(accentNegative, accentNegative, accentNegative);
  await wait(500);
  // The error ended at 600 ms; this covers the 100 ms blend back.
  await wait(200);
  expectDots(accentPrimary, accentPrimary, backgroundTertiary, backgroundTertiary);

  await act(async () => dots.current?.triggerSuccess());
  await wait(2000);
  expectDots(accentPositive, accentPositive, accentPositive, accentPositive);
});
