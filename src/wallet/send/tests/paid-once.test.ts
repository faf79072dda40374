/*
 * Sends transfers over a local chain while its services fail, lag or refuse, and compares what the
 * user is told with what the recipients got. A typical test breaks a route, hooks an event in
 * between a service's work and its answer, pays a fresh address and counts the payments there. The
 * tests share two wallets, the chain's clock and the app's records in phases, outgoing and untold.
 * A restart is played by replacing the current run, which leaves the old run's requests and waits
 * hanging, and by reading the outgoing records back from storage.
 */
import { type Address, Cell, internal, loadMessage, toNano } from '@ton/core';
import { storage } from '@/platform/system/storage';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { delay } from '@/utils/timing/delay';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { mintJetton } from '../../../../localnet/chain';
import { WalletContractVersion } from '../../model/contract-version';
import { eventually, refresh } from '../../testing/startTestEngine';
import { readOrder } from '../../transactions/readOrder';
import type { Wallet } from '../../Wallet';
import { buildSignerBoc, loadTerms } from '../build-boc';
import {
  BatteryRefusalError,
  IndexerLatencyError,
  MessageExpiredError,
  PartlySentError,
  PreviousSendError,
  SendPendingError,
  SeqnoUsedError,
  UnknownOutcomeError,
} from '../errors';
import { sendGaslessJettonBoc } from '../jetton-transfer';
import { getAccountKey, outgoing, phases, untold } from '../outgoing';
import {
  assertNoUnansweredSend,
  forgetNews,
  lookForNews,
  noteConfirm,
  tellOnNextConfirm,
} from '../previous-send';
import { type Send, sendBoc, sendBocWithBattery, sendInTurn } from '../send-boc';
import { sendTonBoc } from '../ton-transfer';
import { newAddress, setUpTransfers } from './setUpTransfers';

// The real clock serves only until beforeAll replaces it with the chain's.
jest.mock('@/utils/timing/getTimeSec', () => ({ getTimeSec: jest.fn(() => Math.floor(Date.now() / 1000)) }));
jest.mock('@/utils/timing/delay');

const net = setUpTransfers();

// The phone: its clock, and the app that can be ended while it waits for anything.

let secondsAhead = 0;
/**
 * Only the identity of this object matters. Assigning a new one ends the app, because inThisRun
 * compares by reference.
 */
let run = {};
/** What happens between a service's work and its answer, by the end of the request's path. */
const meanwhile = new Map<string, () => unknown>();

/** Whatever an ended app was waiting for never reaches it. */
async function inThisRun<T>(work: Promise<T>): Promise<T> {
  // The run is noted when the work starts and compared once it has settled. The first await
  // swallows a failure so that an ended run doesn't throw it; in a run that goes on, returning the
  // same promise passes the result or the error on. Otherwise the caller waits for good, just as
  // code does in an app that was killed.
  const startedIn = run;
  await work.catch(() => {});
  return startedIn === run ? work : new Promise(() => {});
}

/** Runs once, when the next message has been posted, and before the app hears the answer. */
const oncePosted = (event: () => unknown) =>
  meanwhile.set('/message', () => {
    // Removed before the event runs, so that a message which the event itself posts doesn't set it
    // off again. The key '/message' fits the indexer's path and the relay's alike.
    meanwhile.delete('/message');
    return event();
  });

/**
 * Resolves when the next message has been posted and the run has been replaced. The payment that
 * posted it never settles after that, so a test has to await or race this promise instead. Call it
 * before the payment starts, or the message may leave unnoticed.
 */
const endOncePosted = () =>
  new Promise<'ended'>((resolve) => {
    oncePosted(() => {
      run = {};
      resolve('ended');
    });
  });

async function restart() {
  // The new run comes first, so that nothing still under way can write into the cleared states.
  // Only outgoing is read back here; a test that depends on stored news has to rehydrate untold
  // itself.
  run = {};
  for (const state of [phases, outgoing, untold]) state.clear();
  await outgoing.rehydrate();
}

beforeAll(() => {
  // The originals are kept here because the replacements below call them; looking them up on
  // globalThis later would make each replacement call itself.
  const { fetch, setTimeout } = globalThis;
  // An ended app never clears its timers.
  jest.spyOn(globalThis, 'setTimeout').mockImplementation((...args) => setTimeout(...args).unref());
  // The hook sits in finally, so it runs after an answer and after a broken connection alike, and
  // the app hears nothing until the hook's promise has settled. If the hook fails, its error takes
  // the place of the answer. As inThisRun is the outer layer, a hook that ends the app also keeps
  // this very answer from it.
  globalThis.fetch = (url, init) =>
    inThisRun(
      fetch(url, init).finally(() => {
        const path = [...meanwhile.keys()].find((end) => String(url).endsWith(end));
        return path && meanwhile.get(path)?.();
      }),
    );
  // A wait moves the chain's clock and not the test's: delay(5000) advances the chain by 5
  // seconds. This is how messages can expire within a test that takes no such time.
  jest.mocked(delay).mockImplementation((ms) => inThisRun(net.chain.advance(ms / 1000)));
  jest.mocked(getTimeSec).mockImplementation(() => net.chain.now() + secondsAhead);
});
beforeEach(() => {
  secondsAhead = 0;
  meanwhile.clear();
});

/**
 * Leaves out forgetNews, so the success still counts as unseen and may be told at a later confirm.
 * The relayer is switched off to make the message go through the indexer.
 */
const payUnseen = (wallet: Wallet, friend = newAddress()) =>
  sendTonBoc(wallet, {
    recipient: friend.toString(),
    sendAmountNano: toNano(3),
    shouldAttemptWithRelayer: false,
  });

