/*
 * Puts the keypad into a small screen that cuts the text to four characters, then checks quick
 * touches, a refused digit and the disabled state.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { InlineKeyboard } from './InlineKeyboard';

function Entry({ initial = '', disabled = false }) {
  const [value, setValue] = useState(initial);
  return (
    <>
      <Text testID="value">{value}</Text>
      <InlineKeyboard value={value} disabled={disabled} onChange={(text) => setValue(text.slice(0, 4))} />
    </>
  );
}

const key = (name: string) => screen.getByRole('button', { name });
const entered = () => screen.getByTestId('value').props.children;

test('two fingers that come down before a render both count, and their presses add nothing', async () => {
  await render(<Entry />);
  // One `act` holds both touches, so the second handler still has the `value` from before the
  // first.
  await act(async () => {
    key('1').props.onTouchStart();
    key('2').props.onTouchStart();
  });
  // A press that carries a changed touch is a finger's, and that was counted when it came down.
  await fireEvent.press(key('1'), { nativeEvent: { changedTouches: [{}] } });
  expect(entered()).toBe('12');
});

test('a digit that the screen refused is not the one that gets deleted', async () => {
  await render(<Entry initial="1234" />);
  // This press carries no touches and counts like a mouse click. `12345` is proposed and cut back
  // to `1234`, so the deletion must start from there.
  await fireEvent.press(key('5'));
  await fireEvent.press(key('Delete'));
  expect(entered()).toBe('123');
});

test('a disabled keypad ignores fingers', async () => {
  await render(<Entry disabled />);
  // Calling the handler directly goes past the pressable and reaches the keypad's own check.
  await act(async () => key('1').props.onTouchStart());
  expect(entered()).toBe('');
});
