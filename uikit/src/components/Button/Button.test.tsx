/*
 * Checks where a press on the button ends up and which background its states take. Two shared
 * mocks record whether the route or the action was reached.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { routerPort } from '../../ports/router';
import { ThemeProvider } from '../../theme/ThemeProvider';
import { DarkTheme } from '../../theme/themes';
import { Button } from './Button';

const navigate = jest.fn();
const onPress = jest.fn();

beforeEach(() => {
  // The mocks outlive a test, so calls left over from one would spoil the counts of the next.
  jest.clearAllMocks();
  routerPort.provide(() => ({ navigate, goBack() {}, setOptions() {} }));
});

test('a press runs the action', async () => {
  await render(<Button title="Save" onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a press opens the route rather than running the action', async () => {
  await render(<Button title="Send" navigate="Send" onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  expect(navigate).toHaveBeenCalledWith('Send');
  expect(onPress).not.toHaveBeenCalled();
});

test.each([{ disabled: true }, { loading: true }])(
  '%j keeps the button from being pressed',
  async (state) => {
    await render(<Button title="Save" onPress={onPress} {...state} />);
    const button = screen.getByRole('button', { name: 'Save' });
    expect(button).toBeDisabled();
    await fireEvent.press(button);
    expect(onPress).not.toHaveBeenCalled();
  },
);

// Both states turn presses off, but only `disabled` may change the background: the alpha stays
// 0.12 while loading and drops to 0.06 when disabled.
test('a loading button keeps its colour, a disabled one takes the paler one', async () => {
  const draw = (props: object) => (
    <ThemeProvider theme={DarkTheme}>
      <Button title="Pay" color="greenTransparent" {...props} />
    </ThemeProvider>
  );
  const { rerender } = await render(draw({ loading: true }));
  expect(screen.getByRole('button')).toHaveStyle({ backgroundColor: 'rgba(57,204,131,0.12)' });
  // The loader stands in place of the title, which is why the button is found here by its role
  // alone.
  expect(screen.queryByText('Pay')).toBeNull();
  await rerender(draw({ disabled: true }));
  expect(screen.getByRole('button')).toHaveStyle({ backgroundColor: 'rgba(43,153,98,0.06)' });
});
