/*
 * Checks what a user sees of a picture over its life: the preview before loading, the cache policy
 * and the new attempt after a failure. Load and error events are fired by hand, and fake timers
 * carry the fade to its end.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { reachability } from '@/platform/system/reachability';
import { Picture } from './Picture';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** The preview lies over it and has the same label. */
const image = () => screen.getAllByLabelText('Logo', { includeHiddenElements: true })[0];

/**
 * Waits 200 ms, longer than the fade of 100 ms, then reads the layer around the image, since that
 * carries the opacity.
 */
async function readOpacity() {
  await act(() => jest.advanceTimersByTime(200));
  const layer = image().parent;
  return layer && getAnimatedStyle(layer).opacity;
}

test('the preview stands in for a picture until that has loaded', async () => {
  const props = { preview: 'https://example.com/small.png', accessibilityLabel: 'Logo' };
  await render(<Picture uri="https://example.com/a.png" {...props} />);
  expect(await readOpacity()).toBe(0);
  await fireEvent(image(), 'load', { nativeEvent: {} });
  expect(await readOpacity()).toBe(1);

  // The component stays mounted and still remembers the first address as loaded, so the new one
  // has to wait behind the preview again.
  await screen.rerender(<Picture uri="https://example.com/b.png" {...props} />);
  expect(await readOpacity()).toBe(0);
});

test('a picture is there at the next start, also without a network', async () => {
  await render(<Picture uri="https://example.com/a.png" accessibilityLabel="Logo" />);
  // The image cache's own default is the disk.
  expect(['disk', 'memory-disk', undefined]).toContain(image().props.cachePolicy);
});

test('a picture that failed is loaded again when the network is back', async () => {
  const listeners = jest.spyOn(reachability, 'subscribe');
  await render(<Picture uri="https://example.com/a.png" accessibilityLabel="Logo" />);
  const failed = image();
  await fireEvent(failed, 'error', { nativeEvent: {} });
  // A failure alone keeps the same element; nothing is tried again while the network is away.
  expect(image()).toBe(failed);
  // Plays the network's return to the listener that was subscribed last. A different element
  // afterwards means that the image was mounted anew.
  await act(() => listeners.mock.lastCall?.[0](true));
  expect(image()).not.toBe(failed);
});
