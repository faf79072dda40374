/*
 * Runs the wallet's side of the remote bridge against a local server, with simulated apps that
 * seal requests, post them and read the answers from an event stream of their own. createApp pairs
 * one app with one wallet session, and a test hands that connection to the bridge. What the wallet
 * would do with a request is replaced by handleRequest and connect, so the tests can check which
 * requests get that far, what the apps hear and when the user is led back. The tests share one
 * server, so streams, spies and broken routes are cleared after each.
 */
import { storage } from '@/platform/system/storage';
import { useToastStore } from '@/store/toast';
import { connectTo, eventually } from '@/wallet/testing/startTestEngine';
import { startTestNetwork } from '@/wallet/testing/startTestNetwork';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import type { Localnet } from '../../../localnet/server';
import { saveAppConnection } from '../connected-apps/connections';
import type { OwnedConnection } from '../connected-apps/lookups';
import { type RemoteConnection, TonConnectBridgeType } from '../connected-apps/records';
import { storeSessionKey } from '../connected-apps/session-keys';
import { useConnectedAppsStore } from '../connected-apps/store';
import type { AppRequest } from '../protocol';
import { redirectIfNeeded } from '../return-strategy';
import { createSessionKeyPair, seal, unseal } from '../session-crypto';
import { TonConnect } from '../TonConnect';
import { openEventStream } from './event-stream';
import { Outbox } from './Outbox';
import { post } from './post';
import { TonConnectRemoteBridge, TonConnectRemoteBridgeService } from './TonConnectRemoteBridge';

// Jest hoists this call above the constants below, so the factory can't use them. It leaves an
// empty object, which Object.assign fills once the mock functions exist.
jest.mock('../TonConnect', () => ({ TonConnect: {} }));
jest.mock('../return-strategy');

/**
 * Echoes the method as the result, so an answer shows which request it belongs to. Tests override
 * it for one call at a time.
 */
const handleRequest = jest.fn(
  async ({ id, method }: AppRequest, _: OwnedConnection<RemoteConnection>): Promise<object> => ({
    id,
    result: method,
  }),
);
const connect = jest.fn(async (..._: unknown[]) => ({ event: 'connect' }));
Object.assign(TonConnect, { handleRequestFromRemoteBridge: handleRequest, connect });

let localnet: Localnet;
const ends: (() => void)[] = [];

beforeAll(async () => {
  localnet = await startTestNetwork();
  await connectTo(localnet);
});

afterEach(async () => {
  TonConnectRemoteBridge.close();
  // splice empties the list while handing it over, so no clean-up runs again after a later test.
  for (const end of ends.splice(0)) end();
  localnet.mendRoutes();
  useToastStore.getState().actions.hide();
  // Clears the recorded calls but keeps the default implementations of handleRequest and connect;
  // a reset would take those away too.
  jest.clearAllMocks();
});
afterAll(() => localnet.close());

/** An app with a session of its own, and the wallet's connection to it. */
async function createApp() {
  const own = createSessionKeyPair();
  const wallet = createSessionKeyPair();
  // The connection below carries only the public key, so the secret one has to be stored before
  // the bridge is opened.
  await storeSessionKey(wallet);
  const connection: OwnedConnection<RemoteConnection> = {
    type: TonConnectBridgeType.Remote,
    sessionKeyPair: { publicKey: wallet.publicKey },
    clientSessionId: own.publicKey,
    replyItems: [],
    walletIdentifier: 'w',
  };

  const heard: unknown[] = [];
  let lastId = '0';
  // Built anew for each connection, so a stream that is opened again goes on after the last event
  // heard instead of repeating it.
  const getUrl = () => `${localnet.url}/bridge/events?client_id=${own.publicKey}&last_event_id=${lastId}`;
  ends.push(
    openEventStream(getUrl, ({ id = lastId, event, data }) => {
      if (event === 'heartbeat') return;
      lastId = id;
      const { from, message } = JSON.parse(data);
      // A message that can't be unsealed is recorded as null, so it shows up in the comparisons
      // instead of throwing inside the stream's callback.
      heard.push(JSON.parse(unseal(message, own, from) ?? 'null'));
    }),
  );

  const post = (body: string, from = own.publicKey) =>
    fetch(`${localnet.url}/bridge/message?client_id=${from}&to=${wallet.publicKey}&ttl=300`, {
      method: 'POST',
      body,
    });
  // Another key pair as `from` addresses this app's wallet session in a stranger's name.
  const ask = (request: object, from = own) =>
    post(seal(JSON.stringify(request), from, wallet.publicKey), from.publicKey);
  return { own, wallet, connection, heard, post, ask };
}

