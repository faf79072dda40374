/*
 * Runs a real `Wallet` on fake timers and counts how often it asks for its balance, which stands
 * for one preload or reload. `createWallet` replaces the loads of the wallet's parts and the
 * stream's subscription, and hands out the callbacks that the wallet registered, so a test plays
 * the indexer, the socket and the phone's app state itself. Times add up from the wallet's own
 * constants: 300 ms before a refresh, a second for a load, then the retry pauses. The last two
 * tests share a store with the wallet to check what survives a restart.
 */
import { appState } from '@/platform/system/app-state';
import { createSkyvaneInstance } from './indexer/createSkyvaneInstance';
import { WalletContractVersion } from './model/contract-version';
import { WalletNetwork } from './model/WalletNetwork';
import { DEFAULT_WALLET_STYLE_CONFIG, WalletType } from './model/wallet-config';
import { TonPriceManager } from './price/TonPriceManager';
import { AccountsStream } from './stream/AccountsStream';
import { MemoryStore } from './testing/TestPhone';
import { Wallet } from './Wallet';

const LOAD_MS = 1000;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Whatever a test doesn't replace, such as the price request in `reload`, fails at once instead
  // of reaching the network.
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
});

/** A wallet whose balance takes a second to load. */
function createWallet(storage = new MemoryStore()) {
  const stream = new AccountsStream(false);
  const subscribe = jest.spyOn(stream, 'subscribe').mockReturnValue(() => {});
  // The spy sits on the shared `appState`, so its calls add up over wallets. Without the clearing,
  // a second wallet in one test would get the first one's listener from `calls[0]`.
  const followAppState = jest.spyOn(appState, 'subscribe').mockClear();
  const config = {
    ...DEFAULT_WALLET_STYLE_CONFIG,
    identifier: 'a',
    version: WalletContractVersion.v4R2,
    type: WalletType.Regular,
    pubkey: 'ab'.repeat(32),
    network: WalletNetwork.mainnet,
    workchain: 0,
  };
  const wallet = new Wallet(config, storage, new TonPriceManager(createSkyvaneInstance(), storage), stream);
  const load = jest
    .spyOn(wallet.balances, 'load')
    .mockImplementation(() => new Promise((resolve) => setTimeout(resolve, LOAD_MS, { status: 'uninit' })));
  // These answer at once, so the balance alone decides that a preload lasts `LOAD_MS`.
  for (const part of [wallet.jettons, wallet.nfts, wallet.activityList])
    jest.spyOn(part, 'load').mockResolvedValue();
  // The constructor has subscribed already, so the first call holds this wallet's raw address and
  // its two callbacks.
  const [accountId, onEvent, catchUp] = subscribe.mock.calls[0];
  return {
    wallet,
    load,
    catchUp,
    announce: () =>
      onEvent({ method: 'account_transaction', params: { account_id: accountId, tx_hash: '' } }),
    setAppState: followAppState.mock.calls[0][0],
  };
}

// The pauses lie between events. In the second row they come at 0, 400 and 800 ms, while the
// preload runs from 300 to 1300: both later refreshes fall due during it and are owed as one. In
// the third, the event at 1290 falls due at 1590, when the preload is over.
test.each([
  ['within 300 ms share a preload', [0, 100, 190], 1],
  ['during a preload are followed by one more', [0, 400, 400], 2],
  ['at the end of a preload are followed by one more', [0, 1290], 2],
])('events %s', async (_what, pauses, preloads) => {
  const { load, announce } = createWallet();
  for (const pause of pauses) {
    await jest.advanceTimersByTimeAsync(pause);
    announce();
  }
  // Long enough for a surplus preload to show, so the count is exact and not just a minimum.
  await jest.advanceTimersByTimeAsync(10 * LOAD_MS);
  expect(load).toHaveBeenCalledTimes(preloads);
});

/** In milliseconds from the start. */
interface Times {
  /**
   * When the first preload begins, not when it ends; 0 if left out.
   */
  loadedAt?: number;
  openedAt?: number;
  reopenedAt?: number;
  /** When the indexer knows of an event that came before the socket was open. */
  missedAt?: number;
  announcedAt?: number;
}

// In the fourth row the check waits until 2300, by when the indexer knows of the event of 2200; a
// check at 2000 would have found nothing missed. In the fifth, the event's refresh is owed at 500
// and starts as the first preload ends at 1000, so `catchUp` sees a newer preload and adds no
// third.
test.each<[string, Times, number]>([
  ['late, but before the first load', { openedAt: 0, loadedAt: 100, missedAt: 0 }, 1],
  ['late, with nothing missed', { openedAt: 100 }, 1],
  ['late, with an event missed', { openedAt: 100, missedAt: 0 }, 2],
  ['after the first load, just after an event', { openedAt: 2000, missedAt: 2200 }, 2],
  ['late, just before an event', { openedAt: 100, missedAt: 0, announcedAt: 200 }, 2],
  ['late, and again after a break', { openedAt: 100, reopenedAt: 500 }, 2],
  ['again after an outage', { reopenedAt: 2000 }, 2],
])('after a start, a socket that opens %s', async (_, times, preloads) => {
  const { wallet, load, announce, catchUp } = createWallet();
  const { loadedAt = 0, openedAt, reopenedAt, missedAt = Infinity, announcedAt } = times;
  const startedAt = Date.now();
  // Up to date until the indexer learns of the missed event. With `Infinity`, that never happens.
  jest
    .spyOn(wallet.activityList, 'isUpToDate')
    .mockImplementation(async () => Date.now() - startedAt < missedAt);
  // Compares with undefined because 0 is a real time here.
  const plan = (at: number | undefined, step: () => unknown) => at !== undefined && setTimeout(step, at);
  plan(loadedAt, () => wallet.preload());
  plan(openedAt, () => catchUp?.(false));
  plan(reopenedAt, () => catchUp?.(true));
  plan(announcedAt, announce);
  await jest.advanceTimersByTimeAsync(10 * LOAD_MS);
  expect(load).toHaveBeenCalledTimes(preloads);
});

