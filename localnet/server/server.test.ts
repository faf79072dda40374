/*
 * Runs a real localnet in the test process and talks to it over HTTP and websockets, as an app
 * would. Most tests share one server, so its state carries over from test to test: balances are
 * compared with what they were before, and faults are cleared after each test that sets them.
 * Tests that need gifts, a busy port or a shutdown start a server of their own.
 */
import { createServer, get } from 'node:http';
import { text } from 'node:stream/consumers';
import { WebSocket } from 'ws';
import { faucetAddress } from '../chain/faucet';
import { type Localnet, startLocalnet } from './index';
import { PortTaken } from './listen';

const somebody = 'UQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqEBI';

let localnet: Localnet;

beforeAll(async () => {
  // Port 0 lets test runs go side by side without fighting over a port. Gifts are off, since they
  // would arrive in the middle of the balance checks.
  localnet = await startLocalnet({ port: 0, tlsPort: 0, welcome: false, quiet: true });
});
afterAll(() => localnet.close());

/**
 * A string goes out as it is, which is how broken JSON can be sent. The content type is set only
 * along with a body, because Fastify refuses an empty body that claims to be JSON.
 */
const send = (method: string, path: string, body?: unknown) =>
  fetch(localnet.url + path, {
    method,
    ...(body !== undefined && {
      body: typeof body === 'string' ? body : JSON.stringify(body),
      headers: { 'content-type': 'application/json' },
    }),
  });

const fund = () => send('POST', '/localnet/fund', { address: somebody, amount: '1' });

/**
 * The empty prefix reads mainnet and "/testnet" the other network; the balance comes in nanos.
 */
const balance = async (prefix = '') => {
  const account = await (await send('GET', `${prefix}/v2/accounts/${somebody}`)).json();
  return account.balance;
};

/** Browsers know that "*.localhost" is this computer; Node has to be led there. */
function visit(address: string, headers = {}) {
  // The connection goes to the localnet's own address while the Host header keeps the name from
  // the URL, by which the server tells its sites apart.
  const { host, pathname, search } = new URL(address);
  return new Promise<{ status?: number; body: string }>((resolve, reject) => {
    get(localnet.url + pathname + search, { headers: { host, ...headers } }, (reply) =>
      text(reply).then((body) => resolve({ status: reply.statusCode, body }), reject),
    ).on('error', reject);
  });
}

test('the boot reply names services that answer, for both networks', async () => {
  // What to append to an address of the boot reply to get a path that answers. A key that is not
  // listed is visited as it stands.
  const routes: Record<string, string> = {
    verdaneEndpoint: '/apps/popular',
    apkHost: '/apk/verdane.apk',
    subscriptionsHost: `/v1/subscriptions?address=${somebody}`,
    skyvaneIOEndpoint: '/v2/status',
    skyvaneV2Endpoint: '/v2/rates?tokens=ton&currencies=usd',
    skyvaneMainnetHost: '/v2/status',
    skyvaneTestnetHost: '/v2/status',
    batteryHost: '/recharge-methods',
    batteryTestnetHost: '/recharge-methods',
    tronapiHost: '/api/v2/settings',
    tronapiTestnetHost: '/api/v2/settings',
    scamEndpoint: '/v1/tonconnect/blacklisted',
    web_swaps_url: '/tokens',
    websiteUrl: '/terms',
  };
  const testedElsewhere = [
    'bridgeUrl',
    'transactionExplorer',
    'tonEndpoint',
    'holdersService',
    'batteryRefundEndpoint',
    'cachedMediaEndpoint',
  ];
  const tables = await (await send('GET', '/keys/all?build=1&platform=android&lang=en')).json();
  expect(Object.keys(tables)).toEqual(['mainnet', 'testnet']);
  for (const [network, table] of Object.entries<Record<string, unknown>>(tables)) {
    for (const [key, value] of Object.entries(table)) {
      // The tables also hold flags and other values that are not addresses.
      if (typeof value !== 'string' || !value.startsWith('http') || testedElsewhere.includes(key)) continue;
      // An address may carry "%s" where an account belongs; it is filled in before the path is
      // appended.
      const url = value.replace('%s', somebody) + (routes[key] ?? '');
      // Network, key and url stand on both sides only so that a failure shows which address did
      // not answer 200.
      expect([network, key, url, (await visit(url)).status]).toEqual([network, key, url, 200]);
    }
  }
});

test('each app of the catalogue is a site of its own, which a frame gets wrapped', async () => {
  const { data } = await (await send('GET', '/apps/popular')).json();
  const { name, url } = data.categories[0].apps[0];
  expect((await visit(url)).body).toContain(`<h1>${name}</h1>`);
  expect(JSON.parse((await visit(`${url}/tonconnect-manifest.json`)).body)).toMatchObject({ name, url });
  expect((await visit(`${url}/nowhere`)).status).toBe(404);
  // Browsers send this header when a page loads into a frame. The script has to stand ahead of the
  // page's own markup, hence the anchored pattern.
  expect((await visit(url, { 'sec-fetch-dest': 'iframe' })).body).toMatch(/^<!doctype html><script>/);
});