const pay = (id: string) => ({ id, method: 'sendTransaction', params: [] });

test('two apps at once get their own answers; what is broken, foreign or huge changes nothing', async () => {
  const [shop, game] = [await createApp(), await createApp()];
  await TonConnectRemoteBridge.open([shop.connection, game.connection]);

  // In turn: three bytes, text that was never sealed, a sealed request without a method, an
  // unknown sender, a known app writing to another app's session, and a million characters. Only
  // '5' and '6' are in order.
  await shop.post('AAAA');
  await shop.post(Buffer.from('no box, but long enough to hold a nonce').toString('base64'));
  await shop.ask({ id: '1' });
  await shop.ask(pay('2'), createSessionKeyPair());
  await shop.ask(pay('3'), game.own);
  await shop.ask({ ...pay('4'), params: ['x'.repeat(1_000_000)] });
  await shop.ask(pay('5'));
  await game.ask(pay('6'));

  // Arrays must match in length here, so an answer to any of the earlier messages would fail this.
  await eventually(() => expect([shop.heard, game.heard]).toMatchObject([[{ id: '5' }], [{ id: '6' }]]));
  expect(handleRequest.mock.calls.map(([{ id }, { clientSessionId }]) => [id, clientSessionId])).toEqual([
    ['5', shop.own.publicKey],
    ['6', game.own.publicKey],
  ]);
});

test('while the user looks at a request, the app may only disconnect', async () => {
  const shop = await createApp();
  await TonConnectRemoteBridge.open([shop.connection]);
  let confirm = (_: object) => {};
  // The promise's executor runs at once, so `confirm` is already the resolver when the request
  // arrives. Only the first request hangs on it; later ones get the default answer.
  handleRequest.mockReturnValueOnce(new Promise((resolve) => (confirm = resolve)));

  for (const request of [pay('1'), pay('2'), { id: '3', method: 'disconnect' }]) await shop.ask(request);
  const refusal = { code: 300, message: 'User has already opened the previous request' };
  await eventually(() => expect(shop.heard).toHaveLength(2));
  // The refusal and the disconnect may arrive in either order.
  expect(shop.heard).toEqual(
    expect.arrayContaining([
      { id: '2', error: refusal },
      { id: '3', result: 'disconnect' },
    ]),
  );
  // Two answers have gone out by now, but the user is still looking at request '1' and must not be
  // taken away from it.
  expect(redirectIfNeeded).not.toHaveBeenCalled();

  confirm({ id: '1', result: 'signed' });
  await eventually(() => expect(shop.heard).toContainEqual({ id: '1', result: 'signed' }));
  await eventually(() => expect(redirectIfNeeded).toHaveBeenCalledTimes(1));
});

test('requests sent while the stream is broken come once, also after a restart', async () => {
  const shop = await createApp();
  await TonConnectRemoteBridge.open([shop.connection]);
  await shop.ask(pay('1'));
  await eventually(() => expect(shop.heard).toHaveLength(1));

  localnet.breakRoute({ path: '/bridge/events', drop: true, times: 1 });
  await shop.ask(pay('2'));
  await eventually(() => expect(shop.heard).toHaveLength(2));

  TonConnectRemoteBridge.close();
  // Posted while no wallet is listening, so the bridge has to keep it until the next stream opens.
  await shop.ask(pay('3'));
  // A new instance has none of the old one's fields, so whatever stops '1' and '2' from being
  // asked again must have outlived close().
  const restarted = new TonConnectRemoteBridgeService();
  ends.push(() => restarted.close());
  await restarted.open([shop.connection]);
  await eventually(() => expect(shop.heard).toHaveLength(3));
  expect(handleRequest.mock.calls.map(([{ id }]) => id)).toEqual(['1', '2', '3']);
});

