/*
 * Runs the subscribe and unsubscribe workflows from a dispatched action to the callback that ends
 * it, against a test network with a chain and a service. A test adds a wallet, fetches the invoice
 * and sends it through `request`, which turns either callback into one string to compare. What
 * counts as proof is then read from outside the store: the messages the network has seen, the
 * wallet's balance and the subscription list. A wallet starts with 10 Toncoin and one payment
 * takes about 0.5, so 9.5 means paid once and 9 means paid twice.
 */
import { asNanoAmount } from '@/utils/amounts/amount';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { SendError } from '@/wallet/send/errors';
import { setUpTransfers } from '@/wallet/send/tests/setUpTransfers';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { eventually } from '@/wallet/testing/startTestEngine';
import type { Wallet } from '@/wallet/Wallet';
import { store } from '../store';
import { subscriptionsActions } from './slice';
import { subscriptionsSaga } from './workflows';

const WEEK = 7 * 86_400;

const network = setUpTransfers();
beforeAll(subscriptionsSaga);

/** What the user reads. The footer lets them try again after a `SendError` only. */
const describeFailure = (error: Error) =>
  error instanceof SendError ? error.message : `For good: ${error.message}`;

/**
 * Resolves on failure too and never rejects, so a test compares 'done' or the failure's text with
 * one `expect`. A workflow that called neither callback would leave the test waiting until it
 * times out.
 */
const request = (
  action: keyof typeof subscriptionsActions,
  wallet: Wallet,
  subscription: SubscriptionInvoice,
  signal?: AbortSignal,
) =>
  new Promise((resolve) => {
    const outcome = {
      onDone: () => resolve('done'),
      onFail: (error: Error) => resolve(describeFailure(error)),
    };
    const { identifier: walletIdentifier } = wallet;
    store.dispatch(subscriptionsActions[action]({ subscription, walletIdentifier, signal, ...outcome }));
  });

const getInvoice = (wallet: Wallet) => wallet.subscriptions.api.getInvoice('news');
/**
 * In Toncoin, rounded to a tenth, so that network fees don't show. For example, 9,487,000,000
 * nanotons give 94.87, rounded to 95, and so 9.5.
 */
const balanceOf = async ({ contract }: Wallet) =>
  Math.round(Number(await network.balanceOf(contract.address)) / 1e8) / 10;

/**
 * Loads first, since the state may be older than the last request. It takes the first entry, which
 * is enough while a wallet here subscribes to a single invoice.
 */
async function getSubscription(wallet: Wallet) {
  await wallet.subscriptions.load();
  const [subscription] = Object.values(wallet.subscriptions.state.data.subscriptions);
  if (!subscription) throw new Error('The wallet has no subscription');
  return subscription;
}

// Each row changes one term of a valid invoice. The wallet signs the changed terms without
// complaint, so it is the service's answer to `confirm` that stops the payment, and the worker
// turns that HTTP error into words that allow another try.
test.each<[string, Partial<SubscriptionInvoice>]>([
  ['price', { amountNano: asNanoAmount(400_000_000) }],
  ['period', { intervalSec: WEEK - 1 }],
  ['merchant', { address: `0:${'7'.repeat(64)}` }],
  ['number', { subscriptionId: 7 }],
])('what the service refuses is a failure: here another %s than invoiced', async (_, changes) => {
  const wallet = await network.addWallet();
  const invoice = await getInvoice(wallet);
  expect(await request('subscribe', wallet, { ...invoice, ...changes })).toBe('Failed to send transaction');
  // The message did reach the service, which refused it. The untouched 10 in the next check shows
  // that it wasn't sent to the chain by another way either.
  expect(await network.sent()).toEqual(['subscriptions refused']);
  expect(await balanceOf(wallet)).toBe(10);
});

// In these rows the reply is lost or unusable, which says nothing about whether the message was
// taken. The request must still end as done, without a second payment.
test.each([
  ['no reply comes', { drop: true, replyOnly: true }],
  ['the service breaks down', { status: 500, replyOnly: true }],
  ['a proxy answers with a page', { body: '<html>Sign in</html>' }],
  ['the service tells an error with status 200', { body: { error: 'Busy' } }],
])('a subscription is paid once when %s', async (_, fault) => {
  const wallet = await network.addWallet();
  const invoice = await getInvoice(wallet);
  for (const [action, path] of [
    ['subscribe', '/v1/subscribe/confirm/*'],
    ['unsubscribe', '/v1/subscribe/cancel/*'],
  ] as const) {
    // No row sets `times`, so the fault hits a single call and is gone before the next action.
    await network.breakRoute({ path, times: 1, ...fault });
    expect(await request(action, wallet, invoice)).toBe('done');
    const isActive = action === 'subscribe';
    // The list may lag behind the request's end, so it is asked again until it shows the new
    // state.
    await eventually(async () => expect(await getSubscription(wallet)).toMatchObject({ isActive }));
  }
  expect(await balanceOf(wallet)).toBe(9.5);
});