test('funds arrive, exactly and on the chosen network only', async () => {
  const before = [await balance(), await balance('/testnet')];
  expect((await send('POST', '/localnet/fund', { address: somebody, amount: '1.500000001' })).status).toBe(
    200,
  );
  // 1.500000001 is 1,500,000,001 nanos: the last digit would be lost if the amount were rounded on
  // its way. Testnet has to stay as it was.
  expect([await balance(), await balance('/testnet')]).toEqual([before[0] + 1_500_000_001, before[1]]);
  await send('POST', '/localnet/fund', { address: somebody, amount: '2', network: 'testnet' });
  expect(await balance('/testnet')).toBe(before[1] + 2_000_000_000);
});

// Each case breaks one rule of the input; the fraction, for example, is a tenth of the smallest
// unit.
test.each([
  ['a number', { address: somebody, amount: 1 }],
  ['a sign', { address: somebody, amount: '-1' }],
  ['nothing', { address: somebody, amount: '0' }],
  ['a fraction of a nano', { address: somebody, amount: '0.0000000001' }],
  ['no address', { address: 'me', amount: '1' }],
  ['broken JSON', '{"address":'],
])('refuses to fund %s with a reason', async (_what, body) => {
  const reply = await send('POST', '/localnet/fund', body);
  // toEqual allows no further fields, so the reply must hold the reason and nothing else.
  expect([reply.status, await reply.json()]).toEqual([400, { error: expect.any(String) }]);
});

// A case without a body is sent as GET, the others as POST. The huge numbers check that values out
// of range end in a refusal, not in a server error.
test.each<[string, object | undefined]>([
  ['/v2/accounts/%', undefined],
  [`/v2/accounts/${'1'.repeat(200)}`, undefined],
  ['/v2/websocket', undefined],
  [`/v2/blockchain/accounts/${faucetAddress}/methods/seqno?args=${'9'.repeat(99)}`, undefined],
  ['/localnet/clock', { seconds: 1e300 }],
  ['/localnet/cycle', { seconds: 1e300 }],
  ['/localnet/pace', { milliseconds: 1e300 }],
])('%s is refused with nothing but a reason', async (path, body) => {
  const reply = await send(body ? 'POST' : 'GET', path, body);
  // Any status from 400 to 499 passes: 404 / 100 rounds down to 4, while a 500 would give 5.
  expect([Math.floor(reply.status / 100), await reply.json()]).toEqual([4, { error: expect.any(String) }]);
});

describe('faults', () => {
  // The faults live on the shared server, so one left behind would break later tests.
  afterEach(() => send('DELETE', '/localnet/faults'));
  const status = async (path = '/v2/status') => (await send('GET', path)).status;

  test('fail as often as asked, and only where asked', async () => {
    // The method is given in lower case on purpose or not, it matches either way: the schema turns
    // it into upper case.
    await send('POST', '/localnet/faults', { path: '/v2/*', method: 'get', status: 503, times: 2 });
    // The pattern is matched from the start of the path, so the testnet request neither fails nor
    // uses up one of the two times.
    expect(await status('/testnet/v2/status')).toBe(200);
    // The awaits in the array run one after the other, which makes the order of the statuses
    // certain.
    expect([await status(), await status(), await status()]).toEqual([503, 503, 200]);
  });

  test('answer with another body until they are cleared', async () => {
    // A fault with a body and no status answers with 200.
    await send('POST', '/localnet/faults', { path: '/notifications', body: { notifications: [] } });
    expect(await (await send('GET', '/notifications')).json()).toEqual({ notifications: [] });
    await send('DELETE', '/localnet/faults');
    expect(await (await send('GET', '/notifications')).json()).not.toEqual({ notifications: [] });
  });

  test('hang a request and end the connection of another', async () => {
    // The delay far outlasts the 300 ms after which the client gives up, so the request ends by
    // the client's timeout.
    await send('POST', '/localnet/faults', { path: '/v2/status', delay: 60_000 });
    await send('POST', '/localnet/faults', { path: '/v2/liteserver/*', drop: true });
    const hanging = fetch(`${localnet.url}/v2/status`, { signal: AbortSignal.timeout(300) });
    await expect(hanging).rejects.toThrow('timeout');
    await expect(send('GET', '/v2/liteserver/get_time')).rejects.toThrow('fetch failed');
  });

  // Both cases let the handler run and spoil only its reply: one swaps the text, the other cuts
  // the connection, which makes fetch reject.
  test.each([
    ['replaced', { status: 503, body: 'Busy' }, async () => (await fund()).text(), 'Busy'],
    ['lost', { drop: true }, () => fund().catch(() => 'nothing'), 'nothing'],
  ])('let a request through whose reply is %s', async (_, fault, ask, answer) => {
    const before = await balance();
    await send('POST', '/localnet/faults', { path: '/localnet/fund', replyOnly: true, ...fault });
    expect(await ask()).toBe(answer);
    // The money has arrived although the caller was told otherwise. One coin is 1e9 nanos, and the
    // check asks for more than 99% of it.
    expect((await balance()) - before).toBeGreaterThan(0.99e9);
  });

  test('silence open websockets and new ones', async () => {
    const connect = async () => {
      const socket = new WebSocket(`${localnet.url.replace('http', 'ws')}/v2/websocket`);
      await new Promise((resolve) => socket.once('open', resolve));
      const heard = jest.fn();
      socket.on('message', heard);
      return { socket, heard, ask: () => socket.send('{"id":1,"method":"subscribe_account","params":[]}') };
    };
    const old = await connect();
    await send('POST', '/localnet/faults', { path: '/v2/websocket', drop: true, replyOnly: true });
    // Two ways into silence: the old socket is corked when the fault is set, the new one when its
    // first frame arrives. The new one can still open, since its handshake is answered before
    // that.
    const silent = [old, await connect()];
    for (const { ask } of silent) ask();
    await send('DELETE', '/localnet/faults');
    // A third connection, made after the faults are gone, asks last. Once its answer is here, the
    // server has had time to answer the first two, so their zero messages mean silence and not
    // haste.
    const talking = await connect();
    talking.ask();
    await new Promise((resolve) => talking.socket.once('message', resolve));
    expect(silent.map(({ heard }) => heard.mock.calls.length)).toEqual([0, 0]);
  });

  test('end open websockets and refuse new ones', async () => {
    const url = `${localnet.url.replace('http', 'ws')}/v2/websocket`;
    const outcome = (socket: WebSocket) =>
      new Promise((resolve) =>
        socket.once('error', () => resolve('refused')).once('close', () => resolve('closed')),
      );
    const open = new WebSocket(url);
    await new Promise((resolve) => open.once('open', resolve));
    // Listening has to start before the fault is set, or the close could pass unheard.
    const ended = outcome(open);
    await send('POST', '/localnet/faults', { path: '/v2/websocket', drop: true });
    // The first event decides the outcome: a refused handshake raises an error before its close,
    // while an open socket that is cut just closes.
    expect([await ended, await outcome(new WebSocket(url))]).toEqual(['closed', 'refused']);
  });
});

