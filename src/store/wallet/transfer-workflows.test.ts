/*
 * Drives the fee step and the sending of transfers through the store, against a test network.
 * `confirm` and `send` dispatch an action and turn its callbacks into a promise, whose value shows
 * which way the workflow went. The tests share one wallet of 10 Toncoin, and the one that really
 * spends comes last, so the earlier ones can count on the full balance.
 */
import { toNano } from '@ton/core';
import { asPlainAmount } from '@/utils/amounts/amount';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { createLegacyWallet } from '@/wallet/legacy/LegacyWallet';
import { TokenType } from '@/wallet/model/TokenType';
import { CommentEncryptionError } from '@/wallet/send/errors';
import { newAddress, setUpTransfers } from '@/wallet/send/tests/setUpTransfers';
import { eventually } from '@/wallet/testing/startTestEngine';
import { store } from '../store';
import { useToastStore } from '../toast';
import type { ConfirmSendCoinsRequest, SendCoinsRequest } from './requests';
import { walletActions } from './slice';
import { walletSaga } from './workflows';

const network = setUpTransfers();
const friend = newAddress();
const transfer = {
  address: friend.toString(),
  currency: 'ton',
  tokenType: TokenType.TON,
  amount: asPlainAmount('1'),
};

// The requests below name no wallet, so the workflows take the current one that is set here.
beforeAll(async () => {
  walletSaga();
  store.dispatch(walletActions.setWallet(createLegacyWallet(await network.addWallet())));
});
afterEach(() => useToastStore.getState().actions.hide());

/**
 * Both callbacks are given because the worker checks the balance only if it has both. The request
 * is spread last, so a test can put its own callback in place of these.
 */
const confirm = (request: Partial<ConfirmSendCoinsRequest>) =>
  new Promise((resolve) => {
    const outcome = { onNext: resolve, onInsufficientFunds: resolve };
    store.dispatch(walletActions.confirmSendCoins({ ...transfer, ...outcome, ...request }));
  });

/**
 * A failure resolves with the error itself, or with undefined when `onFail` is called without one.
 */
const send = (request: Partial<SendCoinsRequest>) =>
  new Promise((resolve) => {
    const outcome = { onDone: () => resolve('done'), onFail: resolve };
    store.dispatch(
      walletActions.sendCoins({ ...transfer, fee: asPlainAmount('0.01'), ...outcome, ...request }),
    );
  });

// With 10 in the wallet, sending 1 leaves room for the fee. Sending 10 doesn't, as the fee comes
// on top, so the shortage is reported with the balance in nanotons. A send-all of the same 10
// skips that check.
test.each([
  [
    'an amount that is covered',
    { amount: asPlainAmount('1') },
    { fee: expect.stringMatching(/^0\.0/), isInactive: true },
  ],
  ['the whole balance', { amount: asPlainAmount('10') }, { balance: '10000000000' }],
  ['a send-all', { amount: asPlainAmount('10'), isSendAll: true }, { isBattery: false }],
])('the fee step for %s', async (_, request, outcome) => {
  expect(await confirm(request)).toMatchObject(outcome);
});

test('a failed estimate leads on with a fee of 0, and says so', async () => {
  await network.breakRoute({ path: '/v2/wallet/emulate', status: 500 });
  expect(await confirm({})).toMatchObject({ fee: '0' });
  // The toast follows about 300 ms after `onNext`, so it has to be waited for.
  await eventually(() =>
    expect(useToastStore.getState().currentToast?.message).toBe('Failed to calculate fee'),
  );
});

test('only the latest estimate reports back', async () => {
  const onNext = jest.fn();
  // Not awaited: with its own `onNext`, this promise never resolves.
  void confirm({ onNext });
  await confirm({});
  expect(onNext).not.toHaveBeenCalled();
});

test('a comment that cannot be encrypted is not sent in clear', async () => {
  expect(await send({ comment: 'Secret', isCommentEncrypted: true })).toBeInstanceOf(CommentEncryptionError);
  expect(await network.sent()).toEqual([]);
});

test('a transfer whose screen has closed asks nobody to sign', async () => {
  expect(await send({ signal: AbortSignal.abort() })).toBeInstanceOf(CanceledActionError);
  expect(network.seen.signing).not.toHaveBeenCalled();
});

test('Toncoin is sent; another currency under its type is not', async () => {
  // No error comes with this failure, since the worker shows an alert and calls `onFail` with no
  // argument.
  expect(await send({ currency: 'btc' })).toBeUndefined();
  expect(await send({})).toBe('done');
  expect(await network.balanceOf(friend)).toBe(toNano(1));
});