// The worker looks for the plugin in the wallet's list before it can sign a cancel. If a failed
// list passed for an empty one, the user would read that nothing is active and go on paying.
test("a subscription whose list can't be loaded isn't called inactive", async () => {
  const wallet = await network.addWallet();
  const invoice = await getInvoice(wallet);
  expect(await request('subscribe', wallet, invoice)).toBe('done');
  await wallet.subscriptions.load();
  // Drops what has just been loaded, so the state can't stand in for the list that fails next.
  wallet.subscriptions.reset();
  await network.breakRoute({ path: '/v1/subscriptions', status: 500 });
  expect(await request('unsubscribe', wallet, invoice)).toBe('Network error');
  // The same failure with a closed sheet must come out as a cancellation, not as a network error.
  const toldOnceClosed = await request('unsubscribe', wallet, invoice, AbortSignal.abort());
  expect(toldOnceClosed).toBe(describeFailure(new CanceledActionError()));
  await network.mendRoutes();
  // The subscription was active all along: once the list loads, the same invoice can be cancelled.
  expect(await request('unsubscribe', wallet, invoice)).toBe('done');
});

// Three rounds for each action: the sheet is closed beforehand, it closes during the signing, and
// it stays open. Only the last may send, which makes two messages in the end.
test('a request whose sheet has closed asks for no signature, and sends none', async () => {
  const wallet = await network.addWallet();
  const invoice = await getInvoice(wallet);
  for (const action of ['subscribe', 'unsubscribe'] as const) {
    expect(await request(action, wallet, invoice, AbortSignal.abort())).not.toBe('done');
    expect(network.seen.signing).not.toHaveBeenCalled();

    const sheet = new AbortController();
    // Closes the sheet at the moment of signing, when the check made beforehand has already
    // passed.
    network.seen.signing.mockImplementationOnce(() => sheet.abort());
    expect(await request(action, wallet, invoice, sheet.signal)).not.toBe('done');
    expect(sheet.signal.aborted).toBe(true);

    expect(await request(action, wallet, invoice)).toBe('done');
    // Forgets the calls of this round, or the check for no signing would fail for the next action.
    network.seen.signing.mockClear();
  }
  expect(await network.sent()).toEqual(['subscriptions', 'subscriptions']);
});

// Both requests start, as neither replaces the other, and both promises must settle. Which of the
// two wins is left open.
test('of two requests at once, one is paid and the other refused', async () => {
  const wallet = await network.addWallet();
  const invoice = await getInvoice(wallet);
  const outcomes = await Promise.all([1, 2].map(() => request('subscribe', wallet, invoice)));
  expect(outcomes.filter((outcome) => outcome === 'done')).toHaveLength(1);
  expect(await balanceOf(wallet)).toBe(9.5);
});

// Moves the chain's clock ahead of the device's, so it comes last.
test('a second bill is paid once it is due, and none after the cancel', async () => {
  const wallet = await network.addWallet();
  const invoice = await getInvoice(wallet);
  expect(await request('subscribe', wallet, invoice)).toBe('done');
  expect(await getSubscription(wallet)).toMatchObject({ isActive: true, status: 'created', fee: '0.1' });
  // An hour before the week is over nothing more has been taken. The next 3,600 seconds complete
  // the 604,800, and the balance goes from 9.5 to 9.
  await network.chain.advance(WEEK - 3600);
  expect(await balanceOf(wallet)).toBe(9.5);
  await network.chain.advance(3600);
  expect(await balanceOf(wallet)).toBe(9);

  // Kept from before the cancel, for the last request of this test.
  const subscription = await getSubscription(wallet);
  expect(subscription.chargedAt).toBeGreaterThan(network.chain.now() - 60);
  expect(await request('unsubscribe', wallet, invoice)).toBe('done');
  expect(await getSubscription(wallet)).toMatchObject({ isActive: false });
  await network.chain.advance(WEEK);
  expect(await balanceOf(wallet)).toBe(9);
  // Cancelling again yields no message to send, so the worker fails with these words instead of
  // reporting success.
  expect(await request('unsubscribe', wallet, subscription)).toBe('This subscription is no longer active');
});
