/*
 * Checks, with row 1 of section 0 pressed, which rows of two sections keep the line above them.
 */
import { hasSeparatorAbove } from './RoundedSectionList';

test('a pressed row hides the lines on its two edges, and none in another section', () => {
  const linesOf = (section: number) =>
    [0, 1, 2, 3].map((index) => hasSeparatorAbove({ section, index }, { section: 0, index: 1 }));
  expect(linesOf(0)).toEqual([false, false, false, true]);
  expect(linesOf(1)).toEqual([false, true, true, true]);
});
