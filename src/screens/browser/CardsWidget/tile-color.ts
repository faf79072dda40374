/*
 * Picks a card's tile colour from its last digits.
 */
import { BlueTheme } from '@verdane/uikit';

const tileColors = [
  BlueTheme.accentGreen,
  BlueTheme.accentOrange,
  BlueTheme.accentBlue,
  BlueTheme.accentRed,
  BlueTheme.accentPurple,
];

/** A card keeps its colour, whatever the theme. */
export function getColorByFourDigits(digits = ''): string {
  // Non-digits are dropped first, so Number never yields NaN: '12-?' sums to 3, and no digits to
  // 0.
  const sum = [...digits.replace(/\D/g, '')].reduce((total, digit) => total + Number(digit), 0);
  return tileColors[sum % tileColors.length];
}
