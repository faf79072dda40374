/*
 * Checks how connected apps are stored, found by page address, merged and removed, along with the
 * session keys and push subscriptions that belong to them. The tests save connections through the
 * real store and read them back by lookup, or write a stored document and load it as a new start
 * would. The push service is replaced by two spies, and the wallets by plain objects placed in
 * `vd`. Both are set up again and the store is emptied before each test, because all of them work
 * on the same account and site.
 */
import { push } from '@/platform/system/push';
import { secureStore } from '@/platform/system/secure-store';
import { storage } from '@/platform/system/storage';
import { useToastStore } from '@/store/toast';
import { SkyvaneInternal } from '@/wallet/indexer/SkyvaneInternal';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import {
  removeConnectedApp,
  removeInjectedConnection,
  removeRemoteConnection,
  saveAppConnection,
} from './connections';
import { findConnectedAppByUrl, getAllConnections } from './lookups';
import {
  disableNotifications,
  enableNotifications,
  unsubscribeFromAllNotifications,
  unsubscribeFromNotifications,
} from './pushes';
import { type InjectedConnection, type RemoteConnection, TonConnectBridgeType } from './records';
import { readSessionKey, storeSessionKey } from './session-keys';
import { eraseConnections, settleStoredSessions, useConnectedAppsStore } from './store';

// Starts empty; beforeEach and listOwners put in the wallets that a test needs.
jest.mock('@/wallet/vd', () => ({ vd: {} }));

const wallet = {
  identifier: 'w',
  isTestnet: false,
  bounceableAddress: 'EQwallet',
  address: { ton: { raw: '0:1' } },
  tonProof: { tonProofToken: 'token' },
  notifications: { state: { data: { isSubscribed: true } } },
} as Wallet;

const SHOP = 'https://shop.test';
const shop = { name: 'Shop', url: SHOP, icon: 'icon.png', notificationsEnabled: false };
const injected: InjectedConnection = { type: TonConnectBridgeType.Injected, replyItems: [] };
/**
 * One id yields both the session's public key and the app's session id: remote('1') is removed by
 * 'app-1', while its secret is kept under '1'.
 */
const remote = (id: string): RemoteConnection => ({
  type: TonConnectBridgeType.Remote,
  sessionKeyPair: { publicKey: id },
  clientSessionId: `app-${id}`,
  replyItems: [],
});

const subscribe = jest.spyOn(SkyvaneInternal, 'subscribeToNotifications');
const unsubscribe = jest.spyOn(SkyvaneInternal, 'unsubscribeFromNotifications');
const readDocument = () => storage.getItem('TCApps');
const findShop = () => findConnectedAppByUrl(SHOP);
const countConnections = () => getAllConnections(useConnectedAppsStore.getState()).length;

beforeEach(async () => {
  // A reset also drops implementations and one-time results left by an earlier test, so the
  // default answer has to be given again.
  subscribe.mockReset().mockResolvedValue({});
  unsubscribe.mockReset().mockResolvedValue({});
  Object.assign(vd, { wallet, wallets: new Map([['w', wallet]]) });
  await useConnectedAppsStore.getState().actions.updateAll(() => ({}));
});

// The deepest matching app wins, and paths match by whole segments: /books/7 belongs to Books,
// /bookshelf only to Shop. The last two addresses begin with the same text as the shop's but name
// other hosts, and http doesn't count as https.
test.each([
  [SHOP, 'Shop'],
  [`${SHOP}/pay/now?id=1`, 'Shop'],
  [`${SHOP}?ref=1`, 'Shop'],
  [`${SHOP}#top`, 'Shop'],
  [`${SHOP}/books/`, 'Books'],
  [`${SHOP}/books/7`, 'Books'],
  [`${SHOP}/bookshelf`, 'Shop'],
  ['https://www.shop.test/pay', 'Shop'],
  ['http://shop.test', undefined],
  [`${SHOP}ping.test`, undefined],
  [`${SHOP}.evil.test`, undefined],
])('a page at %s belongs to %s', (url, name) => {
  // Not awaited: the lookup below relies on the store having changed by the time the call returns.
  void saveAppConnection(wallet, shop, injected);
  void saveAppConnection(wallet, { ...shop, name: 'Books', url: `${SHOP}/books` }, injected);
  expect(findConnectedAppByUrl(url)?.name).toBe(name);
});

