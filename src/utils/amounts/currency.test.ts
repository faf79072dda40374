/*
 * Checks the conversion between tokens and fiat and the printing of both. Each row goes through
 * the real number formatting, which reads the separators from the shared `device` at the time of
 * the call. That is why the hook puts the English ones back before each test: the comma test
 * overwrites them and doesn't restore them itself.
 */
import { device } from '@/platform/system/device';
import { asPlainAmount, type TypedAmount } from './amount';
import {
  cryptoToFiat,
  fiatToCrypto,
  formatCryptoCurrency,
  formatFiatCurrencyAmount,
  trimZeroDecimals,
} from './currency';

const typed = (text: string) => text as TypedAmount;

beforeEach(() => Object.assign(device, { decimalSeparator: '.', groupingSeparator: ',' }));

// A fee above the value gives a bare "0", not "0.00": 0.05 − 0.1 is negative, and the plain zero
// is put in before any decimals are written. Text that is no number turns into NaN and comes out
// empty.
test.each([
  ['1', 0.125, '0', '0.13'],
  ['1', 0.124, '0', '0.12'],
  ['1,000.1', 2, '0.1', '2,000.00'],
  ['0.05', 2, '0.1', '0'],
  ['', 2, '0', '0'],
  ['5', undefined, '0', '0'],
  ['5', -1, '0', '0'],
  ['five', 2, '0', ''],
  ['9,007,199,254,740,993', 1000, '0', '9,007,199,254,740,993,000.00'],
])('%j tokens at %s less a fee of %s are worth %j', (value, rate, fee, expected) => {
  expect(cryptoToFiat(typed(value), rate, 2, asPlainAmount(fee))).toBe(expected);
});

// The fee is in tokens, so it joins after the division: 2 ÷ 3 + 0.1, rounded at nine digits, is
// 0.766666667.
test.each([
  ['5', 2, '0', '2.500000000'],
  ['2', 3, '0.1', '0.766666667'],
  ['0.00', 2, '0.1', '0'],
  ['', 2, '0.1', '0'],
  ['5', 0, '0.1', '0'],
  ['1,000,000', 1e-15, '0', '1,000,000,000,000,000,000,000.000000000'],
])('%j in fiat at %s plus a fee of %s buys %j', (value, rate, fee, expected) => {
  expect(fiatToCrypto(typed(value), rate, 9, asPlainAmount(fee))).toBe(expected);
});

test('a comma device reads and writes its own separators', () => {
  Object.assign(device, { decimalSeparator: ',', groupingSeparator: '.' });
  expect(cryptoToFiat(typed('617,25'), 2, 2)).toBe('1.234,50');
  expect(fiatToCrypto(typed('1.234,5'), 2, 2)).toBe('617,25');
  expect(formatCryptoCurrency('0.000123456', 'ton', 9, 2)).toBe('0,00012 TON');
  expect(formatFiatCurrencyAmount('12.50', 'eur')).toBe('€12,50');
  expect(['12,00', '1.000'].map(typed).map(trimZeroDecimals)).toEqual(['12', '1.000']);
});

// A comma in the raw amount counts as its decimal sign, so "-0,5" prints as 0.5 behind a minus and
// a thin space.
test.each<[Parameters<typeof formatCryptoCurrency>, string]>([
  [['1.23956789', 'ton', 2], '1.23 TON'],
  [['-0,5', 'ton', 2], '−\u20090.5 TON'],
  [['1234567.12345', 'ton', 9, undefined, true], '1\u2009234\u2009567.12345 TON'],
  [['', 'ton', 2], ' TON'],
])('formatCryptoCurrency of %j is %j', (args, expected) => {
  expect(formatCryptoCurrency(...args)).toBe(expected);
});

test.each<[Parameters<typeof formatFiatCurrencyAmount>, string]>([
  [['12.5', 'usd', true], '$\u200912.5'],
  [['12.5', 'rub', false, true], '−\u200912.5₽'],
  [['12.5', 'irr'], '12.5IRR'],
  [['12.5', 'sgd', true], '12.5 SGD'],
])('formatFiatCurrencyAmount of %j is %j', (args, expected) => {
  expect(formatFiatCurrencyAmount(...args)).toBe(expected);
});

test('only a fraction of zeros is trimmed', () => {
  const texts = ['12.000', '12.50', '12.', '1,000'].map(typed);
  expect(texts.map(trimZeroDecimals)).toEqual(['12', '12.50', '12.', '1,000']);
});
