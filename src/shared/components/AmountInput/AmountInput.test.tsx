/*
 * Drives the amount field the way a user would and checks three things: the text in the field, the
 * amount the flow holds, and the lines around them. `Flow` plays the caller: it owns the amount in
 * state, passes it down and copies it to `held` on each render. The helpers read the field afresh
 * on each use, because its text is rewritten after an edit and its label changes with the
 * currency. The separators live on the shared `device` object, so they are set before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { StepView, StepViewItem } from '@/legacy-uikit/StepView/StepView';
import { device } from '@/platform/system/device';
import { asPlainAmount } from '@/utils/amounts/amount';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { AmountInput, type AmountInputProps } from './AmountInput';
import { type AmountValue, zeroAmount } from './useAmountField';

// A bare mock returns undefined, which the field takes for a wallet without lockup.
jest.mock('@/wallet/hooks/WalletContext', () => ({ useWallet: jest.fn() }));
jest.mock('@/wallet/hooks/prices', () => ({ useWalletCurrency: () => 'usd' }));

let held: AmountValue;

function Flow({ isConfirming, ...props }: Partial<AmountInputProps> & { isConfirming?: boolean }) {
  const [amount, setAmount] = useState(zeroAmount);
  held = amount;
  const defaults = { balance: asPlainAmount('1234.567'), decimals: 9, currencyTitle: 'TON', fiatRate: 2 };
  return (
    <StepView>
      {isConfirming && <StepViewItem id="confirm" />}
      <StepViewItem id="amount">
        <AmountInput {...defaults} amount={amount} setAmount={setAmount} {...props} />
      </StepViewItem>
    </StepView>
  );
}

/**
 * Hidden elements count too, so the field is still found once its step is no longer the active
 * one.
 */
const field = () => screen.getByLabelText(/^Amount/, { includeHiddenElements: true });
const shown = (): string => field().props.value;
/**
 * The pill has these words as its hint, not its label, so this finds the round button alone.
 */
const swap = () => fireEvent.press(screen.getByLabelText('Swap currencies'));
const pressMax = () => fireEvent.press(screen.getByText('MAX'));

/** "<" is the backspace. */
async function type(keys: string) {
  // Each key is awaited, since the next one is added to the text as the field has rewritten it.
  for (const key of keys)
    await fireEvent.changeText(field(), key === '<' ? shown().slice(0, -1) : shown() + key);
}

beforeEach(() => Object.assign(device, { decimalSeparator: '.', groupingSeparator: ',' }));

describe.each([
  ['.', ','],
  [',', '.'],
])('with %j as decimal sign', (decimalSeparator, groupingSeparator) => {
  // One pass with a callback: two replacements in a row would turn the first sign's results back
  // again.
  const local = (text: string) =>
    text.replace(/[.,]/g, (sign) => (sign === '.' ? decimalSeparator : groupingSeparator));
  // Runs after the outer `beforeEach`, so these signs win over the defaults.
  beforeEach(() => Object.assign(device, { decimalSeparator, groupingSeparator }));

  test('either sign starts the fraction, and exactly the balance counts as all', async () => {
    await render(<Flow />);
    await type('1234,567');
    expect(held).toEqual({ value: local('1,234.567'), all: true });
    // Five backspaces take "1,234.567" down to "123" and ".5" makes 123.5, which is 247.00 at a
    // rate of 2. The remaining 1,111.067 is cut to 1,111.06, not rounded up.
    await type('<<<<<.5');
    expect(held).toEqual({ value: local('123.5'), all: false });
    expect(screen.getByText(local('247.00 USD'))).toBeTruthy();
    expect(screen.getByText(local('Available: 1,111.06 TON'))).toBeTruthy();
  });

  test.each(['1.500', '1,500'])(
    '%s is 1.5 key by key, also when the app is slow to answer',
    async (typed) => {
      await render(<Flow />);
      // The text is cut from `typed`, not from `shown()`, as if the field had not yet received the
      // app's rewritten text.
      for (let length = 1; length <= typed.length; length++)
        await fireEvent.changeText(field(), typed.slice(0, length));
      expect(held.value).toBe(local('1.500'));
    },
  );

  test('a paste is read in either format; one that is no amount leaves the text', async () => {
    await render(<Flow />);
    await fireEvent.changeText(field(), '00.25');
    await fireEvent.changeText(field(), `${shown()}1e5`);
    expect([shown(), held.value]).toEqual([local('0.25'), local('0.25')]);
  });

  // 10 / 3 is 3.333333333 at nine decimals, and the fee of 0.1 makes it 3.433333333. An empty
  // field must not be left holding the bare fee.
  test('fiat is handed over in tokens with the fee, but an emptied field is zero', async () => {
    await render(<Flow fiatRate={3} calculateFiatFrom={asPlainAmount('0.1')} />);
    await swap();
    await type('10.');
    expect([shown(), held.value]).toEqual([local('10.'), local('3.433333333')]);
    expect(screen.getByText(local('3.433333333 TON'))).toBeTruthy();
    await type('<<<');
    expect([shown(), held.value]).toEqual(['', '0']);
    expect(screen.getByText(local('0.00 TON'))).toBeTruthy();
  });
});

