/*
 * Checks what a list row tells assistive technology and when it reacts to a press: plain rows
 * aren't buttons, disabled ones ignore presses, and a choice reports its checked state.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { List } from './List';
import { ListItem } from './ListItem';
import { ListItemContentText } from './ListItemContent';

/**
 * Shared by the tests, so its calls are cleared before each one; otherwise the press in the first
 * test would fail the disabled row's check.
 */
const onPress = jest.fn();

beforeEach(() => onPress.mockClear());

test('only a row with something to do is a button', async () => {
  await render(
    <List>
      <ListItem title="Fee" value="0.005 TON" />
      <ListItem title="Security" onPress={onPress} />
    </List>,
  );
  expect(screen.getAllByRole('button')).toHaveLength(1);
  await fireEvent.press(screen.getByRole('button', { name: 'Security' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test("a disabled row can't be pressed", async () => {
  await render(<ListItem title="Security" onPress={onPress} disabled />);
  const row = screen.getByRole('button', { name: 'Security' });
  expect(row).toBeDisabled();
  await fireEvent.press(row);
  expect(onPress).not.toHaveBeenCalled();
});

test('a row that stands for a choice tells whether it is made', async () => {
  await render(<ListItem role="radio" checked title="Euro" onPress={onPress} />);
  expect(screen.getByRole('radio', { name: 'Euro' })).toBeChecked();
});

test('a tinted text needs a row around it', async () => {
  // React logs an error thrown while rendering; the mock keeps this expected one out of the test
  // output.
  jest.spyOn(console, 'error').mockImplementation();
  await expect(render(<ListItemContentText text="Comment" />)).rejects.toThrow(
    "You can't use highlighting outside of list item content",
  );
});