/** The sheet shows the success. */
async function pay(wallet: Wallet, friend?: Address) {
  // Reached only if the payment succeeded. After an error the news stays, and the next confirm can
  // still meet it.
  await payUnseen(wallet, friend);
  forgetNews(wallet);
}

/** In milliseconds. */
const countWaited = () =>
  jest.mocked(delay).mock.calls.reduce((sum, [milliseconds]) => sum + milliseconds, 0);

/**
 * Counts what arrived on the chain, whatever the app believes. An exact count needs an address
 * that no other test pays.
 */
const countPayments = (friend: Address) => net.receivedBy(friend).length;

async function addDeployedWallet() {
  const wallet = await net.addWallet(WalletContractVersion.v4R2, '1000');
  // Uses up the wallet's first seqno, so that tests can later pose as a lagging machine with seqno
  // - 1 without going below zero.
  await pay(wallet);
  return wallet;
}

/** A wallet that pays with jettons, whose fees the relay pays. */
async function addGaslessWallet() {
  const wallet = await net.addWallet(WalletContractVersion.v5R1, '0');
  const { usdt } = net.engine.localnet.assets.mainnet.jettons;
  // The wallet holds no TON, so it depends on the relay. A transfer takes 1_000_000 units and the
  // same again as commission, which makes this amount last for 500 transfers.
  await mintJetton(net.chain, usdt, wallet.contract.address, 1_000_000_000n);
  await refresh(wallet);
  // Has to follow the refresh, since the balances in the wallet's state don't include the minted
  // jettons before it.
  const [jetton] = wallet.jettons.state.data.jettonBalances;
  const payFriend = (friend: Address) =>
    sendGaslessJettonBoc(wallet, {
      jetton,
      recipient: friend.toString(),
      sendAmountNano: 1_000_000n,
      commission: 1_000_000n,
    });
  return { wallet, payFriend };
}

/** What tells the user that nobody was paid. */
const nothingSent = [MessageExpiredError, SeqnoUsedError, BatteryRefusalError, HttpError];

/** Tries again until the app, or the history, says that it's done. Resolves with what the user was told. */
async function payUntilDone(payFriend: typeof payTon, friend: Address, isEnded: boolean) {
  const told: string[] = [];
  // Armed before the first try, so that the hook is there when its message leaves.
  let ended = isEnded ? endOncePosted() : null;
  // A broken route lasts for the first try only, as the routes are mended after it. Should the
  // transfer never be done, the loop gives up after twelve tries, and the caller sees twelve
  // outcomes.
  while (told.length < 12) {
    const paid = payFriend(friend).then(
      () => 'Done' as const,
      (error: Error) => error,
    );
    // A payment in an ended app never settles, so waiting for it alone would hang the test. If it
    // settles before a message was posted, the hook stays armed for the next try.
    const outcome = await (ended ? Promise.race([ended, paid]) : paid);
    told.push(outcome instanceof Error ? outcome.name : outcome);
    if (outcome === 'Done' || outcome instanceof PreviousSendError) return told;
    // An unknown outcome sends the user to the history. If the payment shows there, nobody would
    // try again, so this counts as done.
    if (outcome instanceof UnknownOutcomeError && countPayments(friend) > 0) return told;
    // An error that denies the payment must be true at the moment it is told, or the user's next
    // try would pay twice.
    if (nothingSent.some((error) => outcome instanceof error)) expect(countPayments(friend)).toBe(0);
    if (outcome === 'ended') {
      ended = null;
      await restart();
    }
    await net.mendRoutes();
    await net.chain.advance(60);
  }
  return told;
}

const INDEXER = '/v2/blockchain/message';
const RELAY = '/battery/message';
const TRANSACTIONS = '/v2/blockchain/accounts/*/transactions';

let wallet: Wallet;
let gaslessWallet: Wallet;
let payGasless: typeof payTon;
/**
 * Reads the wallet at the time of the call, so tables of test.each may hold this function though
 * beforeAll hasn't assigned the wallet yet. payGasless is itself assigned there, and must be
 * looked up inside a test.
 */
const payTon = (friend: Address) => pay(wallet, friend);

beforeAll(async () => {
  ({ wallet: gaslessWallet, payFriend: payGasless } = await addGaslessWallet());
  wallet = await addDeployedWallet();
});

/**
 * With replyOnly the service does its work and only the answer is spoiled, so the message does
 * reach the chain. A fault without times lasts until the routes are mended. The order matters,
 * because the table below takes some of these by position.
 */
const failures = [
  ['answers 500', { status: 500 }],
  ['answers 502 once', { status: 502, times: 1 }],
  ['breaks off', { drop: true }],
  ['answers 200 with an error', { body: { error: 'Busy' } }],
  ['does its work and answers 503', { status: 503, replyOnly: true }],
  ['does its work and breaks off', { drop: true, replyOnly: true }],
  ['does its work and answers 400', { status: 400, replyOnly: true }],
] as const;
const readingRoutes = [
  '/v2/*',
  '/v2/wallet/*/seqno',
  '/v2/accounts/*',
  '/v2/liteserver/get_time',
  '/v2/status',
];

