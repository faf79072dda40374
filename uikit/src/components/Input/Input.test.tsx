/*
 * Checks the text field from outside, through its handle, its buttons and what it reports to the
 * screen. The handlers write into one shared log, so a test can compare which were called, with
 * what text and in what order. Timers are faked, so animations move only when a test advances
 * them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { getAnimatedStyle } from 'react-native-reanimated';
import { clipboard } from '@/platform/system/clipboard';
import { BlueTheme } from '../../theme/themes';
import { Input } from './Input';
import { SearchInput } from './SearchInput';
import type { InputProps, InputRef } from './types';

const calls: string[] = [];
const handlers: InputProps = {
  onChangeText: (text) => calls.push(`change "${text}"`),
  onPaste: (text) => calls.push(`paste "${text}"`),
  onClear: () => calls.push('clear'),
};

/**
 * Renders a labelled field with the logging handlers, which `props` may override, and returns the
 * handle that a screen would use.
 */
async function renderInput(props: InputProps = {}) {
  const ref = createRef<InputRef>();
  await render(<Input ref={ref} label="Name" {...handlers} {...props} />);
  if (!ref.current) throw new Error('The input gave no handle');
  return ref.current;
}

const field = () => screen.getByLabelText('Name');
/**
 * Gives null for a missing button, so that absence can be tested; presses use `getByRole`, which
 * throws instead.
 */
const button = (name: string) => screen.queryByRole('button', { name });
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, as the handlers hold on to this very array.
  calls.length = 0;
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('the label makes room for the text and returns when that is gone', async () => {
  await renderInput({ defaultValue: 'Savings' });
  // A transform is a list of objects with one key each; they are merged into one for comparing.
  // The label is hidden from screen readers, so the query has to ask for hidden elements.
  const scaleOfLabel = () => {
    const { transform } = getAnimatedStyle(screen.getByText('Name', { includeHiddenElements: true }));
    return Object.assign({}, ...(transform as object[]));
  };
  await wait(200);
  expect(scaleOfLabel()).toEqual({ translateX: -30, translateY: -13, scale: 0.8 });
  await fireEvent.changeText(field(), '');
  await wait(200);
  expect(scaleOfLabel()).toEqual({ translateX: 0, translateY: 0, scale: 1 });
});

// The mark has two signs, the aria state and the red selection colour, and typing has to undo
// both.
test('an invalid mark shows until the text changes', async () => {
  const input = await renderInput();
  const look = () => [field().props['aria-invalid'], field().props.selectionColor];

  await act(() => input.markAsInvalid());
  expect(look()).toEqual([true, BlueTheme.accentRed]);
  await fireEvent.changeText(field(), 'a');
  expect(look()).toEqual([false, BlueTheme.accentBlue]);
});

test('a screen that judges the text itself keeps the mark', async () => {
  const input = await renderInput({ disableAutoMarkValid: true });
  await act(() => input.markAsInvalid());
  await fireEvent.changeText(field(), 'a');
  expect(input.isInvalid()).toBe(true);
  await act(() => input.markAsValid());
  expect(input.isInvalid()).toBe(false);
});

test('a text that the screen sets is told to nobody', async () => {
  const input = await renderInput();
  await act(() => {
    input.setValue('abc');
    // Read before React has rendered again, so the handle must know the new text by itself.
    expect(input.getValue()).toBe('abc');
  });
  expect(field().props.value).toBe('abc');
  expect(calls).toEqual([]);
});

describe('the paste button', () => {
  test.each<InputProps>([{ withPasteButton: true }, { withNewPasteButton: true }])(
    '%j fills an empty field',
    async (props) => {
      jest.spyOn(clipboard, 'getText').mockResolvedValue('from elsewhere');
      const input = await renderInput(props);
      await act(() => input.markAsInvalid());
      await fireEvent.press(screen.getByRole('button', { name: 'Paste' }));
      expect(field().props.value).toBe('from elsewhere');
      // A paste counts as a change of text, so it lifts the mark as typing does.
      expect(input.isInvalid()).toBe(false);
      expect(calls).toEqual(['change "from elsewhere"', 'paste "from elsewhere"']);
      // The field is no longer empty, so the button goes.
      expect(button('Paste')).toBeNull();
    },
  );

  // The refusal must not surface as an error, and must leave both the text and the mark as they
  // were.
  test('changes nothing when the clipboard can not be read', async () => {
    jest.spyOn(clipboard, 'getText').mockRejectedValue(new Error('Denied'));
    const input = await renderInput({ withPasteButton: true });
    await act(() => input.markAsInvalid());
    await fireEvent.press(screen.getByRole('button', { name: 'Paste' }));
    expect(calls).toEqual([]);
    expect(input.isInvalid()).toBe(true);
  });
});

test('the clear button is there while a filled field is in use', async () => {
  const input = await renderInput({ defaultValue: 'abc', withClearButton: true });
  // Text alone is not enough: the button waits for focus as well.
  expect(button('Clear')).toBeNull();
  await fireEvent(field(), 'focus');
  await act(() => input.markAsInvalid());
  await fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(input.getValue()).toBe('');
  // Unlike typing or pasting, clearing leaves the mark in place.
  expect(input.isInvalid()).toBe(true);
  expect(calls).toEqual(['change ""', 'clear']);
  expect(button('Clear')).toBeNull();

  // With focus kept, one letter brings the button back; losing focus then hides it although the
  // text remains.
  await fireEvent.changeText(field(), 'd');
  expect(button('Clear')).not.toBeNull();
  await fireEvent(field(), 'blur');
  expect(button('Clear')).toBeNull();
});

// The screen owns this text, so it is changed by rendering again, and no focus is needed for the
// button.
test('a search field can be cleared as soon as it holds text', async () => {
  const onChangeText = jest.fn();
  await render(<SearchInput value="" onChangeText={onChangeText} />);
  expect(button('Clear')).toBeNull();
  await screen.rerender(<SearchInput value="Fra" onChangeText={onChangeText} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(onChangeText).toHaveBeenCalledWith('');
});
