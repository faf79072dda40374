/*
 * Checks how many charges the 2.5 pack gives. At a price of 5 it is worth 0.5 TON: 91 charges, or
 * 36 once the reserve is taken off. At 10 it is worth 0.25, which the reserve uses up, so the
 * count is null.
 */
import { asPlainAmount } from '@/utils/amounts/amount';
import { countPackCharges } from './packs';

test.each([
  ['a charged battery', 5, '1', '0', 91],
  ['a used-up battery with a reserve', 5, '0', '0.3', 91],
  ['a new battery, which keeps a reserve', 5, '0', '0', 36],
  ['a pack below the reserve', 10, '0', '0', null],
  ['an unknown price', 0, '1', '0', null],
])('the small pack for %s', (_, tonPrice, balance, reserved, count) => {
  const charge = { balance: asPlainAmount(balance), reservedBalance: asPlainAmount(reserved) };
  expect(countPackCharges(2.5, tonPrice, charge)).toBe(count);
});
