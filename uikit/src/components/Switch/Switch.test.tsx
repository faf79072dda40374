/*
 * Checks that the name, the state and the disabled flag reach the control that assistive tools
 * see, and that a change is passed on.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Switch } from './Switch';

test('a screen reader hears what is switched and whether it is on', async () => {
  const onChange = jest.fn();
  // Keeps label and handler the same, so the two renders differ in nothing but state.
  const draw = (props: { value: boolean; disabled?: boolean }) => (
    <Switch accessibilityLabel="Notifications" onChange={onChange} {...props} />
  );
  await render(draw({ value: false }));
  const control = screen.getByRole('switch', { name: 'Notifications' });
  expect(control).not.toBeChecked();
  await fireEvent(control, 'valueChange', true);
  expect(onChange).toHaveBeenCalledWith(true);

  await screen.rerender(draw({ value: true, disabled: true }));
  expect(control).toBeChecked();
  expect(control).toBeDisabled();
});
