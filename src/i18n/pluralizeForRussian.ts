/*
 * Picks the Russian plural form for a count from its last one or two digits.
 */
import type { PluralRule } from './catalogue';

export const pluralizeForRussian: PluralRule = (_catalogue, count) => {
  const lastDigit = count % 10;
  const lastTwo = count % 100;

  if (lastDigit === 1 && lastTwo !== 11) {
    return ['one'];
  }
  // 22 gives few, but 12 skips this and becomes many.
  if ([2, 3, 4].includes(lastDigit) && ![12, 13, 14].includes(lastTwo)) {
    return ['few'];
  }
  if ([0, 5, 6, 7, 8, 9].includes(lastDigit) || [11, 12, 13, 14].includes(lastTwo)) {
    return ['many'];
  }
  // Fractions such as 1.5 match no test above and end here.
  return ['other'];
};
