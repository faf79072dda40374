/*
 * Mounts the icon four times in a row and reads the stored count after each, since that count must
 * outlive the component.
 */
import { act, render } from '@testing-library/react-native';
import { getSwapShownCount } from '@/store/main/storage';
import { SwapIcon } from './SwapIcon';

test('the hint plays twice in all, and only where it is asked for', async () => {
  jest.useFakeTimers();
  const counts = [];
  for (const animated of [false, true, true, true]) {
    const icon = await render(<SwapIcon animated={animated} />);
    // Goes well past the two seconds that the icon waits before its hint.
    await act(() => jest.advanceTimersByTimeAsync(5000));
    await icon.unmount();
    counts.push(await getSwapShownCount());
  }
  // The first icon isn't animated, and the fourth finds the limit of two reached.
  expect(counts).toEqual([0, 1, 2, 2]);
});
