/*
 * Pins down the pure layout arithmetic of a sheet with plain numbers, without rendering: the
 * scroll view's fit, the footer's place and the split of the keyboard's height.
 */
import { avoidKeyboard, fitScrollView, placeFooter } from './sheet-layout';

// The footer leaves 700 of 800, and spacing starts at 700 - 64 = 636. Hence 635 and 636 stand on
// either side of that limit.
test.each([
  { of: 'a short content', contentHeight: 200, height: 200, spacing: 0 },
  { of: 'a content that only just fits below the header', contentHeight: 635, height: 635, spacing: 0 },
  { of: 'a content that fills the room below the header', contentHeight: 636, height: 636, spacing: 64 },
  { of: 'a long content', contentHeight: 5000, height: 700, spacing: 64 },
])('the scroll view of $of', ({ contentHeight, ...expected }) => {
  const fit = fitScrollView({ available: 800, headerHeight: 64, footerHeight: 100, contentHeight });
  expect(fit).toEqual({ height: expected.height, spacing: expected.spacing });
});

// At position 500, 300 of the sheet is seen, less 100 for the footer gives 200. At 600 that would
// be 100, but the negative index keeps the footer at 400 - 100 = 300. At 700 nothing is left above
// the footer, so it goes out of sight.
test.each([
  { when: 'the sheet is open', position: 400, index: 0, offset: 300 },
  { when: 'it is dragged down a little', position: 500, index: 0, offset: 200 },
  { when: 'it is on its way down', position: 600, index: -0.5, offset: 300 },
  { when: 'only the footer would fit', position: 700, index: 0, offset: -999 },
])('the footer when $when', ({ position, index, offset }) => {
  const sheet = { containerHeight: 800, sheetHeight: 400, footerHeight: 100 };
  expect(placeFooter({ ...sheet, position, index })).toBe(offset);
});

// The room is 800 - 64 - 100 = 636 in each case. A content of 536 leaves 100 to rise, and the
// other 200 of the keyboard overlap.
test.each([
  { of: 'a short sheet', contentHeight: 200, lift: 300, overlap: 0 },
  { of: 'a sheet that reaches the top on its way', contentHeight: 536, lift: 100, overlap: 200 },
  { of: 'a sheet of full height', contentHeight: 5000, lift: 0, overlap: 300 },
])('the keyboard under $of', ({ contentHeight, lift, overlap }) => {
  const parts = { available: 800, headerHeight: 64, footerHeight: 100, contentHeight };
  expect(avoidKeyboard(parts, 300)).toEqual({ lift, overlap, contentRoom: 336 });
});
