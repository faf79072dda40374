/*
 * Runs the older screen's estimate and send against a test network, and judges them by what
 * arrives, what was sent and which error comes out. Most cases pass the quote of `estimateLegacy`
 * on to `sendLegacy`, as the two are meant to be used. Others pass `unknownFee`, to reach failures
 * that show only while sending.
 */
import { toNano } from '@ton/core';
import { toAmountValue } from '@/shared/components/AmountInput/useAmountField';
import { favoritesActions } from '@/store/favorites/slice';
import { store } from '@/store/store';
import { Toast } from '@/store/toast';
import { walletActions } from '@/store/wallet/slice';
import { walletSaga } from '@/store/wallet/workflows';
import { asPlainAmount } from '@/utils/amounts/amount';
import { CanceledActionError, DismissedActionError } from '@/utils/requests/cancellation-errors';
import { createLegacyWallet } from '@/wallet/legacy/LegacyWallet';
import { TokenType } from '@/wallet/model/TokenType';
import { IndexerLatencyError, InsufficientFundsError } from '@/wallet/send/errors';
import { newAddress, setUpTransfers } from '@/wallet/send/tests/setUpTransfers';
import type { Wallet } from '@/wallet/Wallet';
import { unknownFee } from './fee-quote';
import { estimateLegacy, sendLegacy } from './legacy-transfer';
import type { TransferDraft } from './transfer';

const network = setUpTransfers();
const failToast = jest.spyOn(Toast, 'fail').mockReturnValue();
const friend = newAddress();
let wallet: Wallet;

const draftOf = (amount: string, change: Partial<TransferDraft> = {}): TransferDraft => ({
  currency: 'ton',
  tokenType: TokenType.TON,
  recipient: { blockchain: 'ton', address: friend.toString() },
  recipientAccountInfo: null,
  amount: toAmountValue(asPlainAmount(amount)),
  balance: asPlainAmount('10'),
  comment: '',
  isCommentEncrypted: false,
  ...change,
});

beforeAll(async () => {
  // Comes before the first estimate, which dispatches a store action and then waits for one of its
  // callbacks.
  walletSaga();
  wallet = await network.addWallet();
  // Whoever has become current since pays nothing.
  store.dispatch(walletActions.setWallet(createLegacyWallet(await network.addWallet())));
});

// The address is hidden in its non-bounceable spelling, while the draft carries the default one.
// The empty list at the end shows that both count as the same account.
test("an estimate tells of the address that isn't in use, and the Toncoin arrives", async () => {
  const draft = draftOf('1');
  const quote = await estimateLegacy(wallet, draft);
  expect(quote).toMatchObject({ fee: expect.stringMatching(/^0\.0/), isInactive: true });

  store.dispatch(favoritesActions.hideRecentAddress(friend.toString({ bounceable: false })));
  await sendLegacy(wallet, draft, quote);
  expect(await network.balanceOf(friend)).toBe(toNano(1));
  expect(Number((await wallet.balances.load()).ton)).toBeLessThan(9);
  expect(store.getState().favorites.hiddenRecentAddresses).toEqual([]);
});

// The estimate resolves with the shortfall and opens no sheet; only the send opens it and cancels.
// 20 TON are 20000000000 nanotons, hence a total that starts with 200.
test('what the wallet lacks is told when the user confirms', async () => {
  const draft = draftOf('20');
  const quote = await estimateLegacy(wallet, draft);
  expect(quote).toMatchObject({ fee: '0', shortfall: { totalAmount: expect.stringMatching(/^200/) } });
  expect(network.seen.insufficientFunds).not.toHaveBeenCalled();

  await expect(sendLegacy(wallet, draft, quote)).rejects.toThrow(CanceledActionError);
  expect(network.seen.insufficientFunds).toHaveBeenCalledTimes(1);
  expect(await network.sent()).toEqual([]);
});

// Second 1 of Unix time is long past, so the check before sending refuses it with a toast. The
// unknown currency fails without words for the user: no toast, and an error that lets them try
// again.
test.each([
  ['an expired link', { expiryTimestamp: 1 }, CanceledActionError, 'Expired link'],
  ['an unsupported currency', { currency: 'btc' }, DismissedActionError, undefined],
])('%s is refused', async (_, change, error, toast) => {
  await expect(sendLegacy(wallet, draftOf('1', change), unknownFee)).rejects.toThrow(error);
  expect(failToast.mock.lastCall?.[0]).toBe(toast);
  expect(await network.sent()).toEqual([]);
});

// `unknownFee` carries no shortfall, so the send isn't cancelled up front and fails on its way.
// Both errors must come out as they are and not as a plain dismissal.
test.each([
  ['a broken indexer', '1', '/v2/status', IndexerLatencyError],
  ['a balance that has shrunk since the estimate', '20', undefined, InsufficientFundsError],
])('%s is told in words', async (_, amount, path, error) => {
  if (path) await network.breakRoute({ path, status: 500 });
  await expect(sendLegacy(wallet, draftOf(amount), unknownFee)).rejects.toThrow(error);
  expect(await network.sent()).toEqual([]);
});

describe('USDT on Tron', () => {
  const recipient = { blockchain: 'tron', address: 'TQooBX9o8iSSprLWW96YShBogx7Uwisuim' } as const;
  const draft = draftOf('2.5', { recipient, currency: 'usdt', tokenType: TokenType.USDT });

  // The store's current wallet is another one, so this holds only if the key and the request both
  // come from the wallet passed in.
  test('is signed with the key of the wallet that asked the relay', async () => {
    const quote = await estimateLegacy(wallet, draft);
    expect(quote.fee).toBe('1.5');
    await sendLegacy(wallet, draft, quote);
  });

  // `unknownFee` has no relay request, and without one the send stops before it asks for a key.
  test('is not sent after a failed estimate', async () => {
    await network.breakRoute({ path: '/api/v2/wallet/*/estimate', status: 500 });
    await expect(estimateLegacy(wallet, draft)).rejects.toThrow('Failed to calculate fee');
    await expect(sendLegacy(wallet, draft, unknownFee)).rejects.toThrow('Error Tron Estimate');
  });
});