// slice(1, 3) picks 'answers 502 once' and 'breaks off' for the routes that are only read. That
// makes 2 × 7 + 5 × 2 = 24 rows, and each runs with four settings of the phone's clock.
test.each([
  ...[INDEXER, RELAY].flatMap((path) => failures.map((failure) => [path, ...failure] as const)),
  ...readingRoutes.flatMap((path) => failures.slice(1, 3).map((failure) => [path, ...failure] as const)),
])('a transfer is paid once when %s %s', async (path, _, fault) => {
  // Seconds by which the phone is ahead of the chain: right, ten minutes fast, a quarter of an
  // hour slow, and a day fast in an app that ends after posting. None of them may change the
  // number of payments.
  for (const [clock, isEnded] of [
    [0, false],
    [600, false],
    [-900, false],
    [86_400, true],
  ] as const) {
    secondsAhead = clock;
    const friend = newAddress();
    await net.breakRoute({ path, ...fault });
    const told = await payUntilDone(path === RELAY ? payGasless : payTon, friend, isEnded);
    // clock and told stand on both sides, so they can't fail the test. They are there to be
    // printed when the number of payments is wrong.
    expect({ clock, told, payments: countPayments(friend) }).toEqual({ clock, told, payments: 1 });
  }
});

test('a message that was cut on its way leaves again within seconds', async () => {
  const friend = newAddress();
  await net.breakRoute({ path: INDEXER, drop: true, times: 1 });
  // countWaited adds up all calls the mock still holds, so earlier ones have to go before this
  // payment is measured.
  jest.mocked(delay).mockClear();
  await payTon(friend);
  expect(countPayments(friend)).toBe(1);
  expect(countWaited()).toBeLessThan(5000);
});

test.each([
  ['the seqno', { path: '/v2/wallet/*/seqno', status: 500 }, IndexerLatencyError],
  ['the time', { path: '/v2/liteserver/get_time', status: 500 }, SendPendingError],
  [
    'the newest blocks',
    { path: '/v2/status', body: { rest_online: true, indexing_latency: 900 } },
    SendPendingError,
  ],
])('without %s nobody can tell what became of a lost message', async (_, fault, refusal) => {
  await net.breakRoute({ path: INDEXER, drop: true });
  // The second route breaks only after the message has been posted, so the transfer gets that far
  // with its other services working. The lost message can then be neither confirmed nor given up,
  // and the next transfer is refused until the routes are mended.
  meanwhile.set('/message', () => net.breakRoute(fault));
  await expect(payTon(newAddress())).rejects.toThrow(UnknownOutcomeError);
  await expect(payTon(newAddress())).rejects.toThrow(refusal);
  await net.mendRoutes();
  await payTon(newAddress());
});

test('a refused message locks no money in while nobody tells the time', async () => {
  const friend = newAddress();
  await net.breakRoute({ path: INDEXER, status: 400, times: 1 });
  await expect(payTon(friend)).rejects.toThrow(HttpError);
  // Without the time nobody could tell whether an unanswered message has expired, and the account
  // would stay locked, as in the test above. A refused one must not hold it in the same way.
  await net.breakRoute({ path: '/v2/liteserver/get_time', status: 500 });
  await payTon(friend);
  expect(countPayments(friend)).toBe(1);
});

describe('while an accepted message waits for its block', () => {
  const release = () => {
    net.chain.setBlockDelay(0);
    return eventually(async () => expect(countPayments(friend)).toBe(1));
  };
  let friend: Address;
  beforeEach(async () => {
    friend = newAddress();
    // Long enough for no block to come until release sets the delay to 0. Until then a message is
    // accepted but changes neither the seqno nor a balance.
    net.chain.setBlockDelay(3_600_000);
    jest.spyOn(storage, 'setItem');
  });

  test.each(['restart', 'full storage'])('the next is refused before it is signed (%s)', async (event) => {
    // The two cases complement each other: after the restart only the stored record can refuse the
    // next transfer, and with a full storage only the one in memory can.
    if (event === 'full storage') jest.mocked(storage.setItem).mockRejectedValue(new Error('Full'));
    await payTon(friend);
    if (event === 'restart') await restart();
    net.seen.signing.mockClear();
    await expect(payTon(newAddress())).rejects.toEqual(new SendPendingError({ isAccepted: true }));
    expect(net.seen.signing).not.toHaveBeenCalled();

    jest.mocked(storage.setItem).mockRestore();
    await release();
    await payTon(friend);
    expect(countPayments(friend)).toBe(2);
  });

  test('another transfer leaves only once a refusal has proved true', async () => {
    const other = newAddress();
    await net.breakRoute({ path: INDEXER, status: 400, replyOnly: true, times: 1 });
    await expect(payTon(friend)).rejects.toThrow(HttpError);
    // The block comes during the first wait of the next transfer, and later waits advance the
    // chain as usual. The refusal is thus proved false just before the other transfer would leave,
    // which therefore has to be held back and confirmed again.
    jest.mocked(delay).mockImplementationOnce(release);
    await expect(payTon(other)).rejects.toThrow(new PreviousSendError('paid'));
    await payTon(other);
    expect([friend, other].map(countPayments)).toEqual([1, 1]);
  });
});

test.each([1, 2])(
  'a transfer is not "Done" when the first of %d refused took its place',
  async (refusals) => {
    const [friend, other] = [newAddress(), newAddress()];
    net.chain.setBlockDelay(3_600_000);
    await net.breakRoute({ path: INDEXER, status: 400, replyOnly: true, times: 1 });
    await expect(payTon(friend)).rejects.toThrow(HttpError);
    if (refusals > 1) {
      await net.breakRoute({ path: INDEXER, status: 400, times: 1 });
      await expect(payTon(other)).rejects.toThrow(HttpError);
    }
    // The refused message gets its block only now, when the new one has been posted for the same
    // place. The seqno moves on, but because of the older message, so it doesn't prove the new
    // transfer. With two refusals, the second must not have pushed the first out of memory.
    oncePosted(() => net.chain.setBlockDelay(0));
    await expect(payTon(other)).rejects.toThrow(new PreviousSendError('paid'));
    await payTon(other);
    expect([friend, other].map(countPayments)).toEqual([1, 1]);
  },
);