describe('an app stays one', () => {
  // Lists the account's records whatever keys they are stored under, so a duplicate shows up as a
  // second entry.
  const list = () => Object.values(useConnectedAppsStore.getState().connectedApps.mainnet.EQwallet ?? {});

  test.each([
    ['spells its site with "www."', SHOP, 'https://www.shop.test/'],
    ['spells its site with a capital letter', SHOP, 'https://Shop.test'],
    ['leaves the scheme out', SHOP, 'shop.test'],
    ['names a site of the TON network by http', 'https://name.ton', 'http://name.ton'],
  ])('whose manifest %s, also if an earlier version has stored two', async (_, url, other) => {
    void saveAppConnection(wallet, { ...shop, url }, remote('1'));
    await saveAppConnection(wallet, { ...shop, url: other }, remote('2'));
    // The later spelling of the address replaces the earlier one, and the connections of both are
    // kept.
    expect(list()).toMatchObject([{ url: other, connections: [remote('1'), remote('2')] }]);

    const [one, two] = [url, other].map((each, id) => ({
      ...shop,
      url: each,
      connections: [remote(`${id}`)],
    }));
    // Two records of one app under separate keys, which saving would have merged. Loading the
    // document has to join them, with the connections in their stored order.
    const connectedApps = { mainnet: { EQwallet: { one, two } } };
    await storage.setItem('TCApps', JSON.stringify({ state: { connectedApps }, version: 0 }));
    await useConnectedAppsStore.rehydrate();
    expect(list()).toMatchObject([{ connections: [remote('0'), remote('1')] }]);
  });

  test.each([
    ['a page, then elsewhere', [`${SHOP}/`, undefined]],
    ['elsewhere, then a page', [undefined, `${SHOP}/pay`]],
  ])('that connects from %s, and whose manifest lies deeper', (_, pages) => {
    for (const page of pages) {
      void saveAppConnection(wallet, { ...shop, url: `${SHOP}/app/start` }, remote('1'), page);
    }
    // The record ends up at the site's root in either order, so pages outside /app/start find it
    // as well. The same connection was saved twice and is listed twice.
    expect(list()).toMatchObject([{ url: SHOP, connections: [remote('1'), remote('1')] }]);
  });
});

test('a page can use its connection, though its app was known by a deeper manifest before', () => {
  void saveAppConnection(wallet, { ...shop, url: `${SHOP}/app` }, remote('1'));
  void saveAppConnection(wallet, shop, injected, `${SHOP}/app/pay`);
  // The deeper record at /app wins the lookup for this page. Had the new connection gone into a
  // separate record for the site's root, the page wouldn't find it.
  expect(findConnectedAppByUrl(`${SHOP}/app/pay`)?.connections).toEqual([remote('1'), injected]);
});

test('an account that is also watched speaks to apps through the wallet that can sign', async () => {
  const watched = { ...wallet, identifier: 'watched', isWatchOnly: true } as Wallet;
  const signer = { ...wallet, identifier: 'signer', isSigner: true } as Wallet;
  // Replaces the wallets, with the first as the current one, and tells which of them each
  // connection is assigned to. They all share one address.
  const listOwners = (...wallets: Wallet[]) => {
    Object.assign(vd, {
      wallet: wallets[0],
      wallets: new Map(wallets.map((each) => [each.identifier, each])),
    });
    return getAllConnections(useConnectedAppsStore.getState()).map(
      ({ walletIdentifier }) => walletIdentifier,
    );
  };
  await saveAppConnection(wallet, shop, remote('1'));
  // The ordinary wallet is chosen over a watched one and a signer listed before it, and over its
  // twin listed after it. The single connection isn't repeated for each wallet of the account.
  expect(listOwners(watched, signer, wallet, { ...wallet, identifier: 'twin' } as Wallet)).toEqual(['w']);
  expect(listOwners(watched, signer)).toEqual(['signer']);
  expect(listOwners(watched)).toEqual([]);
  // The watched wallet is the current one now, so the lookup by address finds nothing either,
  // although the record is still stored.
  expect(findShop()).toBeNull();
});

