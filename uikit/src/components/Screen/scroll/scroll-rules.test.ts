/*
 * Checks the two scroll rules on a page of 2000 in a window of 800, whose last offset is therefore
 * 1200.
 */
import { ScreenLargeHeaderDistance } from '../sizes';
import { readEndProximity, settleLargeHeader } from './scroll-rules';

const page = { contentHeight: 2000, layoutHeight: 800 };
const half = ScreenLargeHeaderDistance / 2;

// At 1192 there are 8 of the last 16 points left, hence 0.5.
test.each([
  ['in the middle', 500, 0],
  ['shortly before the end', 1192, 0.5],
  ['at the end', 1200, 1],
  ['pulled past the end', 1250, 1],
])('the end of the content %s', (_, offset, expected) => {
  expect(readEndProximity({ ...page, offset })).toBe(expected);
});

test.each([
  [0, 800],
  [500, 0],
])('sizes %d and %d, not all known, tell no end', (contentHeight, layoutHeight) => {
  expect(readEndProximity({ contentHeight, layoutHeight, offset: 0 })).toBe(0);
});

// The 812 page scrolls no further than 12, which caps the target; an offset already there gives
// null, so no scroll is started.
test.each([
  ['an expanded header', page, 0, null],
  ['less than half a collapse', page, half - 1, 0],
  ['exactly half', page, half, 0],
  ['more than half', page, half + 1, ScreenLargeHeaderDistance],
  ['a collapsed header', page, ScreenLargeHeaderDistance, null],
  ['a content that ends before the header is collapsed', { ...page, contentHeight: 812 }, 12, null],
])('%s settles', (_, sizes, offset, expected) => {
  expect(settleLargeHeader({ ...sizes, offset })).toBe(expected);
});