test('a refused message that is posted again is "Done", and no rival of its own', async () => {
  const friend = newAddress();
  const messages = [internal({ to: friend, value: toNano(1), bounce: false })];
  // Built once by hand, because payTon would sign a different message at each try. On the second
  // post the remembered refusal is of this same message, and must not be mistaken for another one
  // that took its place.
  const boc = await buildSignerBoc(wallet, { ...(await loadTerms(wallet)), messages });
  await net.breakRoute({ path: INDEXER, status: 400, times: 1 });
  await expect(sendBoc(wallet, boc, false)).rejects.toThrow(HttpError);
  await sendBoc(wallet, boc, false);
  expect(countPayments(friend)).toBe(1);
});

test('the next seqno proves that a refused message went through, though a machine lags', async () => {
  const friend = newAddress();
  net.chain.setBlockDelay(3_600_000);
  await net.breakRoute({ path: INDEXER, status: 400, replyOnly: true, times: 1 });
  await expect(payTon(friend)).rejects.toThrow(HttpError);
  net.chain.setBlockDelay(0);
  await eventually(() => expect(countPayments(friend)).toBe(1));
  const terms = await loadTerms(wallet);
  const messages = [internal({ to: friend, value: toNano(1), bounce: false })];
  const boc = await buildSignerBoc(wallet, { ...terms, messages });
  // If the refused message had seqno 5, the new order was signed with 6, and this machine answers
  // 5 as though that place were still free. The order's own 6 is the better proof that 5 has been
  // used.
  await net.breakRoute({ path: '/v2/wallet/*/seqno', body: { seqno: terms.seqno - 1 } });
  await expect(sendBoc(wallet, boc, false)).rejects.toThrow(new PreviousSendError('paid'));
  expect(countPayments(friend)).toBe(1);
});

test('a refused message is remembered, though a machine that lags has the next one signed in vain', async () => {
  const friend = newAddress();
  await payTon(newAddress());
  const { seqno } = await loadTerms(wallet);
  net.chain.setBlockDelay(3_600_000);
  await net.breakRoute({ path: INDEXER, status: 400, replyOnly: true, times: 1 });
  await expect(payTon(friend)).rejects.toThrow(HttpError);
  // Say the refused message holds seqno 5 and this machine answers 4. The next transfer is signed
  // with 4 and turned down, and its record must not replace that of 5, which still gets into a
  // block below.
  await net.breakRoute({ path: '/v2/wallet/*/seqno', body: { seqno: seqno - 1 } });
  await expect(payTon(newAddress())).rejects.toThrow(SeqnoUsedError);
  await net.mendRoutes();
  net.chain.setBlockDelay(0);
  await eventually(() => expect(countPayments(friend)).toBe(1));
  await expect(payTon(friend)).rejects.toThrow(new PreviousSendError('paid'));
});

test('when the battery never answers, the wallet may pay once the message has expired', async () => {
  const messages = [internal({ to: newAddress(), value: 1n, bounce: false })];
  const boc = await buildSignerBoc(wallet, { ...(await loadTerms(wallet)), messages });
  await net.breakRoute({ path: RELAY, status: 500 });
  await expect(sendBocWithBattery(wallet, boc)).rejects.toThrow(BatteryRefusalError);
  // The battery's refusal may be told only when the message can no longer be executed; otherwise a
  // payment by the wallet itself could become a second one. Infinity makes the test fail if the
  // order has no expiry.
  expect(net.chain.now()).toBeGreaterThan(readOrder(boc, wallet.version).validUntil ?? Infinity);
});

test('a message whose seqno another has used stays here, though an indexer might accept it', async () => {
  const messages = [internal({ to: newAddress(), value: 1n, bounce: false })];
  const stale = await buildSignerBoc(wallet, { ...(await loadTerms(wallet)), messages });
  await payTon(newAddress());
  await net.breakRoute({ path: INDEXER, body: '' });
  await expect(sendBoc(wallet, stale, false)).rejects.toThrow(SeqnoUsedError);
  // The one entry belongs to the payment in between. The stale message was held back before it
  // reached the indexer, whose acceptance would have looked like a success.
  expect(await net.sent()).toEqual(['indexer']);
});

test('a machine of the indexer that lags costs a second try, and shows no false "Done"', async () => {
  await payTon(newAddress());
  const { seqno } = await loadTerms(wallet);
  // Settles the first payment while the seqno route still tells the truth, so that the lag
  // concerns the second one alone.
  await assertNoUnansweredSend(wallet);
  await net.breakRoute({ path: '/v2/wallet/*/seqno', body: { seqno: seqno - 1 } });
  await net.breakRoute({ path: INDEXER, body: '' });
  await expect(payTon(newAddress())).rejects.toThrow(SeqnoUsedError);
  await net.mendRoutes();
  await payTon(newAddress());
});

test.each([
  ['an hour', 3600, 'PreviousSendError'],
  ['two days', 2 * 86_400, 'Done'],
])('%s after a restart in the middle of a send', async (_, seconds, told) => {
  const ended = endOncePosted();
  // Not awaited, because it never settles once the run has ended.
  void payTon(newAddress());
  await ended;
  await restart();
  await net.chain.advance(seconds);
  expect(await payUntilDone(payTon, newAddress(), false)).toEqual([told]);
});

test('a refusal is told after one block, and the next transfer leaves at once', async () => {
  await net.breakRoute({ path: INDEXER, status: 400, times: 1 });
  jest.mocked(delay).mockClear();
  await expect(payTon(newAddress())).rejects.toThrow(HttpError);
  const waited = countWaited();
  expect(waited).toBeLessThanOrEqual(5000);
  const shown = jest.fn();
  const unsubscribe = phases.subscribe((accounts) => shown(accounts[getAccountKey(wallet)]));
  await payTon(newAddress());
  unsubscribe();
  expect(shown).not.toHaveBeenCalledWith('unanswered');
  // The sum is unchanged, so the second payment added no wait of its own. The refused message was
  // dealt with before its error was told.
  expect(countWaited()).toBe(waited);
});