test('connecting again keeps the icon and the connections', () => {
  void saveAppConnection(wallet, shop, remote('1'));
  // The query doesn't make this another app. The new name is taken over, but an empty icon doesn't
  // erase the one already known.
  void saveAppConnection(wallet, { ...shop, url: `${SHOP}/?ref=1`, name: 'New', icon: '' }, remote('2'));
  expect(getAllConnections(useConnectedAppsStore.getState())).toEqual([
    { ...remote('1'), walletIdentifier: 'w' },
    { ...remote('2'), walletIdentifier: 'w' },
  ]);
  expect(findConnectedAppByUrl(`${SHOP}/?ref=1`)).toMatchObject({ name: 'New', icon: 'icon.png' });
});

test("a page can't restore the connection that was taken away, until it connects anew", () => {
  void saveAppConnection(wallet, shop, injected);
  void saveAppConnection(wallet, shop, remote('1'));
  removeInjectedConnection(wallet, SHOP);
  // A connection through the bridge leaves the page's automatic connection disabled; only a new
  // injected one enables it again.
  void saveAppConnection(wallet, shop, remote('2'));
  expect(findShop()).toMatchObject({ autoConnectDisabled: true, connections: [remote('1'), remote('2')] });
  void saveAppConnection(wallet, shop, injected);
  expect(findShop()?.autoConnectDisabled).toBeFalsy();
});

test('an app goes with its last connection, and its messages with it', async () => {
  void saveAppConnection(wallet, shop, remote('1'));
  void saveAppConnection(wallet, shop, remote('2'));
  removeRemoteConnection(wallet, SHOP, 'app-1');
  expect(findShop()?.connections).toEqual([remote('2')]);
  removeConnectedApp(wallet, SHOP);
  expect(findShop()).toBeNull();

  // The removals above aren't awaited and ask for the push token themselves; waiting for it here
  // lets their requests go out first.
  await push.getToken();
  const target = { account: 'EQwallet', app_url: SHOP, firebase_token: 'push-token' };
  // The app had notifications off, but its removal unsubscribes it all the same.
  expect(unsubscribe.mock.calls).toEqual([
    ['token', target],
    ['token', target],
  ]);
});

describe('the secret key of a session', () => {
  /** A run of the app that finds this document. */
  async function start(connection: RemoteConnection) {
    // The document must be in storage before the store reads it, and only then can its sessions be
    // matched with their keys.
    const connectedApps = { mainnet: { EQwallet: { hash: { ...shop, connections: [connection] } } } };
    await storage.setItem('TCApps', JSON.stringify({ state: { connectedApps }, version: 0 }));
    await useConnectedAppsStore.rehydrate();
    await settleStoredSessions();
  }

  test('lives in the keychain for as long as the session', async () => {
    // Stored before the start, because a session whose key can't be found is dropped there.
    await storeSessionKey({ publicKey: 'a', secretKey: 'secret' });
    await start(remote('a'));
    expect(countConnections()).toBe(1);
    removeConnectedApp(wallet, SHOP);
    expect(await secureStore.getItem('tonconnect-session-a')).toBeNull();
  });

  test('goes with the last wallet that can sign for its account', async () => {
    await storeSessionKey({ publicKey: 'd', secretKey: 'secret' });
    await start(remote('d'));
    // Erasing another account must leave this session alone; erasing its own takes the key and the
    // stored record with it.
    await eraseConnections(['EQother']);
    expect(countConnections()).toBe(1);
    await eraseConnections(['EQwallet']);
    expect(await secureStore.getItem('tonconnect-session-d')).toBeNull();
    expect(await readDocument()).not.toContain('app-d');
  });

  test('moves there out of an older document', async () => {
    // Here the secret lies in the document itself. After the start it is in the keychain, and the
    // session stays without it.
    await start({ ...remote('b'), sessionKeyPair: { publicKey: 'b', secretKey: 'secret' } });
    expect(await readSessionKey('b')).toBe('secret');
    expect(await readDocument()).toContain('app-b');
    expect(await readDocument()).not.toContain('secret');
  });

  test('that is gone takes the session with it; one that is locked away does not', async () => {
    // The key is never stored. In the first start the read fails, which says nothing about the
    // key, so the session is kept; in the second the keychain answers that there is none, and the
    // session goes.
    jest.spyOn(secureStore, 'getItem').mockRejectedValueOnce(new Error('Locked'));
    await start(remote('c'));
    expect(countConnections()).toBe(1);
    await start(remote('c'));
    expect(countConnections()).toBe(0);
  });
});

