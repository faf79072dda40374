/*
 * Plays touches on a white surface with a red underlay and checks two separate decisions: whether
 * it lights up and whether `onPress` is called. The first depends on time and movement, so fake
 * timers step through the delay; the second depends only on where the finger went down and was
 * released.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Pressable } from './Pressable';

const onPress = jest.fn();

const at = (pageX: number, pageY = 100) => ({ nativeEvent: { pageX, pageY } });
const surface = () => screen.getByRole('button');
const rest = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(async () => {
  jest.useFakeTimers();
  onPress.mockClear();
  await render(
    <Pressable underlayColor="red" backgroundColor="white" onPress={onPress}>
      <Text>Row</Text>
    </Pressable>,
  );
});

afterEach(() => jest.useRealTimers());

// The delay is 50 ms: after 49 the surface is still white, one more lights it.
test('lights up once a finger has rested on it, until it leaves', async () => {
  await fireEvent(surface(), 'pressIn', at(100));
  await rest(49);
  expect(surface()).toHaveStyle({ backgroundColor: 'white' });
  await rest(1);
  expect(surface()).toHaveStyle({ backgroundColor: 'red' });
  await fireEvent(surface(), 'pressOut', at(100));
  expect(surface()).toHaveStyle({ backgroundColor: 'white' });
});

test('stays as it is under a finger that scrolls or leaves at once', async () => {
  await fireEvent(surface(), 'pressIn', at(100));
  // 3 points is more than the slop of 2, so the timer finds a moved finger when it runs out.
  await fireEvent(surface(), 'pressMove', at(103));
  await rest(100);
  expect(surface()).toHaveStyle({ backgroundColor: 'white' });

  await fireEvent(surface(), 'pressIn', at(100));
  // Released before the delay is over, which cancels the timer.
  await fireEvent(surface(), 'pressOut', at(100));
  await rest(100);
  expect(surface()).toHaveStyle({ backgroundColor: 'white' });
});

// The first release is 2 points off on each axis, just within the slop; the second is 3 off on
// one.
test.each([
  ['in place', at(102, 98), 1],
  ['3 points away', at(100, 103), 0],
])('released %s', async (_, release, presses) => {
  await fireEvent(surface(), 'pressIn', at(100));
  // A detour of 5 points does not matter, as only start and release are compared.
  await fireEvent(surface(), 'pressMove', at(105));
  await fireEvent(surface(), 'press', release);
  expect(onPress).toHaveBeenCalledTimes(presses);
});

test('a press without a finger counts, whatever was touched before', async () => {
  await fireEvent(surface(), 'pressIn', at(100));
  await fireEvent(surface(), 'press', { nativeEvent: {} });
  // This position is 100 points from the earlier touch. It counts because the press before it has
  // cleared the start.
  await fireEvent(surface(), 'press', at(0, 0));
  expect(onPress).toHaveBeenCalledTimes(2);
});