// Two refreshes are pending at the end: one owed by the running preload, and one on a timer set at
// 400 ms. Neither may start a load after `destroy`.
test('a destroyed wallet loads nothing more', async () => {
  const { wallet, load, announce } = createWallet();
  void wallet.preload();
  announce();
  await jest.advanceTimersByTimeAsync(400);
  announce();
  wallet.destroy();
  await jest.advanceTimersByTimeAsync(10 * LOAD_MS);
  expect(load).toHaveBeenCalledTimes(1);
});

// A return to the app calls `refresh` directly, without the 300 ms that an event waits.
test.each([
  [299, 0],
  [301, 1],
])('after %i seconds in the background it preloads %i times', async (seconds, preloads) => {
  const { load, setAppState } = createWallet();
  setAppState('background');
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  setAppState('active');
  await jest.advanceTimersByTimeAsync(LOAD_MS);
  expect(load).toHaveBeenCalledTimes(preloads);
});

test('a preload that fails is repeated four times, ever more seldom', async () => {
  const { wallet, load, announce, catchUp } = createWallet();
  load.mockRejectedValue(new Error('offline'));
  jest.spyOn(wallet.activityList, 'isUpToDate').mockResolvedValue(true);
  const countAfter = async (seconds: number) => {
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return load.mock.calls.length;
  };
  void wallet.preload();
  // Retries come 2, 5, 15 and 45 seconds after each failure, so at 2, 7, 22 and 67 seconds. The
  // counts are taken at 1, 6 and 11 seconds.
  expect([await countAfter(1), await countAfter(5), await countAfter(5)]).toEqual([1, 2, 3]);
  expect([await countAfter(300), await countAfter(300)]).toEqual([5, 5]);
  // An event starts the whole row of pauses again: one preload and four retries.
  announce();
  expect(await countAfter(300)).toBe(10);
  // The list claims to be up to date, but the last preload failed, and `catchUp` needs both to
  // leave it at that.
  catchUp?.(false);
  expect(await countAfter(300)).toBe(15);
});

test.each(['jettons', 'nfts', 'activityList'] as const)(
  'a preload that fails to bring the %s is repeated',
  async (part) => {
    const { wallet, load } = createWallet();
    // The replaced loads never clear this error, so the preload counts as failed although nothing
    // rejects. It ends after 1 second and is repeated at 3; the next retry would come at 9, beyond
    // the 5 seconds awaited.
    wallet[part].state.set({ error: 'Busy' });
    void wallet.preload();
    await jest.advanceTimersByTimeAsync(5 * LOAD_MS);
    expect(load).toHaveBeenCalledTimes(2);
  },
);

test('a sent transfer shows, whether the indexer tells of it or not', async () => {
  const { wallet, load, announce } = createWallet();
  wallet.refreshAfterSend();
  await jest.advanceTimersByTimeAsync(60_000);
  // At 300 ms, 6 seconds and 20 seconds.
  expect(load).toHaveBeenCalledTimes(3);
  wallet.refreshAfterSend();
  // The event cancels the two later refreshes and shares the 300 ms timer that is already running,
  // which leaves one load.
  announce();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(load).toHaveBeenCalledTimes(4);
});

test('a preload that was frozen in the background is followed by another', async () => {
  const { wallet, load, setAppState } = createWallet();
  void wallet.preload();
  setAppState('background');
  // Moves the clock on by an hour without firing timers, as if the app had been frozen: the
  // balance is still on its way when the app returns.
  jest.setSystemTime(Date.now() + 3_600_000);
  setAppState('active');
  await jest.advanceTimersByTimeAsync(10 * LOAD_MS);
  expect(load).toHaveBeenCalledTimes(2);
});

test('the time of the last update is that of the last success, also after a restart', async () => {
  const storage = new MemoryStore();
  const { wallet, load } = createWallet(storage);
  const loadStaking = jest.spyOn(wallet.staking, 'load');
  wallet.hideW5Block();
  void wallet.preload();
  await jest.advanceTimersByTimeAsync(LOAD_MS);
  const updatedAt = Date.now();

  // Lets the clock move past `updatedAt`; otherwise a failed reload that wrote the time would go
  // unnoticed.
  await jest.advanceTimersByTimeAsync(LOAD_MS);
  load.mockRejectedValue(new Error('offline'));
  await wallet.reload();
  expect(wallet.status.data).toMatchObject({ isLoading: false, isReloading: false, updatedAt });
  expect(loadStaking.mock.calls).toEqual([[false, true, true]]);

  const restarted = createWallet(storage).wallet;
  // The status record is read with the assets only, so a plain `rehydrate` wouldn't wait for it.
  // The hidden W5 block isn't among the stored fields and comes back as false.
  await restarted.rehydrate({ withAssets: true });
  expect(restarted.status.data).toMatchObject({ updatedAt, isW5BlockHidden: false });
});

test('a setup list that was dismissed in an earlier layout shows again', async () => {
  const storage = new MemoryStore();
  // The record carries no version, while the wallet asks for version 1, so `onUpdate` resets the
  // dismissal and the backup time stays.
  storage.items.set('a/setup', '{"setupDismissed":true,"lastBackupAt":5}');
  const { wallet } = createWallet(storage);
  await wallet.rehydrate();
  expect(wallet.setup.data).toMatchObject({ setupDismissed: false, lastBackupAt: 5 });
});