test('tells which requests came, and a page from data that is missing', async () => {
  const reply = await send('GET', '/v2/nothing?x=1');
  expect([reply.status, await reply.json()]).toEqual([404, { error: 'Nothing at GET /v2/nothing?x=1' }]);
  const requests = await (await send('GET', '/localnet/requests')).json();
  // The journal skips paths below /localnet/, so asking for the list does not add to it and the
  // last entry is the request from above.
  expect(requests.at(-1)).toEqual({
    method: 'GET',
    path: '/v2/nothing',
    query: { x: '1' },
    status: 404,
    at: expect.any(Number),
  });
});

test('a wallet that shows up finds gifts, once', async () => {
  // Welcome is left at its default here, which brings the few gifts and not one of everything.
  const welcoming = await startLocalnet({ port: 0, quiet: true });
  const socket = new WebSocket(`${welcoming.url.replace('http', 'ws')}/v2/websocket`);
  await new Promise((resolve) => socket.once('open', resolve));
  // The same wallet shows up twice in a row, which must not bring a second round of gifts.
  for (const id of [1, 2])
    socket.send(JSON.stringify({ id, method: 'subscribe_account', params: [somebody] }));

  let history = '';
  // Gifts arrive some time after the subscription, so the history is polled every 50 ms until the
  // NFT is in it. If it never comes, Jest's time limit ends the test.
  while (!history.includes('NftItemTransfer')) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    history = await (await fetch(`${welcoming.url}/v2/accounts/${somebody}/events`)).text();
  }
  // Exactly one welcome comment; without a match the result is null, which fails as well.
  expect(history.match(/"comment":"Welcome/g)).toHaveLength(1);
  await welcoming.close();
});

test('a port that somebody uses is named', async () => {
  const other = createServer().listen(0);
  const address = other.address();
  const port = typeof address === 'object' && address ? address.port : 0;
  // Errors are compared by their message, which names the port.
  await expect(startLocalnet({ port, quiet: true })).rejects.toEqual(new PortTaken(port));
  other.close();
});

test('closes at once with connections open', async () => {
  // A server of its own, since closing the shared one would end the other tests.
  const second = await startLocalnet({ port: 0, tlsPort: 0, quiet: true });
  const socket = new WebSocket(`${second.url.replace('http', 'ws')}/v2/websocket`);
  await new Promise((resolve) => socket.once('open', resolve));
  // fetch resolves as soon as the headers are in; the body of this event stream stays open until
  // the server goes away.
  const stream = await fetch(`${second.url}/bridge/events?client_id=${'0'.repeat(64)}`);
  // Set up before closing, because the event may fire while close is still being awaited.
  const closed = new Promise((resolve) => socket.once('close', resolve));
  await second.close();
  await closed;
  // The stream was cut and did not end in order, so reading the rest of it fails.
  await expect(stream.text()).rejects.toThrow('terminated');
});
