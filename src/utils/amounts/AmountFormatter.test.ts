/*
 * Checks how amounts are written for people: first by a formatter with default settings, then by
 * the app's two, which follow the device's separators. The last tests go the other way, from
 * printed or foreign text back to an amount.
 */
import { device } from '@/platform/system/device';
import { AmountFormatter, type FormatOptions } from './AmountFormatter';
import { AmountError, asNanoAmount, asPlainAmount } from './amount';
import { formatter, stakingFormatter } from './formatter';

/** Thin spaces are written "_" here. */
const visible = (text: string) => text.replaceAll('\u2009', '_');

const plain = new AmountFormatter();

test.each<[string, FormatOptions, string]>([
  ['1234567.891', {}, '1,234,567.89'],
  ['1000', {}, '1,000.00'],
  ['999.999', {}, '999.99'],
  ['12.00', {}, '12'],
  ['0.000012345', { decimals: 8 }, '0.00001234'],
  ['0.000012345', {}, '0'],
  ['12', { currency: 'usd' }, '$_12'],
  ['-12', { currency: 'usd' }, '−_$_12'],
  ['12', { currency: 'rub' }, '12_₽'],
  ['12', { currency: 'cad' }, '12_$'],
  ['12', { currency: 'USDT', currencySeparator: 'wide' }, '12 USDT'],
  ['12', { currency: 'irr' }, '12_irr'],
  ['12', { currency: 'constructor' }, '12_constructor'],
  ['5', { withPositivePrefix: true }, '+_5'],
  ['0', { withPositivePrefix: true }, '0'],
  ['-3', { absolute: true }, '3'],
  ['-3', { prefix: '+' }, '+_3'],
  ['12', { currency: 'usd', prefix: '≈' }, '≈_12'],
  ['12', { currency: 'rub', postfix: 'TON' }, '12 TON'],
  ['1500.129', { ignoreZeroTruncate: true }, '1,500.12'],
  ['1500.129', { ignoreZeroTruncate: true, withoutTruncate: true }, '1,500.129'],
  ['1500.129', { forceRespectDecimalPlaces: true, decimals: 0 }, '1,500'],
  ['9007199254740993.123456789', { withoutTruncate: true }, '9,007,199,254,740,993.123456789'],
])('%s with %j is written %s', (amount, options, expected) => {
  expect(visible(plain.format(asPlainAmount(amount), options))).toBe(expected);
});

test('smallest units: the token has its decimals, the text its own', () => {
  // 1234567 with 6 decimals is 1.234567, cut to 1.23 by default and to 1.2345 with four digits.
  expect(plain.formatNano(asNanoAmount('1234567'), { decimals: 6 })).toBe('1.23');
  expect(plain.formatNano(asNanoAmount('1234567'), { decimals: 6, formatDecimals: 4 })).toBe('1.2345');
  expect(plain.formatNano(1_500_000_000n)).toBe('1.5');
});

describe('the app writes amounts as the device writes numbers', () => {
  // The comma test writes to the shared `device` object, so its separators are put back for
  // whatever runs next.
  afterEach(() => Object.assign(device, { decimalSeparator: '.', groupingSeparator: ',' }));

  // The usual format keeps more digits for small amounts, while staking keeps four at 12.345678
  // and two at 150.129. The sign is chosen from the uncut amount, so -0.00005 still shows a minus
  // in front of 0.
  test.each([
    ['0', '0', '0'],
    ['0.000012345678', '0.00001234', '0'],
    ['0.0056789', '0.0056', '0.0056'],
    ['12.345678', '12.34', '12.3456'],
    ['150.129', '150.12', '150.12'],
    ['1234567.891', '1,234,567.89', '1,234,567.89'],
    ['-3.14159', '−_3.14', '−_3.1415'],
    ['-0.00005', '−_0', '−_0'],
  ])('%s as %s, in staking as %s', (amount, usual, staking) => {
    expect(visible(formatter.format(asPlainAmount(amount)))).toBe(usual);
    expect(visible(stakingFormatter.format(asPlainAmount(amount)))).toBe(staking);
  });

  test('where a comma starts the fraction, printed numbers read back', () => {
    Object.assign(device, { decimalSeparator: ',', groupingSeparator: '.' });
    const printed = formatter.format(asPlainAmount('1234567.891'));
    expect(printed).toBe('1.234.567,89');
    // The cut digit stays lost: 1234567.891 comes back as 1234567.89.
    expect(formatter.parseFormatted(printed)).toBe('1234567.89');
  });
});

test('a text that is no amount is refused', () => {
  // The comma makes BigNumber yield NaN, which `compute` turns into the error.
  expect(() => asPlainAmount('1,5')).toThrow(AmountError);
});
