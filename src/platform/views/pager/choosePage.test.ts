/*
 * Checks single releases on three pages, 0 to 2. The columns are the starting page, position,
 * velocity and expected page.
 */
import { choosePage } from './choosePage';

// A flick from 0 to 1.3 aims at 2 but is held to the neighbour, 1.
test.each([
  ['a slow drag that stays short of the middle', 1, 1.4, 0.1, 1],
  ['a slow drag past the middle', 1, 1.6, 0.1, 2],
  ['a flick that went a little way', 1, 1.1, 2, 2],
  ['a flick back from past the middle', 1, 1.6, -2, 1],
  ['a flick to the page before', 1, 0.9, -2, 0],
  ['a flick that went far', 0, 1.3, 5, 1],
  ['a flick beyond the last page', 2, 2.1, 2, 2],
  ['a flick beyond the first page', 0, -0.1, -2, 0],
])('%s', (_, from, position, velocity, page) => {
  expect(choosePage({ from, position, velocity, count: 3 })).toBe(page);
});
