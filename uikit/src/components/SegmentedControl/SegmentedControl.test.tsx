/*
 * Presses both tabs, the chosen one first, and expects 1 and then 0: a press on the current
 * segment is reported too, and index stays 1 throughout.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SegmentedControl } from './SegmentedControl';

test('tells which segment is chosen and reports every press', async () => {
  const onChange = jest.fn();
  await render(<SegmentedControl items={['Send', 'Receive']} index={1} onChange={onChange} />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Receive');
  await fireEvent.press(screen.getByRole('tab', { name: 'Receive' }));
  await fireEvent.press(screen.getByRole('tab', { name: 'Send' }));
  expect(onChange.mock.calls).toEqual([[1], [0]]);
});
