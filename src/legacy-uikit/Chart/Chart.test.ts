/*
 * Checks the drawn path for empty, single, equal and differing values.
 */
import { plotLine } from './Chart';

// With a dot radius of 4, x runs from 0 to 100 and y from 4 to 44.
test.each([
  [[], ''],
  [[5], 'M 100,24'],
  [[5, 5], 'M 0,24 L 100,24'],
  [[1, 3, 2], 'M 0,44 L 50,4 L 100,24'],
])('the values %j are drawn as %j', (values, path) => {
  expect(
    plotLine(
      values.map((y, x) => ({ x, y })),
      104,
      48,
    ).path,
  ).toBe(path);
});