test('a message that is delivered again is asked once, and an app may count its ids anew', async () => {
  const shop = await createApp();
  const wallet = { identifier: 'w', isTestnet: false, bounceableAddress: 'EQ' } as Wallet;
  // Saving the connection puts it in the store under wallet 'w', the identifier that createApp
  // gives its connections.
  const wallets = jest.spyOn(vd, 'wallets', 'get').mockReturnValue(new Map([['w', wallet]]));
  ends.push(() => wallets.mockRestore());
  const details = { name: 'Shop', url: 'https://shop.test', icon: '', notificationsEnabled: false };
  await saveAppConnection(wallet, details, shop.connection);
  await TonConnectRemoteBridge.open([shop.connection]);

  // Both hold the same request with id '1' but are sealed separately. Three posts give two
  // answers: the repeated `paid` is dropped, while `next` counts as new despite its id.
  const [paid, next] = [1, 2].map(() => seal(JSON.stringify(pay('1')), shop.own, shop.wallet.publicKey));
  for (const body of [paid, paid, next]) await shop.post(body);
  await eventually(() => expect(shop.heard).toHaveLength(2));

  TonConnectRemoteBridge.close();
  // Reads the store back from storage, as a fresh start would, so that messages already handled
  // are recognised from what was saved.
  await useConnectedAppsStore.rehydrate();
  const restarted = new TonConnectRemoteBridgeService();
  ends.push(() => restarted.close());
  await restarted.open([shop.connection]);
  // The leading space makes the text differ from the first delivery though the sealed content is
  // the same, so comparing raw bodies wouldn't be enough.
  for (const body of [next, ` ${paid}`]) await shop.post(body);
  await shop.ask(pay('2'));
  await eventually(() => expect(shop.heard).toHaveLength(3));
  expect(handleRequest.mock.calls.map(([{ id }]) => id)).toEqual(['1', '1', '2']);
});

test('an answer that the bridge refuses is posted again, and only then the user is led back', async () => {
  const shop = await createApp();
  await TonConnectRemoteBridge.open([shop.connection]);
  handleRequest.mockImplementationOnce(async ({ id }) => {
    // Broken only from within the handler: the request itself came in by this route, and now just
    // the answer meets the 503.
    localnet.breakRoute({ path: '/bridge/message', status: 503 });
    return { id, result: 'signed' };
  });
  await shop.ask(pay('1'));

  await eventually(async () => {
    const requests: { status: number }[] = await (await fetch(`${localnet.url}/localnet/requests`)).json();
    // Two refusals prove that the answer was tried again, not merely that it failed.
    expect(requests.filter(({ status }) => status === 503)).toHaveLength(2);
  });
  const leadBack = jest.fn();
  // redirectIfNeeded is called early, with a promise of the delivery's outcome. One microtask
  // later a promise that had already settled would have called leadBack.
  jest.mocked(redirectIfNeeded).mock.calls[0][0].then(leadBack);
  await Promise.resolve();
  expect(leadBack).not.toHaveBeenCalled();
  localnet.mendRoutes();
  await eventually(() => expect(leadBack).toHaveBeenCalledWith(true));
  await eventually(() => expect(shop.heard).toEqual([{ id: '1', result: 'signed' }]));
});

test('an answer waits for a phone that is put away, but not for ever for the bridge', async () => {
  jest.useFakeTimers();
  const send = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('Offline'));
  ends.push(
    () => send.mockRestore(),
    () => jest.useRealTimers(),
  );
  const write = () => post({ id: '1' }, createSessionKeyPair(), createSessionKeyPair().publicKey);
  const answer = write();
  // The pauses are 1, 2, 4, 8 and then 16 seconds, so the tries fall at 0, 1, 3, 7 and 15, and the
  // next is due at 31.
  await jest.advanceTimersByTimeAsync(20_000);
  // Moves the clock by an hour without running timers, like a phone that sleeps. Lateness measured
  // by the clock would give up here; only summed pauses count, so the try at 47 seconds still
  // succeeds.
  jest.setSystemTime(Date.now() + 3_600_000);
  await jest.advanceTimersByTimeAsync(20_000);
  send.mockResolvedValueOnce(new Response());
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await answer).toBe(true);

  const refused = write();
  // The pauses add up to 287 seconds at the last try; another 16 would pass the limit of 300, so
  // it resolves to false well within this time.
  await jest.advanceTimersByTimeAsync(400_000);
  expect(await refused).toBe(false);
});

