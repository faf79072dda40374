/*
 * Checks the choice of colour for digits, for no digits at all and for text with other characters.
 */
import { BlueTheme } from '@verdane/uikit';
import { getColorByFourDigits } from './tile-color';

// For '9999' the sum is 36, and 36 % 5 picks index 1, orange.
test.each([
  ['1234', BlueTheme.accentGreen],
  ['0007', BlueTheme.accentBlue],
  ['9999', BlueTheme.accentOrange],
  [undefined, BlueTheme.accentGreen],
  ['12-?', BlueTheme.accentRed],
])('a card that ends in %s is %s', (digits, color) => {
  expect(getColorByFourDigits(digits)).toBe(color);
});
