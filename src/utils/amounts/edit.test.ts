/*
 * Checks how a change in an amount field is told apart as a keystroke or a paste, and what the
 * field shows afterwards. `put` turns a marked-up field into the previous text, the next text and
 * the selection, sets the device's separators and hands all of it to `applyEdit`. The last test
 * calls `applyEdit` directly, because it needs edits without a selection.
 */
import { device } from '@/platform/system/device';
import { applyEdit } from './edit';

const formats = { English: ['.', ','], German: [',', '.'], French: [',', '\u202f'] } as const;
type Format = keyof typeof formats;

/** `field` marks the caret with "|" and a selection with two of them. */
function put(format: Format, field: string, text: string) {
  const [decimalSeparator, groupingSeparator] = formats[format];
  Object.assign(device, { decimalSeparator, groupingSeparator });
  const parts = field.split('|');
  // One mark gives two parts and two marks give three, so the last part is the text after the
  // caret or selection either way. In "1,23|4|" the "4" is selected and nothing follows it.
  const [before, after] = [parts[0], parts[parts.length - 1]];
  const previous = parts.join('');
  const selection = { start: before.length, end: previous.length - after.length };
  return applyEdit({ previous, next: before + text + after, selection }, 9, 'TON');
}

// Rows that put in two characters stand for quick keystrokes arriving as one change. They take the
// paste route, yet keep their final sign: "1" with "2." on a German device is "12,", ready for a
// fraction.
test.each<[Format, string, string, string]>([
  ['English', '0|', '5', '5'],
  ['English', '123|', '4', '1,234'],
  ['English', '5|', ',', '5.'],
  ['German', '5|', '.', '5,'],
  ['German', '1|2', '.', '1,2'],
  ['English', '|12|', '.', '0.'],
  ['English', '1.5|', 'x', '1.5'],
  ['English', '1,234,567,890,123,456|', '7', '1,234,567,890,123,456'],
  ['English', '0|', '1.', '1.'],
  ['German', '1|', '2.', '12,'],
  ['English', '|5', '1.', '1.5'],
  ['English', '1,23|4|', '', '123'],
  ['German', '1.2|34|', '', '12'],
  ['German', '|1.234,5|', '', ''],
  ['English', '12|', '٣', '123'],
  ['English', '12|', '۴', '124'],
  ['English', '1|', '٫', '1.'],
  ['German', '1|2', '٫', '1,2'],
  ['English', '0|', '١٫', '1.'],
  ['English', '1|', '٬', '1'],
  ['English', '1|', '،', '1.'],
  ['German', '1|', '/', '1,'],
])('typing: %s, %j with %j gives %j', (format, field, key, expected) => {
  expect(put(format, field, key)).toBe(expected);
});

// German "1.234" fits the device's own grouping and stays 1234, while "0.25" doesn't, so its point
// is read as the decimal sign. On a French device the point is no grouping sign, which makes the
// same "1.234" a fraction.
test.each<[Format, string, string, string]>([
  ['German', '0|', '0.25', '0,25'],
  ['German', '0|', '0.250', '0,250'],
  ['German', '|0,5|', '0.5', '0,5'],
  ['German', '|1.000|', '1.25', '1,25'],
  ['German', '|1.234,5|', '1.5', '1,5'],
  ['German', '0|', '1.234', '1.234'],
  ['German', '0|', '1,234', '1,234'],
  ['German', '0|', '1,234.5', '1.234,5'],
  ['English', '0|', '1,234', '1,234'],
  ['English', '0|', '0,25', '0.25'],
  ['English', '0|', '1.234.567', '1,234,567'],
  ['English', '0|', ' 1\u2009234.5 TON\n', '1,234.5'],
  ['English', '0|', '0.1234567899', '0.123456789'],
  ['English', '0|', '12345678901234567', '12,345,678,901,234,567'],
  ['English', '1,234|', '56', '123,456'],
  ['English', '12|', ',5', '12.5'],
  ['French', '0|', '1.234', '1,234'],
  ['French', '0|', '1.234,5', '1\u202f234,5'],
  ['English', '0|', '١٬٢٣٤٫٥', '1,234.5'],
  ['German', '0|', '۱۲٫۳۴۵ TON', '12,345'],
  ['English', '0|', '1٫234', '1.234'],
  ['German', '0|', '1٬234', '1.234'],
])('pasting: %s, %j with %j gives %j', (format, field, pasted, expected) => {
  expect(put(format, field, pasted)).toBe(expected);
});

test.each(['1e5', '-5', '5k', '5 USD', '1.2.3', '1 2', '12,34,5', '0x10', 'TON', '..', '1٫2٫3'])(
  'a pasted %j is refused',
  (pasted) => {
    expect(put('English', '7|', pasted)).toBeNull();
  },
);

test('a second fraction is refused', () => {
  expect(put('English', '1.5|', '0.25')).toBeNull();
});

// "1.000" and "1.25" share only "1.", which explains no single insertion, so the whole new text is
// read as pasted.
test('a replaced text is read as pasted when the field has told no selection', () => {
  Object.assign(device, { decimalSeparator: ',', groupingSeparator: '.' });
  expect(applyEdit({ previous: '1.000', next: '1.25' }, 9)).toBe('1,25');
  // What was typed before MAX or a swap is no part of it.
  expect(applyEdit({ previous: '10', next: '25', reported: '2' }, 9)).toBe('25');
});