test('an expiry is believed only after a last look at the seqno', async () => {
  const friend = newAddress();
  const { seqno } = await loadTerms(wallet);
  await net.breakRoute({ path: INDEXER, drop: true, replyOnly: true });
  // A machine that lags answers, until another one says how far the indexer is. The transaction shows later still.
  oncePosted(async () => {
    await net.breakRoute({ path: '/v2/wallet/*/seqno', body: { seqno } });
    // The seqno route shows the old value until the indexer is asked for its progress. Code that
    // pairs the earlier seqno with this later answer would take the paid message for expired, so
    // the seqno has to be asked for once more afterwards. The failing transactions leave that look
    // as the first proof.
    meanwhile.set('/status', async () => {
      await net.mendRoutes();
      await net.breakRoute({ path: TRANSACTIONS, status: 500, times: 1 });
    });
  });
  await payTon(friend);
  expect(countPayments(friend)).toBe(1);
});

test('a lost message frees the account a day after its expiry, though the chain never tells its time', async () => {
  await net.breakRoute({ path: INDEXER, drop: true });
  oncePosted(() => net.breakRoute({ path: '/v2/liteserver/get_time', status: 500 }));
  await expect(payTon(newAddress())).rejects.toThrow(UnknownOutcomeError);
  await net.mendRoutes();
  await net.breakRoute({ path: '/v2/liteserver/get_time', status: 500 });
  // The day is counted from the message's expiry. 86_000 seconds are less than a day of 86_400, so
  // the account is still locked; another 1000 make 87_000 and free it.
  await net.chain.advance(86_000);
  await expect(payTon(newAddress())).rejects.toThrow(SendPendingError);
  await net.chain.advance(1000);
  await payTon(newAddress());
});

test('a signed transfer counts as being sent before the indexer has answered', async () => {
  let next: Promise<unknown> = Promise.resolve();
  // The hook is cleared first because the check may ask for the status too. Its promise is kept
  // and not awaited here, since the payment's own request would be held up until the check is
  // over.
  meanwhile.set('/status', () => {
    meanwhile.clear();
    next = assertNoUnansweredSend(wallet).catch((error) => error);
  });
  await payTon(newAddress());
  expect(await next).toEqual(new SendPendingError());
});

describe('when the user has closed the sheet, and confirms again', () => {
  let payer: Wallet;
  beforeEach(async () => {
    payer = await addDeployedWallet();
    noteConfirm(payer);
  });
  // The news of an unseen payment stops one confirm and no more: the check refuses, and after the
  // next noteConfirm the payment goes through.
  const expectRefusalOnce = async () => {
    // Before it is signed.
    await expect(assertNoUnansweredSend(payer)).rejects.toThrow(new PreviousSendError('paid'));
    noteConfirm(payer);
    await payUnseen(payer);
  };

  async function endInTheMiddle() {
    const ended = endOncePosted();
    void payUnseen(payer);
    await ended;
    await restart();
  }

  test.each([
    ['check', () => assertNoUnansweredSend(payer)],
    ['transfer on the battery', (boc: string) => sendBocWithBattery(payer, boc)],
  ])('the older %s leaves what it finds to the newer one', async (_, settle) => {
    const messages = [internal({ to: newAddress(), value: 1n, bounce: false })];
    const boc = await buildSignerBoc(payer, { ...(await loadTerms(payer)), messages });
    await endInTheMiddle();
    // The newer confirm comes while the older action is still asking for the time. From then on
    // the older one may neither go on nor use up the news, since its sheet is closed and nobody
    // would read it.
    meanwhile.set('/get_time', () => {
      meanwhile.clear();
      noteConfirm(payer);
    });
    await expect(settle(boc)).rejects.toThrow(CanceledActionError);
    expect(untold.data[getAccountKey(payer)]).toBeUndefined();
    await expectRefusalOnce();
  });

  test('a payment that ends before the next is checked refuses that', async () => {
    const sending = payUnseen(payer);
    // The first payment is still under way when the second confirm is noted, so its success
    // belongs to a sheet that has been closed.
    noteConfirm(payer);
    await sending;
    await expectRefusalOnce();
  });

  test('one that ends while the next is signed refuses that', async () => {
    const { seqno, timeout } = await loadTerms(payer);
    await assertNoUnansweredSend(payer);
    await payUnseen(payer);
    const messages = [internal({ to: newAddress(), value: 1n, bounce: false })];
    // seqno + 1 is the right place after the unseen payment, so the chain would take this order.
    // Only the untold news can hold it back, and the check before signing came too early to see
    // it.
    const boc = await buildSignerBoc(payer, { seqno: seqno + 1, timeout, messages });
    await expect(sendBoc(payer, boc, false)).rejects.toThrow(new PreviousSendError('paid'));
  });

  test('a lost one refuses nothing, though another may have gone through before', async () => {
    await tellOnNextConfirm(payer, 'unknown');
    noteConfirm(payer);
    await net.breakRoute({ path: INDEXER, body: '', times: 1 });
    await endInTheMiddle();
    await net.chain.advance(400);
    // restart clears untold without reading it back, so the stored doubt is loaded here. It must
    // not turn into a refusal.
    await untold.rehydrate();
    noteConfirm(payer);
    await payUnseen(payer);
  });
});

