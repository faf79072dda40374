/*
 * Checks where a half collapsed title snaps to and when a list asks for the tab bar's hairline. No
 * real scrolling takes place: offsets and heights go straight into `changeScrollOnJS`, and a
 * mocked context records the reports.
 */
import { act, renderHook } from '@testing-library/react-native';
import { LargeNavBarInteractiveDistance as distance } from '../NavBar/LargeNavBar';
import { ScrollPositionContext } from './scroll-position';
import { findSnapTarget, useScrollHandler } from './useScrollHandler';

test('a half collapsed title snaps to the nearer end, from the middle to the collapsed one', () => {
  const offsets = [0, distance / 2 - 0.1, distance / 2, distance];
  expect(offsets.map(findSnapTarget)).toEqual([null, 0, distance, null]);
});

test.each([
  [false, [true, false, true]],
  [true, [false, false, false]],
])(
  'with passive %s, the hairline at the start, the end and just before it is %j',
  async (passive, expected) => {
    const position = { changeEnd: jest.fn(), bottomSeparatorStyle: {} };
    const { result } = await renderHook(() => useScrollHandler(undefined, passive), {
      wrapper: ({ children }) => <ScrollPositionContext value={position}>{children}</ScrollPositionContext>,
    });

    const reports = [position.changeEnd.mock.lastCall];
    // The content height of 812.6 is cut to 812. At 100 the viewport ends at 100 + 712 = 812,
    // which counts as the end; at 99 it ends at 811, so there is more below.
    for (const offset of [100, 99]) {
      await act(async () => result.current.changeScrollOnJS(offset, 812.6, 712));
      reports.push(position.changeEnd.mock.lastCall);
    }
    expect(reports.flat()).toEqual(expected);
  },
);
