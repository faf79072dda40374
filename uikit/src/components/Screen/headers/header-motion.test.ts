/*
 * Pins the motion of a screen header at chosen scroll offsets, calling the worklets as plain
 * functions without rendering anything. The table runs both titles through one offset per row, so
 * the handover shows: at half the distance the large title has just faded out and the small one
 * has not begun to appear, so both are at opacity 0. The other cases cover pulls below zero and
 * the ejection that carries the whole header away.
 */
import { deviceHeight } from '@/utils/appearance/scaling';
import { ScreenHeaderHeight, ScreenLargeHeaderDistance } from '../sizes';
import { ejectHeader, moveLargeTitle, moveSmallTitle } from './header-motion';

const distance = ScreenLargeHeaderDistance;

test.each([
  ['at rest', 0, { translateY: 0, scale: 1, opacity: 1 }, { translateY: distance, opacity: 0, zIndex: 1 }],
  [
    'halfway',
    distance / 2,
    { translateY: -distance / 2, scale: 1, opacity: 0 },
    { translateY: distance / 2, opacity: 0, zIndex: 1 },
  ],
  [
    'collapsed',
    distance,
    { translateY: -distance, scale: 1, opacity: 0 },
    { translateY: 0, opacity: 1, zIndex: 1 },
  ],
  [
    'far down',
    5000,
    { translateY: -distance, scale: 1, opacity: 0 },
    { translateY: 0, opacity: 1, zIndex: 5 },
  ],
  [
    'pulled by half the window',
    -deviceHeight / 2,
    { translateY: deviceHeight / 2, scale: 1.3, opacity: 1 },
    { translateY: distance, opacity: 0, zIndex: 1 },
  ],
])('titles %s', (_, scrollY, large, small) => {
  expect(moveLargeTitle(scrollY, true)).toEqual(large);
  expect(moveSmallTitle(scrollY)).toEqual(small);
});

test('a title in the flow of the page grows with a pull, but stays where it is', () => {
  expect(moveLargeTitle(-deviceHeight / 2, false)).toMatchObject({ translateY: 0, scale: 1.3 });
});

describe('a header with an ejection point', () => {
  const start = 500 - ScreenHeaderHeight;

  // The fade starts 11 past start and lasts ScreenHeaderHeight / 3.5, so 11 + ScreenHeaderHeight /
  // 7 is its middle, hence 0.5.
  test.each([
    ['stays until the content reaches it', start, 0, 1],
    ['is then carried along', start + 10, -10, 1],
    ['fades out on its way', start + 11 + ScreenHeaderHeight / 7, -11 - ScreenHeaderHeight / 7, 0.5],
    ['is gone further on', start + 100, -100, 0],
  ])('%s', (_, scrollY, translateY, opacity) => {
    const ejected = ejectHeader(scrollY, 500);
    expect(ejected.translateY).toBeCloseTo(translateY);
    expect(ejected.opacity).toBeCloseTo(opacity);
  });

  test('never leaves without one', () => {
    expect(ejectHeader(10_000, 0)).toEqual({ translateY: 0, opacity: 1 });
  });
});
