/*
 * Runs SkyvaneInternal against a local network server whose URL serves as both endpoints. The two
 * keys differ, so a request's headers show which one was used. All tests share the server, and the
 * configuration has to be set before the first request.
 */
import { Address } from '@ton/core';
import { hang } from '@/utils/testing/hang';
import { issue } from '../../../localnet/http/tokens';
import type { Localnet } from '../../../localnet/server';
import { config } from '../config/config';
import { startTestNetwork } from '../testing/startTestNetwork';
import { SkyvaneInternal } from './SkyvaneInternal';

/**
 * Taking the methods off the object works because none of them uses `this`.
 */
const { subscribeToNotifications, unsubscribeFromNotifications, resolveDns, getExpiringDNS } =
  SkyvaneInternal;
let localnet: Localnet;

beforeAll(async () => {
  localnet = await startTestNetwork();
  const { url } = localnet;
  await config.set({
    skyvaneIOEndpoint: url,
    skyvaneV2Endpoint: url,
    skyvaneKey: 'internal',
    skyvaneV2Key: 'v2',
  });
});
// Puts the real fetch back, so that a spy from one test doesn't reach the next.
afterEach(() => jest.restoreAllMocks());
afterAll(() => localnet.close());

test("a wallet with a proof token subscribes to a dApp's notifications, and unsubscribes", async () => {
  const owner = new Address(0, Buffer.alloc(32, 8));
  const token = issue(owner, 'mainnet');
  const target = { app_url: 'https://app.example', account: owner.toString(), firebase_token: 'fcm' };
  const request = { ...target, commercial: true, silent: false };
  // Asks the server itself for its subscriptions, so the check doesn't rest on the code under
  // test.
  const getApps = async () => (await (await fetch(`${localnet.url}/localnet/pushes`)).json()).apps;

  await subscribeToNotifications(token, request);
  expect(await getApps()).toMatchObject([{ appUrl: target.app_url, commercial: true }]);
  await unsubscribeFromNotifications(token, target);
  expect(await getApps()).toEqual([]);

  // The text before the colon comes from `failWith`, the rest is the message of the error that it
  // wraps.
  await expect(subscribeToNotifications('forged', request)).rejects.toThrow(
    'Unable to subscribe to notifications: No proof token',
  );
  await expect(unsubscribeFromNotifications('forged', target)).rejects.toThrow(
    'Unable to unsubscribe from notifications: No proof token',
  );
});

test('a domain resolves with the key of the REST API, and is listed before it expires', async () => {
  // A spy without an implementation still lets the calls through to the server.
  const sent = jest.spyOn(globalThis, 'fetch');
  const record = await resolveDns('alice.ton');
  expect(sent.mock.lastCall?.[1]?.headers).toEqual({ Authorization: 'Bearer v2', Build: expect.any(String) });
  // The result may also be 'aborted' or false, so the type has to be narrowed before `wallet` is
  // read.
  const wallet = typeof record === 'object' ? record.wallet : null;
  expect(wallet?.account?.is_wallet).toBe(true);

  const { data } = await getExpiringDNS({ account_id: wallet?.address ?? '', period: 366 });
  expect(data.items).toMatchObject([{ name: 'alice.ton', dns_item: { address: expect.any(String) } }]);
  // A refusal doesn't reject here: `ok` tells of it, and the schema leaves `items` undefined.
  const refused = await getExpiringDNS({ account_id: 'nobody', period: 30 });
  expect([refused.ok, refused.data.items]).toEqual([false, undefined]);
});

test('a name that nobody has registered leads nowhere; of any other that fails nothing is known', async () => {
  // The slash and question mark are escaped, so 'alice.ton/resolve?' stays one segment and counts
  // as an unregistered name. Escaping leaves '..' as it is, and URL parsing folds
  // /v2/dns/../resolve into /v2/resolve; that lookup fails without a 404, hence false instead of
  // {}.
  const answers = ['nobody.ton', 'alice.ton/resolve?', '..'].map((domain) => resolveDns(domain));
  expect(await Promise.all(answers)).toEqual([{}, {}, false]);
});

test('a lookup is aborted in flight, or before it is sent', async () => {
  const controller = new AbortController();
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(hang);
  const inFlight = resolveDns('alice.ton', controller.signal);
  controller.abort();
  // The second lookup starts with a signal that is already aborted. `resolveDns` looks at the
  // signal and not at the error, so both end alike.
  expect([await inFlight, await resolveDns('alice.ton', controller.signal)]).toEqual(['aborted', 'aborted']);
});
