/*
 * Feeds the text made-up layout heights, since nothing is measured in a test, and reads the line
 * limit back.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { TextTypes } from '../Text/typography';
import { ShowMore } from './ShowMore';

const text = 'A long text';

const layOut = (lines: number) =>
  fireEvent(screen.getByText(text), 'layout', {
    nativeEvent: { layout: { height: lines * TextTypes.body2.lineHeight } },
  });

const readLimit = () => screen.getByText(text).props.numberOfLines;

test('a text that fits is shown whole', async () => {
  await render(<ShowMore text={text} maxLines={3} gradientColor="#10161F" />);
  await layOut(3);
  expect(readLimit()).toBeUndefined();
  expect(screen.queryByRole('button')).toBeNull();
});

test('a longer one is cut until the rest is asked for', async () => {
  await render(<ShowMore text={text} maxLines={3} gradientColor="#10161F" />);
  await layOut(4);
  expect(readLimit()).toBe(3);
  // Once cut, the text measures only three lines; that must not take the button away again.
  await layOut(3);
  await fireEvent.press(screen.getByRole('button', { name: 'More' }));
  expect(readLimit()).toBeUndefined();
  // The full height comes back after expanding and must not cut the text anew.
  await layOut(4);
  expect(screen.queryByRole('button')).toBeNull();
});
