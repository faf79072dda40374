/*
 * Checks the conversion between whole and smallest units, the sum of message amounts and the
 * shortening of amounts for display. Amounts go in and come out as text, so long ones can be
 * compared digit by digit. None of the expected texts depends on the device's separators.
 */
import { asNanoAmount, asPlainAmount } from './amount';
import { formatAmount, truncateDecimal } from './shorten';
import { calculateMessageTransferAmount, fromNano, toNano } from './units';

test.each([
  ['1.5', undefined, '1500000000'],
  ['1.23456789', 6, '1234567'],
  ['1.129', 2, '112'],
  ['0.1234567891', undefined, '123456789'],
  ['1.5', 0, '1'],
  ['123456789012345678901.5', 18, '123456789012345678901500000000000000000'],
])('%s whole units with %s decimals are %s smallest ones', (amount, decimals, expected) => {
  expect(toNano(asPlainAmount(amount), decimals)).toBe(expected);
});

// A whole number of smallest units never has more fraction digits than `decimals` after the shift,
// so converting it back must return the same text.
test.each([
  ['1500000000', undefined, '1.5'],
  ['1', undefined, '0.000000001'],
  ['123', 2, '1.23'],
  ['15', 0, '15'],
  ['-5000000', undefined, '-0.005'],
])('%s smallest units with %s decimals are %s whole ones', (nano, decimals, expected) => {
  expect(fromNano(asNanoAmount(nano), decimals)).toBe(expected);
  expect(toNano(fromNano(asNanoAmount(nano), decimals), decimals)).toBe(nano);
});

test('nothing is zero', () => {
  expect([toNano(undefined), toNano(''), fromNano(null)]).toEqual(['0', '0', '0']);
});

// 9007199254740993 is 2^53 + 1, which a plain number would round to 9007199254740992 before
// anything is added.
test('messages add up beyond what a number can hold', () => {
  const messages = ['9007199254740993', '1'].map((amount) => ({ amount: asNanoAmount(amount) }));
  expect(calculateMessageTransferAmount(messages)).toBe('9007199254740994');
  expect(calculateMessageTransferAmount()).toBe('0');
});

// Cutting goes towards zero, so -1.239 becomes -1.23, and -0.001 loses its sign along with its
// digits.
test.each([
  ['1234567.891', 2, '1234567.89', '1 234 567.89'],
  ['-1.239', 2, '-1.23', '-1.23'],
  ['-0.001', 2, '0', '0'],
  ['0.123456789', 4, '0.1234', '0.1234'],
])('%s cut to %i digits is %s, in groups %s', (amount, decimals, expected, grouped) => {
  expect(formatAmount(asPlainAmount(amount), decimals)).toBe(expected);
  expect(formatAmount(asPlainAmount(amount), decimals, true)).toBe(grouped.replaceAll(' ', '\u2009'));
});

// In 0.000123456 three zeros are skipped and two digits kept, which leaves five fraction digits.
test.each([
  ['0.000123456', 2, '0.00012'],
  ['12.3456', 2, '12.34'],
  ['-1234.5678', 2, '-1 234.56'],
  ['-0.05', 1, '-0.05'],
  ['7', 2, '7'],
  [undefined, 2, '?'],
])('%s shortened to %i digits that matter is %s', (amount, digits, expected) => {
  const value = amount && asPlainAmount(amount);
  // The first `true` forces a point whatever the device writes, and the second groups the integer
  // digits.
  expect(truncateDecimal(value || undefined, digits, true, true)).toBe(expected.replaceAll(' ', '\u2009'));
});
