/*
 * Renders ActionButtons in a window of known size, then reads back the width of the cells and the
 * separator lines between them. The table covers the layout for different counts, and the last
 * test covers entries that are hidden, absent or disabled.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { type ActionButtonItem, ActionButtons } from './ActionButtons';

const onPress = jest.fn();
const titles = ['Send', 'Receive', 'Scan', 'Swap', 'Buy', 'Stake'];
const actions = titles.map(
  (title): ActionButtonItem => ({ id: title, title, icon: 'ic-plus-outline-28', onPress }),
);

/** Horizontal positions of the lines between the columns, and how many rows they part. */
function readLines() {
  const lines = screen.root?.queryAll(({ type }) => type === 'RNSVGRect') ?? [];
  // A rect 0.5 wide is a vertical line, one 0.5 high a horizontal line. The set keeps one entry
  // per position, however many lines share it.
  const columns = new Set(lines.filter(({ props }) => props.width === 0.5).map(({ props }) => props.x));
  return { columns: [...columns], rows: lines.some(({ props }) => props.height === 0.5) ? 2 : 1 };
}

beforeEach(() => {
  // ActionButton takes 32 off this width, and the remaining 360 divides evenly by one, two and
  // three.
  const size = { width: 392, height: 844, scale: 3, fontScale: 1 };
  Dimensions.set({ window: size, screen: size });
});

// Four actions still get 120 each, because the row is capped at three cells and the fourth wraps.
test.each([
  { count: 0, width: 0, columns: [], rows: 1 },
  { count: 1, width: 360, columns: [], rows: 1 },
  { count: 2, width: 180, columns: [180], rows: 1 },
  { count: 3, width: 120, columns: [120, 240], rows: 1 },
  { count: 4, width: 120, columns: [120, 240], rows: 2 },
  { count: 6, width: 120, columns: [120, 240], rows: 2 },
])('$count actions', async ({ count, width, ...lines }) => {
  await render(<ActionButtons buttons={actions.slice(0, count)} />);
  const buttons = screen.queryAllByRole('button');
  expect(buttons).toHaveLength(count);
  for (const button of buttons) expect(button).toHaveStyle({ width });
  expect(readLines()).toEqual(lines);
});

test('entries that are not to be seen leave no gap, disabled ones keep their place', async () => {
  const [send, receive, scan] = actions;
  await render(
    <ActionButtons buttons={[null, { ...send, disabled: true }, { ...scan, visible: false }, receive]} />,
  );
  // Of four entries two remain, so each cell takes half of 360.
  const [first, second, ...others] = screen.getAllByRole('button');
  expect(others).toEqual([]);
  expect(first).toBeDisabled();
  expect(second).toHaveStyle({ width: 180 });
  await fireEvent.press(first);
  expect(onPress).not.toHaveBeenCalled();
});
