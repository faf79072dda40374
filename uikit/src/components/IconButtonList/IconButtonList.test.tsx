/*
 * Checks the icon buttons inside their list: where a press leads, and how the list sets their
 * width.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { routerPort } from '../../ports/router';
import { IconButton } from '../IconButton/IconButton';
import { IconButtonList } from './IconButtonList';

test('a button opens its path, or else runs its action', async () => {
  const navigate = jest.fn();
  const onPress = jest.fn();
  routerPort.provide(() => ({ navigate, goBack() {}, setOptions() {} }));
  await render(
    <IconButtonList>
      <IconButton iconName="ic-plus-28" title="Open" navigate="ReceiveModal" onPress={onPress} />
      <IconButton iconName="ic-plus-28" title="Run" onPress={onPress} />
    </IconButtonList>,
  );

  await fireEvent.press(screen.getByRole('button', { name: 'Open' }));
  // Compares the whole list of calls, so a second call or a further argument would fail too.
  expect(navigate.mock.calls).toEqual([['ReceiveModal']]);
  expect(onPress).not.toHaveBeenCalled();

  await fireEvent.press(screen.getByRole('button', { name: 'Run' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the buttons are as wide as the list asks', async () => {
  // The `null` child stands for a button left out by a condition; widening has to let it through.
  const list = (indent: 'small' | 'large') => (
    <IconButtonList horizontalIndent={indent}>
      <IconButton title="Send" />
      {null}
    </IconButtonList>
  );
  // The width is set on the view around the touchable, hence the step to the parent.
  const width = () => StyleSheet.flatten(screen.getByRole('button').parent?.props.style).width;
  await render(list('large'));
  expect(width()).toBe(80);
  await screen.rerender(list('small'));
  expect(width()).toBe(72);
});