/** Signs with the account's next seqno, or another one. */
async function signElsewhere(
  payer: Wallet,
  friend: Address,
  { isRelayed = false, isForged = false, ago = 0 },
) {
  // Asks the chain itself, as another device isn't affected by the routes a test has broken. With
  // a next seqno of 6, ago = 1 signs for 5, which has been used already.
  const { stack } = await net.chain.runGetMethod(payer.contract.address, 'seqno');
  const [next] = stack;
  const seqno = (next?.type === 'int' ? Number(next.value) : 0) - ago;
  const messages = [internal({ to: friend, value: toNano('0.01'), bounce: false })];
  const terms = { seqno, timeout: net.chain.now() + 60, messages, isEstimate: isForged };
  return Cell.fromBase64(await buildSignerBoc(payer, terms, isRelayed ? 'internal' : 'external'));
}

/** The same account, on another device. */
const payElsewhere = async (payer: Wallet, friend: Address) =>
  net.chain.send(await signElsewhere(payer, friend, {}));

describe('the same account is used from elsewhere', () => {
  const relay = (ago: number, isForged: boolean) => async (payer: Wallet, friend: Address) => {
    const { body } = loadMessage(
      (await signElsewhere(payer, friend, { isRelayed: true, isForged, ago })).beginParse(),
    );
    const { address: to, init } = payer.contract;
    await net.chain.pay([internal({ to, value: toNano('0.1'), bounce: true, init, body })]);
  };
  const relayedDevice = relay(0, false);
  /** Anyone may copy an order's form, and its seqno. */
  const stranger = relay(1, true);

  // Each fault spoils one request, so another post of the same message meets a working route.
  const lost = { drop: true, times: 1 };
  const arrived = { drop: true, replyOnly: true, times: 1 };
  const refused = { status: 400, times: 1 };
  const duplicate = { status: 400, replyOnly: true, times: 1 };

  test.each([
    ['v4R2', 'is lost', 'another device pays', lost, payElsewhere, 'SeqnoUsedError'],
    ['v4R2', 'arrives unanswered', 'another device pays', arrived, payElsewhere, 'Done'],
    ['v4R2', 'is refused', 'another device pays', refused, payElsewhere, 'SeqnoUsedError'],
    ['v4R2', 'is refused the second time', 'another device pays', duplicate, payElsewhere, 'Done'],
    ['v5R1', 'is lost', 'another device pays', lost, relayedDevice, 'SeqnoUsedError'],
    ['v5R1', 'arrives unanswered', 'another device pays', arrived, relayedDevice, 'Done'],
    ['v5R1', 'is lost', 'a stranger forges an order', lost, stranger, 'Done'],
    ['v5R1', 'arrives unanswered', 'a stranger forges an order', arrived, stranger, 'Done'],
  ] as const)('a message of a %s wallet %s while %s', async (version, _, __, fault, act, told) => {
    const payer = version === 'v4R2' ? wallet : gaslessWallet;
    const [payFriend, path] = version === 'v4R2' ? [payTon, INDEXER] : [payGasless, RELAY];
    const [friend, other, next] = [newAddress(), newAddress(), newAddress()];
    await net.breakRoute({ path, ...fault });
    // The rival acts after the message was posted and before the app hears the answer, so the app
    // finds both effects at once. If the message was lost, the other device takes its seqno; if it
    // arrived, it came first and the rival gets the next one.
    oncePosted(() => act(payer, other));
    const outcome = await payFriend(friend).then(
      () => 'Done',
      ({ name }: Error) => name,
    );
    // "Done" and one payment have to go together, as do an error and none. A seqno that moved on
    // is therefore not enough for a success.
    expect([outcome, countPayments(friend)]).toEqual([told, told === 'Done' ? 1 : 0]);
    expect(countPayments(other)).toBe(act === stranger ? 0 : 1);
    await payFriend(next);
    expect([friend, next].map(countPayments)).toEqual([told === 'Done' ? 1 : 0, 1]);
  });

  test('what another device paid after a refusal is no success of the refused transfer', async () => {
    const [friend, other] = [newAddress(), newAddress()];
    await net.breakRoute({ path: INDEXER, status: 400, times: 1 });
    await expect(payTon(friend)).rejects.toThrow(HttpError);
    await payElsewhere(wallet, other);
    // The seqno has passed the refused message, which could look as if that had gone through after
    // all. It was the other device's order, so this transfer must leave and not be refused as
    // already paid.
    await payTon(friend);
    expect([friend, other].map(countPayments)).toEqual([1, 1]);
  });
});

const sign = async (tons: number[], ahead = 0) => {
  const { seqno, timeout } = await loadTerms(wallet);
  const messages = tons.map((ton) => internal({ to: newAddress(), value: toNano(ton), bounce: false }));
  return buildSignerBoc(wallet, { seqno: seqno + ahead, timeout, messages });
};

// The wallet was given 1000 TON, so a message of 2000 can't leave, though the order itself is
// executed and uses up its seqno. With [1, 2000] the first message does leave, so the app may
// claim neither success nor failure.
test.each([
  ['no message', [2000], 'SeqnoUsedError'],
  ['some messages', [1, 2000], 'UnknownOutcomeError'],
])('a transfer of which %s could leave is not "Done"', async (_, tons, told) => {
  await net.breakRoute({ path: INDEXER, drop: true, replyOnly: true, times: 1 });
  await expect(sendBoc(wallet, await sign(tons), false)).rejects.toMatchObject({ name: told });
  await payTon(newAddress());
});

