/*
 * Checks that parseNanoAmount takes only decimal digits or safe integers up to 2^120 - 1, and that
 * asNanoAmount refuses huge exponents.
 */
import { AmountError, asNanoAmount, parseNanoAmount } from './amount';

test.each([
  ['0', '0'],
  ['007', '7'],
  [1500, '1500'],
  [`${2n ** 120n - 1n}`, `${2n ** 120n - 1n}`],
])('%j is the amount %s', (value, amount) => {
  expect(parseNanoAmount(value)).toBe(amount);
});

// 2 ** 53 fails as a number because it is no longer a safe integer.
test.each(
  ['', ' 1', '1\n', '-1', '1.9', '0x10', '1e3', `${2n ** 120n}`, -1, 1.5, 2 ** 53, null, ['1']].map(
    (value) => [value],
  ),
)('%j is no amount', (value) => {
  expect(parseNanoAmount(value)).toBeNull();
});

// Beyond the configured range BigNumber makes it infinite.
test('a huge exponent is refused instead of spelt out', () => {
  expect(() => asNanoAmount('1e10000000')).toThrow(AmountError);
});