test('notifications are on once the push service has agreed, and a refusal is told', async () => {
  void saveAppConnection(wallet, { ...shop, url: `${SHOP}/` }, remote('1'));
  subscribe.mockRejectedValueOnce(new Error('Unable to subscribe'));
  await enableNotifications(wallet, SHOP, 'app-1');
  expect(findShop()?.notificationsEnabled).toBe(false);
  expect(useToastStore.getState().currentToast?.message).toBe('Unable to subscribe');

  await enableNotifications(wallet, `${SHOP}/`, 'app-1');
  expect(findShop()?.notificationsEnabled).toBe(true);
  // Any page of the app will do as its address. Turning notifications off doesn't unsubscribe: it
  // subscribes again, silent and not commercial.
  await disableNotifications(wallet, `${SHOP}/cart?id=1`);
  expect(findShop()?.notificationsEnabled).toBe(false);

  const target = { account: 'EQwallet', app_url: SHOP, firebase_token: 'push-token' };
  // The first call is the refused one. The address is sent without the trailing slash it was saved
  // with.
  expect(subscribe.mock.calls.slice(1)).toEqual([
    ['token', { ...target, session_id: 'app-1', commercial: true, silent: false }],
    ['token', { ...target, commercial: false, silent: true }],
  ]);
});

test("an app's messages are silent while those of its own wallet are off, whichever is current", async () => {
  const notifications = { state: { data: { isSubscribed: false } } };
  const muted = { ...wallet, identifier: 'muted', notifications } as Wallet;
  // `wallet` is the current one for both calls, so taking the setting from it would make the first
  // call loud.
  await enableNotifications(muted, SHOP);
  await enableNotifications(wallet, SHOP);
  expect(subscribe.mock.calls).toMatchObject([
    ['token', { silent: true }],
    ['token', { silent: false }],
  ]);
});

test('an app that goes leaves those of another on its site on', async () => {
  const books = `${SHOP}/books`;
  for (const url of [SHOP, books]) {
    void saveAppConnection(wallet, { ...shop, url, notificationsEnabled: true }, injected);
  }
  // Started before the removal but finished after it. By then /books would match the shop, the
  // only app left on the site, so looking it up late would turn off the wrong app's notifications.
  const ending = unsubscribeFromNotifications(wallet, books);
  removeConnectedApp(wallet, books);
  await ending;
  expect(findShop()?.notificationsEnabled).toBe(true);
});

test('a page that says goodbye takes nothing from a neighbour on its host, or from the owner of a watched account', () => {
  const books = { ...shop, url: `${SHOP}/books` };
  void saveAppConnection(wallet, books, injected);
  // /evil shares the host but doesn't lie under /books, so nothing is removed.
  removeInjectedConnection(wallet, `${SHOP}/evil`);
  // The address is right this time, but a watched wallet doesn't own the account's connections.
  removeInjectedConnection({ ...wallet, isWatchOnly: true } as Wallet, books.url);
  expect(unsubscribe).not.toHaveBeenCalled();
  expect(countConnections()).toBe(1);
});

test('only apps that notify the wallet are unsubscribed, and none without a proof token', async () => {
  void saveAppConnection(wallet, shop, injected);
  void saveAppConnection(wallet, { ...shop, url: 'https://news.test', notificationsEnabled: true }, injected);
  // Without a proof token no request is sent, so the one call expected below comes from the second
  // wallet.
  await unsubscribeFromAllNotifications({ ...wallet, tonProof: {} } as Wallet);
  await unsubscribeFromAllNotifications(wallet);
  await push.getToken();
  expect(unsubscribe.mock.calls).toMatchObject([['token', { app_url: 'https://news.test' }]]);
});
