/*
 * Pins down the arithmetic and the wording of amounts on the send screen. Spendings are built
 * against a fixed balance of 10 and paired with fee quotes, so each row shows by its numbers alone
 * who bears the fee.
 */
import { toAmountValue } from '@/shared/components/AmountInput/useAmountField';
import { asPlainAmount } from '@/utils/amounts/amount';
import { TokenType } from '@/wallet/model/TokenType';
import { rawAddress } from '@/wallet/testing/fixtures';
import { exceedsLiquidBalance, formatExactly, formatFee, getArrivingAmount, isAmountReady } from './amounts';

const ton = { tokenType: TokenType.TON, currency: 'ton' };
const usdt = { tokenType: TokenType.Jetton, currency: rawAddress(1) };
const inUsdt = { jetton_master: rawAddress(1), decimals: 6, symbol: 'USD₮' };

/** Of a balance of 10. */
const spend = (amount: string, all = false, asset = ton) => ({
  ...asset,
  amount: { ...toAmountValue(asPlainAmount(amount)), all },
  balance: asPlainAmount('10'),
});
const quote = (fee: string, customFeeCurrency?: typeof inUsdt) => ({
  fee: asPlainAmount(fee),
  customFeeCurrency,
});

// The whole balance is still ready, one nanoton more is not, unless a lockup wallet lifts the
// limit. Zero is refused by the lower bound.
test.each([
  ['0', false, false],
  ['10', false, true],
  ['10.000000001', false, false],
  ['10.000000001', true, true],
])('%s out of 10 (lockup: %s) is ready: %s', (amount, isLockup, expected) => {
  expect(isAmountReady(spend(amount), isLockup)).toBe(expected);
});

// Sending all TON ignores the entered 6 and starts from the balance: 10 - 0.3 = 9.7. A fee of 11
// would give -1, which is raised to 0.
test.each([
  ['a part', spend('4'), quote('0.3'), '4'],
  ['all TON', spend('10', true), quote('0.3'), '9.7'],
  ['all TON, after more came in', spend('6', true), quote('0.3'), '9.7'],
  ['all TON, which is less than the fee', spend('10', true), quote('11'), '0'],
  ['all of a jetton', spend('10', true, usdt), quote('0.3'), '10'],
  ['all of a jetton that pays the fee', spend('10', true, usdt), quote('0.3', inUsdt), '9.7'],
])('what arrives of %s', (_, spending, fee, expected) => {
  expect(getArrivingAmount(spending, fee)).toBe(expected);
});

// 9.7 + 0.3 is exactly 10 and still fits; one nanoton more doesn't.
test.each([
  [spend('9.7'), false],
  [spend('9.700000001'), true],
  [spend('10', true), false],
  [spend('10', false, usdt), false],
])('the liquid balance counts the fee (%#)', (spending, expected) => {
  expect(exceedsLiquidBalance(spending, quote('0.3'))).toBe(expected);
});

// These 21 digits are more than a JavaScript number can hold, so a detour through one would show.
test('a preset amount keeps and shows every digit', () => {
  const amount = getArrivingAmount(spend('123456789012.123456789'), quote('0'));
  expect(formatExactly(amount, 9, 'TON')).toBe('123,456,789,012.123456789 TON');
});

// Digits past the third decimal are cut and not rounded: 0.0129456 reads 0.012.
test.each([
  [quote('0'), '? TON'],
  [quote('0.0129456'), '≈\u20090.012 TON'],
  [quote('0.3', inUsdt), '≈\u20090.3 USD₮'],
])('the fee %j reads "%s"', (fee, expected) => {
  expect(formatFee(fee)).toBe(expected);
});
