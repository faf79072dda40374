/*
 * Checks that the first state is drawn without a fade and a later change with one.
 */
import { act, render, screen } from '@testing-library/react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { Radio } from './Radio';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('shows its state at once and fades to the next one', async () => {
  await render(<Radio isSelected />);
  // The ring is the root, and the dot is its direct child.
  const [dot] = screen.root?.queryAll(({ parent }) => parent === screen.root) ?? [];
  expect(getAnimatedStyle(dot).opacity).toBe(1);

  await screen.rerender(<Radio isSelected={false} />);
  await act(() => jest.advanceTimersByTime(32));
  // Still on its way after 32 ms, so it did not jump; 132 ms in all are enough to finish.
  expect(getAnimatedStyle(dot).opacity).toBeGreaterThan(0);
  await act(() => jest.advanceTimersByTime(100));
  expect(getAnimatedStyle(dot).opacity).toBe(0);
});
