/*
 * Renders the small battery and reads the colour and height of its charge from the animated style.
 * The table checks how odd progress values are clamped and where the colour changes; the last test
 * steps through the animation with fake timers.
 */
import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { BlueTheme } from '../../theme/themes';
import { AnimatedBatteryIcon } from './AnimatedBatteryIcon';
import { AnimatedBatterySize } from './sizes';

const { accentBlue, accentOrange } = BlueTheme;

const draw = (props: { progress?: number; empty?: boolean }) => (
  <AnimatedBatteryIcon size={AnimatedBatterySize.Small} empty={false} emptyAccent={false} {...props} />
);

/** Colour of the charge and how much of the battery it fills. */
function readCharge() {
  const views = screen.root?.queryAll(({ type }) => type === 'View') ?? [];
  // Charge is the one view here that sets a background colour, so finding none means that the
  // flash is drawn instead.
  const charge = views.find(({ props }) => StyleSheet.flatten(props.style)?.backgroundColor);
  if (!charge) return null;
  const { backgroundColor, height } = getAnimatedStyle(charge);
  // The small shape's full height is 25, so a height of 3.5 reads as 0.14.
  return [backgroundColor, Number(height) / 25];
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [undefined, accentOrange, 0.14],
  [-1, accentOrange, 0.14],
  [Number.NaN, accentOrange, 0.14],
  [0.14, accentOrange, 0.14],
  [0.15, accentBlue, 0.15],
  [7, accentBlue, 1],
])('a charge of %s', async (progress, color, share) => {
  await render(draw({ progress }));
  expect(readCharge()).toEqual([color, expect.closeTo(share)]);
});

test('the charge grows, and gives way to a flash in an empty battery', async () => {
  await render(draw({ progress: 0.2 }));
  await screen.rerender(draw({ progress: 0.8 }));
  // The change takes 400 ms: after 200 it must still be on its way, and 300 more carry it past the
  // end.
  await act(() => jest.advanceTimersByTime(200));
  expect(Number(readCharge()?.[1])).toBeLessThan(0.79);
  await act(() => jest.advanceTimersByTime(300));
  expect(readCharge()?.[1]).toBeCloseTo(0.8);
  await screen.rerender(draw({ progress: 0.8, empty: true }));
  expect(readCharge()).toBeNull();
});