test('an app whose request is open or answered when the wallet is ended hears of it from the next run', async () => {
  const shop = await createApp();
  // A new Outbox sees what the next run would find in storage, and the app's own key opens each
  // letter as the app would.
  const listLeftovers = async () =>
    (await new Outbox().takeLeftovers()).map(({ from, to, body }) => [
      from,
      to,
      JSON.parse(unseal(body, shop.own, from) ?? 'null'),
    ]);
  const { publicKey: from } = shop.wallet;
  const to = shop.own.publicKey;
  let confirm = (_: object) => {};
  handleRequest.mockReturnValueOnce(new Promise((resolve) => (confirm = resolve)));
  await TonConnectRemoteBridge.open([shop.connection]);
  await shop.ask(pay('1'));
  const interrupted = { id: '1', error: expect.objectContaining({ code: 0 }) };
  // While the request is open, an error stands ready in the outbox, in case the wallet ends before
  // the user decides.
  await eventually(async () => expect(await listLeftovers()).toEqual([[from, to, interrupted]]));

  localnet.breakRoute({ path: '/bridge/message', status: 503 });
  confirm({ id: '1', result: 'signed' });
  const answer = { id: '1', result: 'signed' };
  // The real answer has taken the place of the error; with both left, the next run would send the
  // app two contradicting replies.
  await eventually(async () => expect(await listLeftovers()).toEqual([[from, to, answer]]));

  localnet.mendRoutes();
  await eventually(() => expect(shop.heard).toEqual([answer]));
  await eventually(async () => expect(await listLeftovers()).toEqual([]));
});

test('what no bridge has taken for a week is tried no more', async () => {
  const { storeKey } = new Outbox();
  const writtenAt = Date.now() - 8 * 24 * 3_600_000;
  // The index becomes the body: '0' is eight days old and is dropped, while '1' has no writtenAt
  // and is still returned.
  const letters = [{ writtenAt }, {}].map((age, body) => ({ from: 'a', to: 'b', body: `${body}`, ...age }));
  await storage.setItem(storeKey, JSON.stringify({ letters }));
  expect(await new Outbox().takeLeftovers()).toMatchObject([{ body: '1' }]);
  await storage.removeItem(storeKey);
});

test('a link that was used twice leaves both sessions working', async () => {
  const [first, second] = [await createApp(), await createApp()];
  // One app id now belongs to two wallet sessions, so the app's id alone can't tell which
  // connection a request is for; the wallet key it was sealed to can.
  const twin = { ...second.connection, clientSessionId: first.own.publicKey };
  await TonConnectRemoteBridge.open([first.connection, twin]);
  await first.ask(pay('1'));
  await second.ask(pay('2'), first.own);
  await eventually(() => expect(first.heard).toHaveLength(2));
  expect(handleRequest.mock.calls.map(([{ id }, connection]) => [id, connection])).toEqual([
    ['1', first.connection],
    ['2', twin],
  ]);
});

describe('a connect link', () => {
  const open = async () => true;
  // Shows decoding that goes too far: `%41` would turn into "A", and the lone percent sign in
  // `100%` can't be decoded at all.
  const request = {
    manifestUrl: 'https://shop.test/%41.json',
    items: [{ name: 'ton_proof', payload: '100%' }],
  };
  const json = JSON.stringify(request);
  const id = 'ab'.repeat(32);

  test.each([
    ['once encoded', json],
    ['twice encoded', encodeURIComponent(json)],
  ])('%s is read', async (_, r) => {
    await TonConnectRemoteBridge.handleConnectDeeplink({ v: '2', id, r }, open);
    expect(connect).toHaveBeenCalledWith(2, request, expect.objectContaining({ clientSessionId: id }));
  });

  // The second id is cut by six characters and gets six others, so it still has 64 and a check of
  // length alone would let it through.
  test.each([
    ['a short session id', { v: '2', id: 'ab', r: json }],
    ['a session id that would reach into the address', { v: '2', id: `${id.slice(6)}&ttl=1`, r: json }],
    ['a request that is no JSON', { v: '2', id, r: '{%' }],
  ])('with %s is refused before anyone is asked', async (_, query) => {
    await TonConnectRemoteBridge.handleConnectDeeplink(query, open);
    expect(connect).not.toHaveBeenCalled();
    expect(useToastStore.getState().currentToast?.message).toBe('Bad request');
  });
});
