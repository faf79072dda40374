/*
 * Checks the tidying of an amount field's text and the way back to a plain number. Both directions
 * look up the separators on the shared `device` at each call, so a test has to set them before it
 * formats or parses. The first group pins exact texts, and the second runs the same round trips
 * under many pairs of separators.
 */
import { device } from '@/platform/system/device';
import { asPlainAmount, type TypedAmount } from './amount';
import { formatInputAmount, parseLocaleNumber, toTypedAmount } from './input';

const writeNumbersWith = (decimalSeparator: string, groupingSeparator: string) =>
  Object.assign(device, { decimalSeparator, groupingSeparator });

const twentyDigits = '12345678901234567890';

describe('an amount field', () => {
  // Integer and fraction share 16 digits: 13 before the sign leave room for three after it. With
  // all 16 used up the fraction is empty, but its sign stays.
  test.each([
    ['1234.5678', '1,234.5678'],
    ['1234,5', '12,345'],
    ['0005', '5'],
    ['00', '0'],
    ['', ''],
    ['.5', '0.5'],
    ['1.2.3', '1.23'],
    ['5,', '5.'],
    ['abc1x2', '12'],
    [twentyDigits, '1,234,567,890,123,456'],
    ['1234567890123.123456', '1,234,567,890,123.123'],
    ['1234567890123456.7', '1,234,567,890,123,456.'],
  ])('English, %j becomes %j', (typed, expected) => {
    writeNumbersWith('.', ',');
    expect(formatInputAmount(typed, 9)).toBe(expected);
  });

  // A point inside the text is a German grouping sign and is dropped, so "1.23456" is 123456. Only
  // as the last character does it start a fraction.
  test.each([
    ['1234,5', '1.234,5'],
    ['1.23456', '123.456'],
    ['5.', '5,'],
    ['0,50', '0,50'],
  ])('German, %j becomes %j', (typed, expected) => {
    writeNumbersWith(',', '.');
    expect(formatInputAmount(typed, 9)).toBe(expected);
  });

  test.each([
    ['1.23456', 2, false, false, '1.23'],
    ['1.5', 0, false, false, '1.'],
    ['1.5', 0, false, true, '1'],
    ['5.', 9, false, true, '5'],
    [`${twentyDigits}.5`, 9, true, false, '12,345,678,901,234,567,890.5'],
  ])(
    '%j with %i decimals, unbounded: %j, empty fraction dropped: %j',
    (typed, decimals, isUnbounded, drops, expected) => {
      writeNumbersWith('.', ',');
      expect(formatInputAmount(typed, decimals, isUnbounded, drops)).toBe(expected);
    },
  );
});

// Some pairs can't be used as given: a decimal sign other than a comma becomes a point, and a
// grouping sign equal to the decimal one becomes a thin space.
describe.each([
  ['English', '.', ','],
  ['German', ',', '.'],
  ['Swiss', '.', '’'],
  ['French', ',', '\u202f'],
  ['ungrouped', ',', ''],
  ['Arabic', '٫', '٬'],
  ['Arabic fraction with European groups', '٫', '.'],
  ['one sign for both', ',', ','],
])('%s separators', (_name, decimalSeparator, groupingSeparator) => {
  beforeEach(() => writeNumbersWith(decimalSeparator, groupingSeparator));

  // Going key by key matters: the sign is the last character when it arrives, so even the grouping
  // sign starts the fraction. Given whole, "1234,5" is 12345 on an English device.
  test.each(['.', ',', decimalSeparator])('typing 1234%s5 key by key gives 1234.5', (key) => {
    const typed = [...`1234${key}5`].reduce<TypedAmount>(
      (text, next) => formatInputAmount(text + next, 9),
      formatInputAmount('', 9),
    );
    expect(parseLocaleNumber(typed)).toBe('1234.5');
  });

  test.each(['0', '0.000000001', '1.5', '999999.25', '1234567.891'])('%s survives the field', (text) => {
    expect(parseLocaleNumber(toTypedAmount(asPlainAmount(text), 9))).toBe(text);
  });
});

test('a dangling decimal sign and an empty field are no trouble to read', () => {
  writeNumbersWith(',', '.');
  expect(parseLocaleNumber(formatInputAmount('5,', 9))).toBe('5');
  expect(parseLocaleNumber('')).toBe('');
});
