/*
 * Checks how design sizes shrink to a window and what its shape tells about the phone. The tests
 * pass frames of their own, so the expected sizes don't depend on the device's window.
 */
import { createScaling, describeWindow } from './scaling';

describe('sizes on a window', () => {
  // At 360 wide and density 3, 16 becomes 14.77 points or 44.3 pixels, rounded to 44, hence 44 /
  // 3. A wider window changes nothing, as sizes are capped at the design's.
  test.each([
    [390, 3, 16, 16],
    [390, 3, 0.5, 1 / 3],
    [390, 2, 0.5, 0.5],
    [360, 3, 16, 44 / 3],
    [360, 3, 100, 277 / 3],
    [360, 3, -10, -28 / 3],
    [430, 3, 16, 16],
    [430, 3, -10, -10],
  ])('%d wide at density %d: %d becomes %d', (width, pixelRatio, size, expected) => {
    const { ns, nfs } = createScaling({ width, height: 844, pixelRatio });
    expect(ns(size)).toBe(expected);
    expect(nfs(size)).toBe(expected);
  });

  test('follow the height where asked', () => {
    const { ns } = createScaling({ width: 195, height: 800, pixelRatio: 2 });
    expect(ns(100, 'h')).toBe(95);
    expect(ns(100)).toBe(50);
  });

  test('leave everything but numbers as it is', () => {
    const { ns } = createScaling({ width: 195, height: 422, pixelRatio: 2 });
    expect(ns('100%')).toBe('100%');
    expect(ns(undefined)).toBeUndefined();
  });
});

// The ratio is rounded before it is compared: 360 / 642 is 0.5607, becomes 0.56 and so isn't below
// the limit.
test.each([
  ['android', 360, 642, { SCREEN_RATIO: '0.56', NOTCHED_DEVICE: false, isIphoneX: false }],
  ['android', 360, 800, { SCREEN_RATIO: '0.45', NOTCHED_DEVICE: true, isIphoneX: false }],
  ['android', 390, 844, { SCREEN_RATIO: '0.46', NOTCHED_DEVICE: true, isIphoneX: false }],
  ['ios', 375, 812, { SCREEN_RATIO: '0.46', NOTCHED_DEVICE: true, isIphoneX: true }],
] as const)('an %s window of %d × %d', (os, width, height, expected) => {
  expect(describeWindow(os, { width, height })).toEqual(expected);
});
