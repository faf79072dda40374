/*
 * Runs the provider's confirmation screen for a lockup wallet that holds 5 TON, with the check and
 * the sending mocked. The tests press the real confirm button after a second of fake time, then
 * look at what reached the mocks. Changes to the base transfer steer each case: a smaller amount
 * avoids the lockup question, a zero fee and an empty comment alter the rows.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { alerts } from '@/platform/system/alerts';
import { checkTransfer } from '@/shared/recipient/checkTransfer';
import { asPlainAmount } from '@/utils/amounts/amount';
import { TokenType } from '@/wallet/model/TokenType';
import { rawAddress } from '@/wallet/testing/fixtures';
import { NewConfirmSending } from './NewConfirmSending';
import { sendCoins } from './sendCoins';

jest.mock('./sendCoins');
jest.mock('@/shared/recipient/checkTransfer');
// Each call returns a new object, as the factory builds it inside useWallet; the screen keeps the
// first one it gets.
jest.mock('@/wallet/hooks/WalletContext', () => ({
  useWallet: () => ({
    identifier: 'lockup',
    isLockup: true,
    address: { ton: { raw: '' } },
    balances: { state: { data: { ton: '5' } } },
    activityList: { reload() {} },
  }),
}));
jest.mock('./useCurrencyToSend', () => ({
  useCurrencyToSend: () => ({ currencyTitle: 'TON', decimals: 9 }),
}));

/**
 * The amount equals the whole balance, so by default the lockup question comes up. The methodId
 * matches no known provider.
 */
const transfer = {
  currency: 'ton',
  tokenType: TokenType.TON,
  address: rawAddress(1),
  amount: asPlainAmount('5'),
  fee: asPlainAmount('0.01'),
  comment: 'Sale',
  methodId: 'gone',
  expiryTimestamp: 100,
};

const show = (change: Partial<typeof transfer> = {}) =>
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <NewConfirmSending {...transfer} {...change} />
    </SafeAreaInsetsContext>,
  );
const confirm = async () => {
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
};

beforeEach(() => {
  jest.useFakeTimers();
  // Clears recorded calls, so the counts below start from zero in each test.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('a provider that has left the catalogue can still be paid', async () => {
  // 1 of 5 TON stays within the liquid balance, so no alert has to be answered on the way to
  // sendCoins.
  await show({ amount: asPlainAmount('1') });
  expect(screen.queryByRole('heading')).toBeNull();
  expect(screen.getByText('Sale')).toBeTruthy();
  await confirm();
  // The expiry has to get through to the check along with the rest of the transfer.
  expect(checkTransfer).toHaveBeenCalledWith(
    expect.anything(),
    expect.objectContaining({ expiryTimestamp: 100 }),
  );
  expect(sendCoins).toHaveBeenCalledWith(
    expect.objectContaining({ walletIdentifier: 'lockup', amount: '1' }),
  );
});

test('an unknown fee and a missing comment', async () => {
  await show({ fee: asPlainAmount('0'), comment: '' });
  expect(screen.getByText('? TON')).toBeTruthy();
  expect(screen.queryByText('Comment')).toBeNull();
});

test.each([
  [0, 0],
  [1, 1],
])('a lockup wallet is asked before it goes beyond its liquid balance; answer %d', async (answer, count) => {
  // Answers the alert at once by pressing one of its buttons: index 0 backs out and nothing is
  // sent, index 1 goes on and sends once.
  jest.spyOn(alerts, 'show').mockImplementation((_title, _message, buttons) => buttons?.[answer].onPress?.());
  await show();
  await confirm();
  expect(alerts.show).toHaveBeenCalledWith(
    'Amount exceeds liquid balance',
    expect.anything(),
    expect.anything(),
  );
  expect(sendCoins).toHaveBeenCalledTimes(count);
});
