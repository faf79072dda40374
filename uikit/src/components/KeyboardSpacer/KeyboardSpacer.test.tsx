/*
 * Checks the spacer and its hook against a fake keyboard. The tests play the platform's part: they
 * set one shared height by hand and call the collected listeners themselves, with fake timers
 * driving the animated updates.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { getAnimatedStyle, makeMutable } from 'react-native-reanimated';
import type { KeyboardShowing } from '@/platform/views/keyboard';
import { keyboard } from '@/platform/views/keyboard';
import { KeyboardSpacer } from './KeyboardSpacer';
import { type KeyboardHeightOptions, useAnimatedKeyboardHeight } from './useAnimatedKeyboardHeight';

/**
 * Lives outside the tests, so each one has to start from 0 again.
 */
const height = makeMutable(0);
const listeners = new Set<(event: KeyboardShowing) => void>();

beforeEach(() => {
  jest.useFakeTimers();
  height.value = 0;
  jest.spyOn(keyboard, 'useAnimatedHeight').mockReturnValue(height);
  jest.spyOn(keyboard, 'subscribeToShowing').mockImplementation((listener) => {
    listeners.add(listener);
    // Real unsubscribing lets the last test prove that unmounting leaves no listener behind.
    return () => listeners.delete(listener);
  });
});
afterEach(() => jest.useRealTimers());

function moveTo(value: number) {
  return act(() => {
    height.value = value;
    // Animated styles catch up on a timer, so time has to pass before a height can be read.
    jest.advanceTimersByTime(50);
  });
}

test('the spacer is as tall as the keyboard at every moment', async () => {
  await render(<KeyboardSpacer />);
  const readHeight = () => screen.root && getAnimatedStyle(screen.root).height;
  expect(readHeight()).toBe(0);
  await moveTo(120);
  expect(readHeight()).toBe(120);
  await moveTo(0);
  expect(readHeight()).toBe(0);
});

test('code learns the final height before the keyboard shows, until it is gone', async () => {
  const onWillShow = jest.fn();
  const { result, unmount } = await renderHook(
    (options: KeyboardHeightOptions) => useAnimatedKeyboardHeight(options),
    { initialProps: { onWillShow, animated: false } },
  );
  const event = { height: 300, duration: 250 };
  await act(() => {
    for (const listener of listeners) listener(event);
  });
  expect(onWillShow).toHaveBeenCalledWith(event);
  // The keyboard has risen by 20, yet with `animated: false` the hook already gives the announced
  // 300.
  await moveTo(20);
  expect(result.current.keyboardHeight.value).toBe(300);
  await unmount();
  expect(listeners.size).toBe(0);
});