describe('the next confirm step', () => {
  // Answers in the indexer's place, so the app takes the message for accepted while the chain
  // never gets it.
  const accept = () => net.breakRoute({ path: INDEXER, body: '', times: 1 });
  async function endInTheMiddle() {
    const ended = endOncePosted();
    void payTon(newAddress());
    await ended;
    await restart();
  }
  // Gives the news as the confirm step would find it, and undefined if there is nothing to tell.
  async function look() {
    await lookForNews(wallet);
    return untold.data[getAccountKey(wallet)]?.news;
  }
  async function payInDoubt() {
    await net.breakRoute({ path: INDEXER, drop: true, replyOnly: true, times: 1 });
    await expect(sendBoc(wallet, await sign([1, 2000]), false)).rejects.toThrow(UnknownOutcomeError);
  }
  const refuse = () => net.breakRoute({ path: INDEXER, status: 400 });
  /** Sends three messages, as a Ledger does. `befall` happens before the one with that number leaves. */
  async function payThree(number: number, befall: () => unknown) {
    // All three are signed before the first leaves, so their seqnos are counted ahead: with a next
    // seqno of 5 they get 5, 6 and 7. If one is missing, those after it can't be executed.
    const bocs = await Promise.all([0, 1, 2].map((ahead) => sign([1], ahead)));
    const steps = bocs.map((boc, index) => async (send: Send) => {
      if (index === number) await befall();
      await send(boc);
    });
    await sendInTurn(wallet, steps);
    forgetNews(wallet);
  }

  test.each([
    ['nothing after an ordinary payment', () => payTon(newAddress()), undefined],
    [
      'of an accepted message that no block took',
      async () => {
        await accept();
        await payTon(newAddress());
        // By then the message has expired, so it can be called unpaid for certain.
        await net.chain.advance(400);
      },
      'unpaid',
    ],
    [
      'of an accepted message whose place another device took',
      async () => {
        await accept();
        await payTon(newAddress());
        await payElsewhere(wallet, newAddress());
      },
      'unpaid',
    ],
    ['of a payment in the middle of which the app ended', endInTheMiddle, 'paid'],
    [
      'of an accepted payment whose success nobody saw',
      async () => {
        await payUnseen(wallet);
        await restart();
      },
      'paid',
    ],
    [
      'that an accepted transfer may have gone through of which some messages left',
      async () => {
        await sendBoc(wallet, await sign([1, 2000]), false);
        forgetNews(wallet);
      },
      'unknown',
    ],
    [
      'that one may have gone through, after another try was refused',
      async () => {
        await payInDoubt();
        await net.breakRoute({ path: INDEXER, status: 400, times: 1 });
        await expect(payTon(newAddress())).rejects.toThrow(HttpError);
      },
      'unknown',
    ],
    [
      'that one may have gone through, after the app ended in another that no block took',
      async () => {
        // The message that was lost here would by itself be told as unpaid. The doubt about the
        // older payment must outlast it, or the user might pay that one again.
        await payInDoubt();
        await accept();
        await endInTheMiddle();
        await net.chain.advance(400);
      },
      'unknown',
    ],
    ['nothing after a request of several messages', () => payThree(0, () => {}), undefined],
    [
      'that a request may have gone through that stopped after the first message',
      async () => {
        await expect(payThree(1, refuse)).rejects.toThrow(PartlySentError);
        await net.mendRoutes();
      },
      'unknown',
    ],
    [
      'that a request may have gone through whose last message no block took',
      async () => {
        await payThree(2, accept);
        await net.chain.advance(400);
      },
      'unknown',
    ],
    [
      'that nothing was sent of a request whose first message no block took',
      async () => {
        // The app ends after the first post, so the second and third messages never leave. As the
        // first expires without a block, the whole request is certainly unpaid.
        const ended = endOncePosted();
        void payThree(0, accept);
        await ended;
        await restart();
        await net.chain.advance(400);
      },
      'unpaid',
    ],
    [
      "that a request may have gone through whose later message an earlier version's record tells of",
      async () => {
        await payTon(newAddress());
        const { seqno, timeout } = await loadTerms(wallet);
        // seqno - 1 was used by the payment just made, whose hash isn't 'ab', so this message
        // didn't go through. But isFurther says that others went before it, and those may have
        // been paid.
        const record = { order: 'ab', seqno: seqno - 1, expiry: timeout, isFurther: true };
        await storage.setItem('outgoing-messages', JSON.stringify({ [getAccountKey(wallet)]: record }));
        await restart();
      },
      'unknown',
    ],
    [
      'nothing two days later',
      async () => {
        await endInTheMiddle();
        await net.chain.advance(2 * 86_400);
      },
      undefined,
    ],
  ])('tells %s, and refuses nothing', async (_, happen, news) => {
    await happen();
    expect(await look()).toBe(news);
    // Once the news has been told, the payment goes through without a refusal, and the same news
    // doesn't come up again.
    await payTon(newAddress());
    expect(await look()).toBeUndefined();
  });

  test('tells nothing again that a full storage still holds', async () => {
    await accept();
    await payTon(newAddress());
    await net.chain.advance(400);
    expect(await look()).toBe('unpaid');
    // The told news can't be removed from storage now, so what memory holds has to decide.
    const write = jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('Full'));
    await payTon(newAddress());
    expect(await look()).toBeUndefined();
    write.mockRestore();
  });

  test.each([
    ['one message', () => payTon(newAddress()), { seqno: 3, transactions: 1, get_time: 1, status: 1 }],
    ['three', () => payThree(0, () => {}), { seqno: 9, transactions: 3, get_time: 3, status: 3 }],
  ])('costs a payment of %s no request more', async (_, happen, requests) => {
    // This payment and the look below settle what earlier tests left, so the count covers one case
    // alone.
    await payTon(newAddress());
    const asked = jest.spyOn(globalThis, 'fetch');
    await look();
    await happen();
    // Cut off the query, so that paths can be compared by their ends. The calls are read before
    // mockRestore, which empties them.
    const paths = asked.mock.calls.map(([url]) => String(url).replace(/\?.*/, ''));
    asked.mockRestore();
    const count = (end: string) => paths.filter((path) => path.endsWith(`/${end}`)).length;
    expect(Object.fromEntries(Object.keys(requests).map((end) => [end, count(end)]))).toEqual(requests);
  });

  test.each([
    ['an accepted payment', 0, 10, () => payTon(newAddress())],
    ['one without an answer', 25, 30, endInTheMiddle],
  ])('waits for silent transactions after %s: from %d to %d seconds', async (_, least, most, happen) => {
    await happen();
    let waited = 0;
    const transactions = jest.spyOn(wallet.skyvane.blockchain, 'getAccountTransactions');
    // Each request uses up its whole timeout on the chain's clock and then fails. The sum shows
    // how long a silent service may hold the user up: at most 10 seconds for an accepted payment,
    // but more than 25 and at most 30 for one without an answer.
    transactions.mockImplementation(async (_account, _query, { timeoutMs = 30_000 } = {}) => {
      waited += timeoutMs / 1000;
      await net.chain.advance(timeoutMs / 1000);
      throw new HttpError('Network Error');
    });
    await assertNoUnansweredSend(wallet).catch(() => {});
    transactions.mockRestore();
    expect(waited).toBeGreaterThan(least);
    expect(waited).toBeLessThanOrEqual(most);
  });

  test('denies no payment because of a machine that has stopped following the chain', async () => {
    const { seqno } = await loadTerms(wallet);
    await payTon(newAddress());
    await net.chain.advance(400);
    // The payment used this very seqno, so the machine claims that the place is still free. 400
    // seconds later that would look like an expired message, but the payment was made and must not
    // be told as unpaid.
    await net.breakRoute({ path: '/v2/wallet/*/seqno', body: { seqno } });
    expect(await look()).toBeUndefined();
  });

  test('leaves the record of a message that was sent meanwhile', async () => {
    await payTon(newAddress());
    const { seqno } = await loadTerms(wallet);
    // A second payment is made while the check still waits for the first one's seqno. The record
    // it leaves carries the seqno loaded above, and the older check must not delete it as if it
    // were the one it had looked at.
    meanwhile.set('/seqno', () => {
      meanwhile.clear();
      return payTon(newAddress());
    });
    await assertNoUnansweredSend(wallet);
    expect(outgoing.data[getAccountKey(wallet)]?.seqno).toBe(seqno);
  });

  test('tells nothing of an older message that a slow line has brought after the next payment', async () => {
    await accept();
    await payTon(newAddress());
    await net.chain.advance(400);
    // The newer confirm tells the news itself and then pays, all before the older check gets its
    // seqno. What that check finds out has been told already, so it must leave no news behind.
    meanwhile.set('/seqno', async () => {
      meanwhile.clear();
      await expect(payTon(newAddress())).rejects.toThrow(new PreviousSendError('unpaid'));
      await payTon(newAddress());
    });
    await assertNoUnansweredSend(wallet);
    expect(await look()).toBeUndefined();
  });

  test('tells of the payment that was made while a request waited for its first block in vain, and not of that', async () => {
    // During the request's first wait its message expires, and another sheet is refused once and
    // then pays. The waiting request has lost its claim to the news, which now belongs to the
    // later payment.
    jest.mocked(delay).mockImplementationOnce(async () => {
      await net.chain.advance(400);
      await expect(payUnseen(wallet)).rejects.toThrow(new PreviousSendError('unpaid'));
      await payUnseen(wallet);
    });
    // Its sheet ends quietly.
    await expect(payThree(0, accept)).rejects.toThrow(CanceledActionError);
    expect(await look()).toBe('paid');
  });

  test('a request whose first message was paid may have gone through, though the services are silent since the next payment', async () => {
    net.chain.setBlockDelay(3_600_000);
    // The first message gets its block and another payment follows, so the request can't go on as
    // signed. With the seqno route broken afterwards nothing can be settled, and "nothing was
    // sent" would be false.
    jest.mocked(delay).mockImplementationOnce(async () => {
      net.chain.setBlockDelay(0);
      await net.chain.advance(10);
      await payUnseen(wallet);
      await net.breakRoute({ path: '/v2/wallet/*/seqno', status: 500 });
      await net.chain.advance(400);
    });
    await expect(payThree(0, () => {})).rejects.toThrow(UnknownOutcomeError);
    await net.mendRoutes();
  });

  test('refuses once if it had no time to tell that nothing was sent', async () => {
    await accept();
    await payTon(newAddress());
    await net.chain.advance(400);
    // No look came before this confirm, so the refusal itself is what tells the news. It does so
    // once, and the next try pays.
    await expect(payTon(newAddress())).rejects.toThrow(new PreviousSendError('unpaid'));
    await payTon(newAddress());
  });
});

test.each([
  ['accepted', { answer: 'accepted' }, 'Done'],
  ['refused', { answer: 'refused', refusedAt: 1 }, 'PreviousSendError'],
  ['unanswered', {}, 'PreviousSendError'],
])('the record of an earlier version, of a message that was %s', async (_, answer, told) => {
  await payTon(newAddress());
  const { seqno, timeout } = await loadTerms(wallet);
  const key = getAccountKey(wallet);
  // Such a record names its order by hash, and its answer decides. The chain has moved past seqno
  // - 1 with a different order, yet only an accepted message lets the next payment go at once; the
  // other two refuse it a single time.
  const record = { hash: 'ab', seqno: seqno - 1, expiry: timeout, ...answer };
  await storage.setItem('outgoing-messages', JSON.stringify({ [key]: record }));
  await restart();
  expect(await payUntilDone(payTon, newAddress(), false)).toEqual([told]);
  await payTon(newAddress());
});
