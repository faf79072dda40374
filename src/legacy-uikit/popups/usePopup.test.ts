/*
 * Checks where `placePanel` puts a panel and how high it makes it, from ample room down to a
 * trigger at the window's very edge. The expected values are built from the real device height, so
 * they hold on whatever screen the tests simulate.
 */
import { device } from '@/platform/system/device';
import { deviceHeight } from '@/utils/appearance/scaling';
import { POPUP_ROW_HEIGHT, placePanel } from './usePopup';

/**
 * The lowest end of a panel: the inset of 64 passed below, and the margin of 32.
 */
const bottom = deviceHeight - 64 - 32;
const oneRow = POPUP_ROW_HEIGHT + 0.5;

test.each([
  ['all rows where they fit', 10, { rowCount: 2 }, { top: 10, height: oneRow + POPUP_ROW_HEIGHT }],
  ['no more than its limit', 10, { rowCount: 10, maxHeight: 100 }, { top: 10, height: 100 }],
  ['the room above the tab bar', bottom - 150, { rowCount: 10 }, { top: bottom - 150, height: 150 }],
  [
    'a place higher up for a few rows',
    bottom - 150,
    { rowCount: 4 },
    { top: bottom - oneRow - 3 * POPUP_ROW_HEIGHT, height: oneRow + 3 * POPUP_ROW_HEIGHT },
  ],
  [
    'one whole row at the very edge',
    deviceHeight,
    { rowCount: 10 },
    { top: bottom - oneRow, height: oneRow },
  ],
])('a panel takes %s', (_name, top, limits, place) => {
  expect(placePanel(top, { ...limits, bottomInset: 64 })).toEqual(place);
});

test("a panel keeps clear of the phone's own buttons", () => {
  // 48 exceeds the plain margin of 32, so the safe area decides.
  jest.replaceProperty(device, 'safeArea', { ...device.safeArea, bottom: 48 });
  const { top, height } = placePanel(deviceHeight, { rowCount: 4 });
  expect(top + height).toBe(deviceHeight - 48);
});
