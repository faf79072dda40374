/*
 * Pins the full wording of each kind of shortfall, with fees, tokens and staking.
 */
import { asNanoAmount } from '@/utils/amounts/amount';
import { describeShortfall } from './describeShortfall';

/**
 * One unit apart: 1.500000001 against 1.5 with 9 decimals, 1,500.000001 against 1,500 with 6. Only
 * the last digit tells them apart.
 */
const amounts = { totalAmount: asNanoAmount(1_500_000_001), balance: asNanoAmount(1_500_000_000) };

test.each([
  [{}, 'To be paid: 1.500000001 TON\n+ blockchain fees.\nYour balance: 1.5 TON.'],
  [{ currency: 'TON', decimals: 9 }, 'To be paid: 1.500000001 TON\nYour balance: 1.5 TON.'],
  [{ currency: 'USDT', decimals: 6 }, 'To be paid: 1,500.000001 USDT\nYour balance: 1,500 USDT.'],
  [{ isStakingDeposit: true }, 'Minimum balance for participate:\n1.500000001 TON\nYour balance: 1.5 TON.'],
  [
    { stakingFee: 1, fee: '0.1' },
    '1 TON needed for transaction. Estimated fee 0.1 TON will be deducted, the rest will be refunded.',
  ],
])('%j', (params, text) => {
  // Non-breaking spaces in the result become plain ones, so the expected texts stay readable.
  expect(describeShortfall({ ...amounts, ...params }).replaceAll('\u00a0', ' ')).toBe(text);
});
