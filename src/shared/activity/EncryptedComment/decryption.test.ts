/*
 * Checks the placeholder's length for a usual, an odd and a very short cipher.
 */
import { getPlaceholder } from './decryption';

test.each([
  [160, 16],
  [161, 16],
  [100, 5],
])('a cipher of %d hexadecimal digits is covered by %d letters', (digits, letters) => {
  expect(getPlaceholder({ cipher_text: 'a'.repeat(digits) })).toHaveLength(letters);
});
