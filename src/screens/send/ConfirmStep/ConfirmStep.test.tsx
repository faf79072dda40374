/*
 * Renders the confirm step on its own with a fixed draft and checks what the user can read and
 * press. A helper mounts it with zero insets and a skeleton provider and lets a second of fake
 * time pass; the tests vary the token type, the currency or single props. Navigation is mocked, so
 * an opened sheet is seen as a call and not as a screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { SkeletonProvider } from '@/legacy-uikit/Skeleton/SkeletonProvider';
import { openSheet } from '@/navigation/navigation';
import { toAmountValue } from '@/shared/components/AmountInput/useAmountField';
import { asPlainAmount } from '@/utils/amounts/amount';
import { TokenType } from '@/wallet/model/TokenType';
import { rawAddress } from '@/wallet/testing/fixtures';
import { unknownFee } from '../fee-quote';
import { ConfirmStep } from './ConfirmStep';

jest.mock('@/navigation/navigation');

beforeEach(() => {
  jest.useFakeTimers();
  // The mock outlives a single test, so calls left over from one would spoil the count in the
  // next.
  jest.mocked(openSheet).mockClear();
});
afterEach(() => jest.useRealTimers());

/** Until the button has had the time to open. */
async function show(
  tokenType: TokenType,
  props: Partial<ComponentProps<typeof ConfirmStep>> = {},
  currency = rawAddress(1),
) {
  const draft = {
    tokenType,
    currency,
    recipient: { blockchain: 'ton' as const, address: rawAddress(2) },
    recipientAccountInfo: null,
    amount: toAmountValue(asPlainAmount('1234.5678')),
    balance: asPlainAmount('2000'),
    comment: '',
    isCommentEncrypted: false,
  };
  // The props of a test are spread last and so replace the defaults above them, such as token or
  // isPreparing.
  await render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <SkeletonProvider>
        <ConfirmStep
          active
          draft={draft}
          token={{ currencyTitle: 'USDT', decimals: 6, balance: asPlainAmount('2000') }}
          quote={unknownFee}
          isPreparing={false}
          isSending={false}
          onConfirm={jest.fn()}
          {...props}
        />
      </SkeletonProvider>
    </SafeAreaInsetsContext>,
  );
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

test.each([
  [TokenType.Jetton, 'USDT transfer'],
  [TokenType.USDT, 'Transfer USDT TRC20'],
])('a token of type %s with the symbol USDT is titled "%s"', async (tokenType, title) => {
  await show(tokenType);
  expect(screen.getByRole('heading', { name: title })).toBeTruthy();
});

test('every digit is shown, and an unknown fee has no price but can be confirmed', async () => {
  await show(TokenType.Jetton);
  expect(screen.getByText('1,234.5678 USDT')).toBeTruthy();
  expect(screen.getByText('? TON')).toBeTruthy();
  // The single ≈ belongs to the amount row; the fee row drops its price when the fee is unknown.
  expect(screen.getAllByText(/^≈/)).toHaveLength(1);
  expect(screen.getByRole('button', { name: 'Confirm and send' })).toBeEnabled();
});

// The ticker equals the currency name of TON, so a price looked up by currency alone would turn up
// here.
test('an inscription has no price, even if it is called "ton"', async () => {
  await show(TokenType.Inscription, {}, 'ton');
  expect(screen.queryByText(/^≈/)).toBeNull();
});

test('the whole address can be read', async () => {
  await show(TokenType.Jetton);
  // The address is laid out with a line break, which is taken out before comparing. Only the first
  // break is replaced, so a second one would fail the test.
  const normalizer = (text: string) => text.replace('\n', '');
  expect(screen.getByText(rawAddress(2), { normalizer })).toBeTruthy();
});

test('nothing is confirmed while the fee is estimated anew', async () => {
  await show(TokenType.Jetton, { isPreparing: true });
  expect(screen.getByRole('button', { name: 'Confirm and send' })).toBeDisabled();
});

// Two presses open two sheets while idle; with isSending both labels are disabled and none opens.
test.each([
  [false, 2],
  [true, 0],
])('warnings open their explanations, but not while it sends: %s', async (isSending, count) => {
  const token = { currencyTitle: 'USDT', decimals: 6, balance: asPlainAmount('2000'), isUnverified: true };
  await show(TokenType.Jetton, { isInactive: true, isSending, token });
  await fireEvent.press(screen.getByText('Inactive address'));
  await fireEvent.press(screen.getByText('Unverified Token'));
  expect(openSheet).toHaveBeenCalledTimes(count);
});