// 0.001 TON is 0.002 USD, which two decimals show as 0. A swap changes the view and drops the
// typed text but never sets the amount, so 0.001 comes back whole.
test('swapping back and forth never rounds the amount', async () => {
  await render(<Flow />);
  await type('0.001');
  await swap();
  expect(shown()).toBe('0');
  expect(screen.getByText('0.001 TON')).toBeTruthy();
  await swap();
  expect([shown(), held.value]).toEqual(['0.001', '0.001']);
});

describe('a new rate', () => {
  beforeEach(async () => {
    await render(<Flow />);
    await swap();
    await type('5');
  });

  // The typed 5 stays and the tokens follow: 5 / 4 is 1.25, then 5 / 5 is 1.
  test('converts typed fiat again', async () => {
    await screen.rerender(<Flow fiatRate={4} />);
    expect([shown(), held.value]).toEqual(['5', '1.250000000']);
    await screen.rerender(<Flow fiatRate={5} />);
    expect(screen.getByText('1.00 TON')).toBeTruthy();
  });

  // Here the tokens stay at 2.5 and the fiat text follows instead: 2.5 × 4 is 10.
  test.each([{ isConfirming: true }, { disabled: true }])(
    'leaves the amount alone with %j',
    async (props) => {
      await screen.rerender(<Flow fiatRate={4} {...props} />);
      expect([shown(), held.value]).toEqual(['10', '2.500000000']);
    },
  );

  // MAX replaces the amount, so the typed 5 no longer stands for it and is dropped. The new rate
  // then has no typed text to convert.
  test('leaves MAX the whole balance, until a second tap clears it', async () => {
    await pressMax();
    await screen.rerender(<Flow fiatRate={1} />);
    expect([shown(), held]).toEqual(['1,234.57', { value: '1,234.567', all: true }]);
    await pressMax();
    expect(held).toEqual(zeroAmount);
  });

  // Both cases clear the remembered token during render, so bringing back the old rate and token
  // doesn't bring fiat back.
  test.each([{ fiatRate: 0 }, { currencyTitle: 'NOT' }])('with %j ends fiat mode for good', async (props) => {
    await screen.rerender(<Flow {...props} />);
    await screen.rerender(<Flow />);
    expect(screen.getByLabelText('Amount, TON').props.value).toBe('2.500000000');
  });
});

// An entry of 0 gets the balance, not the minimum. 1234.5 leaves 0.067, which keeps its third
// decimal, unlike 1,234.56.
test.each([
  ['0', 'Available: 1,234.56 TON'],
  ['49', 'Minimum 50 TON'],
  ['1234.5', 'Available: 0.067 TON'],
  ['1235', 'Insufficient balance'],
])('%s is advised %j', async (keys, advice) => {
  await render(<Flow minAmount={asPlainAmount('50')} />);
  await type(keys);
  expect(screen.getByText(advice)).toBeTruthy();
});

test('a key that arrives on the next step, before the field has lost the focus, changes nothing', async () => {
  await render(<Flow />);
  await type('5');
  await screen.rerender(<Flow isConfirming />);
  // Calls the handler straight from the props, as a late native event would; the field has to drop
  // it by itself.
  await act(async () => field().props.onChangeText('50'));
  expect(held.value).toBe('5');
});

test('a lockup wallet gets neither MAX nor advice', async () => {
  // Answers a single call; later calls return undefined again.
  (useWallet as jest.Mock).mockReturnValueOnce({ isLockup: true });
  await render(<Flow />);
  expect(screen.queryByText(/MAX|Available/)).toBeNull();
});
