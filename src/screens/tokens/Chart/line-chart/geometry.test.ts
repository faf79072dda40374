/*
 * Checks the chart geometry by the SVG paths it yields and by the index it picks for a finger
 * position.
 */
import { drawLine, findNearestIndex, placePoints } from './geometry';

/**
 * With 10 kept clear at the top and bottom, y runs from 60 for the lowest value to 10 for the
 * highest, and equal values land at 35.
 */
const frame = { width: 100, height: 70 };
const place = (points: number[][]) =>
  placePoints(
    points.map(([x, y]) => ({ x, y })),
    frame,
  );

test.each([
  [
    'a rise',
    [
      [10, 1],
      [20, 2],
      [50, 3],
    ],
    false,
    'M0.0 60.0L25.0 35.0L100.0 10.0',
  ],
  [
    'steps',
    [
      [10, 1],
      [50, 3],
    ],
    true,
    'M0.0 60.0H100.0V10.0',
  ],
  [
    'equal prices',
    [
      [10, 7],
      [50, 7],
    ],
    false,
    'M0.0 35.0L100.0 35.0',
  ],
  ['one point', [[10, 7]], false, 'M50.0 35.0'],
])('draws %s', (_, points, isStepped, path) => {
  expect(drawLine(place(points), isStepped)).toBe(path);
});

test('a finger takes the nearest point, also beyond the edges', () => {
  const places = [0, 25, 100].map((x) => ({ x, y: 0 }));
  // Between 12 and 13 the choice flips: the distances to 0 and 25 are 12 and 13, then 13 and 12.
  expect([-30, 12, 13, 70, 400].map((x) => findNearestIndex(places, x))).toEqual([0, 0, 1, 2, 2]);
});
