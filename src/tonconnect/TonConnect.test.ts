import { openListedSheet } from '@/navigation/navigation';
import type { Open } from '@/navigation/open-requests';
import { openRequireWalletModal } from '@/navigation/routes/open';
import { PROOF_DOMAIN } from '@/utils/release';
import { network } from '@/utils/requests/network';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { UnknownOutcomeError } from '@/wallet/send/errors';
import { STRANGER } from '@/wallet/testing/fixtures';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import type { AppPage, ConnectAnswer, ConnectSource } from './connectApp';
import { signRequestPort } from './ports';
import type { AppRequest } from './protocol';
import { createSessionKeyPair } from './session-crypto';
import { TonConnect } from './TonConnect';

jest.mock('@/navigation/navigation');
jest.mock('@/navigation/routes/open');
// One object for the whole file: `beforeEach` fills it in place, so the modules that imported it
// see the change.
jest.mock('@/wallet/vd', () => ({ vd: {} }));
jest.mock('./return-strategy');

/** This phone's clock is fast. */
const CHAIN_TIME = getTimeSec() - 900;
const RAW = `0:${'1'.repeat(64)}`;
/**
 * Holds just what these tests need. Its server tells `CHAIN_TIME`, which lies 900 seconds behind
 * the phone's clock.
 */
const wallet = {
  identifier: 'w',
  isTestnet: false,
  bounceableAddress: 'EQwallet',
  pubkey: '2'.repeat(64),
  maxMessages: 4,
  address: { ton: { raw: RAW } },
  tonProof: {},
  skyvane: { liteserver: { getRawTime: async () => ({ time: CHAIN_TIME }) } },
} as unknown as Wallet;

const SHOP = 'https://shop.test';
const manifest = { url: SHOP, name: 'Shop', iconUrl: '' };
const connectRequest = { manifestUrl: `${SHOP}/manifest.json`, items: [{ name: 'ton_addr' }] };
/**
 * Stands for a page in front: it runs `show` at once and reports failure only if that returns
 * exactly false.
 */
const open: Open = async (show) => show() !== false;
const page: AppPage = { pageUrl: `${SHOP}/pay`, signal: new AbortController().signal, open };
/**
 * An app outside the browser has a session and a client id, but no page address to compare the
 * manifest with.
 */
const elsewhere = { session: createSessionKeyPair(), clientSessionId: 'a', open };
/**
 * No items, so a fresh connection is answered with an empty list. An account in a later answer
 * must then have been built by `autoConnect`.
 */
const answer: ConnectAnswer = { walletIdentifier: 'w', replyItems: [], notificationsEnabled: false };

interface SheetParams {
  onConnect(answer: ConnectAnswer): void;
  onClose(): void;
}

/**
 * Gives the same response to any request. With `ok` false it stands for a failed download.
 */
const serve = (data: unknown, ok = true) =>
  jest.spyOn(network, 'get').mockResolvedValue({ ok, data } as Awaited<ReturnType<typeof network.get>>);

/**
 * Lets `use` play the user: it gets the sheet's callbacks while the sheet is being opened. The
 * returned true says that the sheet did open.
 */
const answerSheet = (use: (params: SheetParams) => void) =>
  jest.mocked(openListedSheet).mockImplementation((_, ...[params]) => {
    use(params as unknown as SheetParams);
    return true;
  });

beforeEach(() => {
  // Clears the recorded calls but not the implementations, which is why the manifest and the sheet
  // are set again below.
  jest.clearAllMocks();
  Object.assign(vd, { wallet, walletForTonConnect: wallet, wallets: new Map([['w', wallet]]) });
  serve(manifest);
  // Closes after connecting, as a real sheet does. The close must not turn the given answer into a
  // refusal.
  answerSheet(({ onConnect, onClose }) => {
    onConnect(answer);
    onClose();
  });
});

// Removes only the shop's connection. A test that connects under another host has to disconnect it
// itself.
afterEach(() => TonConnect.disconnect(SHOP));

// Columns: title, version and request, where it comes from, the manifest served, then the expected
// code and message. Code 1 stands for a bad request, 3 for a manifest with unusable content. The
// rows about our own site vary its spelling, since a trailing dot or capital letters still name
// the same host. In the last rows the page and the manifest differ in host or in scheme, and
// either is enough for a refusal.
test.each<[string, unknown[], ConnectSource, unknown, number, string]>([
  [
    'an old protocol',
    [1, connectRequest],
    page,
    manifest,
    1,
    'Protocol version 1 is not supported by the wallet app',
  ],
  ['no items', [2, { ...connectRequest, items: [] }], page, manifest, 1, 'Wrong request data'],
  [
    'a request for thousands of proofs',
    [2, { ...connectRequest, items: Array(3000).fill({ name: 'ton_proof', payload: '' }) }],
    page,
    manifest,
    1,
    'Wrong request data',
  ],
  [
    'a payload without end',
    [2, { ...connectRequest, items: [{ name: 'ton_proof', payload: 'a'.repeat(1e6) }] }],
    page,
    manifest,
    1,
    'Wrong request data',
  ],
  ['a broken manifest', [2, connectRequest], page, { url: SHOP }, 3, 'Manifest is not valid'],
  ['a manifest of nowhere', [2, connectRequest], page, { ...manifest, url: '' }, 3, 'Manifest is not valid'],
  [
    'our own site',
    [2, connectRequest],
    { ...page, pageUrl: `https://${PROOF_DOMAIN}` },
    { ...manifest, url: `https://${PROOF_DOMAIN}/x` },
    1,
    'Bad request',
  ],
  [
    'our own site with a dot behind it',
    [2, connectRequest],
    elsewhere,
    { ...manifest, url: `https://${PROOF_DOMAIN}./x` },
    1,
    'Bad request',
  ],
  [
    'our own site under an odd scheme',
    [2, connectRequest],
    elsewhere,
    { ...manifest, url: `app://${PROOF_DOMAIN.toUpperCase()}` },
    3,
    'Manifest is not valid',
  ],
  [
    "another site's manifest",
    [2, connectRequest],
    { ...page, pageUrl: 'https://shop.test.evil.test' },
    manifest,
    1,
    'Bad request',
  ],
  [
    "another site's manifest, by a link in a page",
    [2, connectRequest],
    { ...elsewhere, pageUrl: 'https://shop.test.evil.test' },
    manifest,
    1,
    'Bad request',
  ],
  [
    'a manifest for the secure site from an open line',
    [2, connectRequest],
    { ...page, pageUrl: 'http://shop.test' },
    manifest,
    1,
    'Bad request',
  ],
])('%s is refused before the user is asked', async (_, [version, request], source, served, code, message) => {
  serve(served);
  // The refusal is a resolved answer, not a rejection, because it goes to the app as it is.
  expect(await TonConnect.connect(version, request, source)).toMatchObject({
    event: 'connect_error',
    payload: { code, message },
  });
  expect(openListedSheet).not.toHaveBeenCalled();
});

test('a missing manifest is named', async () => {
  // A failed download has a code of its own, 2, and names the address, so the app can tell it from
  // a broken manifest, code 3.
  serve({}, false);
  const message = `Can't get ${connectRequest.manifestUrl}`;
  expect(await TonConnect.connect(2, connectRequest, page)).toMatchObject({ payload: { code: 2, message } });
});

describe('a page', () => {
  // The parameters travel as one JSON string inside the array, not as an object.
  const pay = (params: object): AppRequest => ({
    id: '7',
    method: 'sendTransaction',
    params: [JSON.stringify(params)],
  });
  const messages = [{ address: STRANGER, amount: '5' }];
  // Valid for 60 seconds by the chain, yet 840 seconds past by the phone's clock. The requests
  // below pass only if expiry is measured by chain time.
  const valid_until = CHAIN_TIME + 60;
  const ask = (request: AppRequest, source = page) =>
    TonConnect.handleRequestFromInjectedBridge(request, source);

  test('is unknown until it connects, restores its connection, and is unknown after it has left', async () => {
    const unknown = { error: { code: 100, message: 'Unknown app' } };
    // The empty parameters don't matter here: an unknown app is turned away before they are read.
    expect(await ask(pay({}))).toMatchObject(unknown);
    expect(await TonConnect.autoConnect(SHOP)).toMatchObject({ payload: { code: 100 } });

    expect(await TonConnect.connect(2, connectRequest, page)).toMatchObject({
      event: 'connect',
      payload: { items: [] },
    });
    // The restored account is built from the current wallet: raw address, mainnet as the string
    // '-239', and the key as the same hex digits.
    const account = { name: 'ton_addr', address: RAW, network: '-239', publicKey: wallet.pubkey };
    expect(await TonConnect.autoConnect(SHOP)).toMatchObject({
      event: 'connect',
      payload: { items: [account] },
    });

    // An unsupported method serves as a probe: code 1 means the app was recognized, code 100 that
    // it wasn't.
    expect(await ask({ id: '8', method: 'signData', params: [] })).toMatchObject({ error: { code: 1 } });
    expect(await ask({ id: '9', method: 'disconnect', params: [] })).toEqual({ id: '9', result: {} });
    expect(await ask(pay({}))).toMatchObject(unknown);
  });

  test.each([
    ['has no "www."', 'https://www.shop.test/pay', SHOP],
    ['has a "www."', `${SHOP}/pay`, 'https://www.shop.test'],
    ['names a site of the TON network by http', 'https://name.ton/pay', 'http://name.ton'],
    ['has no scheme', `${SHOP}/pay`, 'shop.test'],
    ['has a capital letter', `${SHOP}/pay`, 'https://Shop.test'],
    ['is in letters of its own', 'https://xn--e1afmkfd.xn--p1ai/pay', 'https://пример.рф'],
    ['lies deeper than the page', `${SHOP}/?ref=1`, `${SHOP}/app/start`],
  ])('whose manifest %s can ask, comes back, and leaves', async (_, pageUrl, url) => {
    serve({ ...manifest, url });
    const source = { ...page, pageUrl };
    const hear = () => ask({ id: '8', method: 'signData', params: [] }, source);
    expect(await TonConnect.connect(2, connectRequest, source)).toMatchObject({ event: 'connect' });
    expect(await hear()).toMatchObject({ error: { code: 1 } });
    expect(await TonConnect.autoConnect(pageUrl)).toMatchObject({ event: 'connect' });
    // Leaves by the page's address too, not the manifest's. This also cleans up, as `afterEach`
    // knows only the shop.
    await TonConnect.disconnect(pageUrl);
    expect(await hear()).toMatchObject({ error: { code: 100 } });
  });

  // Each row spoils one thing and leaves the rest usable. Amounts must be plain digits, so '1e9'
  // is refused, and the network must be a string, so the number -239 is refused where '-239'
  // passes.
  test.each([
    ['no expiry', { messages }, 1, 'Bad request'],
    [
      'an amount that is none',
      { valid_until, messages: [{ address: STRANGER, amount: '1e9' }] },
      1,
      'Bad request',
    ],
    ['a network as a number', { valid_until, messages, network: -239 }, 1, 'Wrong network'],
    ["another wallet's address", { valid_until, messages, from: STRANGER }, 1, 'Wrong "from" parameter'],
    ['an expiry in the past', { valid_until: 1, messages }, 1, 'Request timed out'],
  ])('that asks for a transaction with %s is refused', async (_, params, code, message) => {
    await TonConnect.connect(2, connectRequest, page);
    const open = jest.fn();
    // An opener is in place, so the check below shows that the request was refused before it came
    // to a sheet.
    signRequestPort.provide(open);
    expect(await ask(pay(params))).toMatchObject({ id: '7', error: { code, message } });
    expect(open).not.toHaveBeenCalled();
  });

  // What the opener of the signing sheet receives, callbacks included.
  type Sign = Parameters<ReturnType<typeof signRequestPort.get>>[0];

  // A dismissal after success changes nothing. One with an unknown outcome gives code 0 rather
  // than 300, since the transfer may have gone out and the app must not take it for declined.
  test.each<[string, (sheet: Sign) => void, object]>([
    ['confirms', ({ onSuccess, onDismiss }) => [onSuccess('boc'), onDismiss()], { id: '7', result: 'boc' }],
    ['declines', ({ onDismiss }) => onDismiss(), { error: { code: 300 } }],
    [
      'leaves a send of unknown outcome',
      ({ onDismiss }) => onDismiss(new UnknownOutcomeError()),
      { error: { code: 0 } },
    ],
  ])('is answered when the user %s', async (_, use, expected) => {
    await TonConnect.connect(2, connectRequest, page);
    signRequestPort.provide(async (sheet) => {
      use(sheet);
      return true;
    });
    expect(await ask(pay({ valid_until, messages, network: '-239', from: RAW }))).toMatchObject(expected);
  });

  const refusal = { payload: { code: 300, message: 'Wallet declined the request' } };

  // Both requests wait for their manifests at the same time. The first is refused although its
  // manifest arrives first, and just one sheet opens.
  test('that asks for a connection twice gets the later one', async () => {
    const manifests: (() => void)[] = [];
    // Fetched before the mock is replaced, so it is still the good manifest from `beforeEach`.
    const reply = await network.get('', {});
    jest
      .spyOn(network, 'get')
      .mockImplementation(() => new Promise((end) => manifests.push(() => end(reply))));
    const asked = [0, 1].map(() => TonConnect.connect(2, connectRequest, { ...page }));
    // Gives both calls time to reach the network; otherwise there would be nothing in `manifests`
    // to release.
    await new Promise(setImmediate);
    for (const send of manifests) send();
    expect(await Promise.all(asked)).toMatchObject([refusal, { event: 'connect' }]);
    expect(openListedSheet).toHaveBeenCalledTimes(1);
  });

  test('hears that its user has gone on, as a refusal', async () => {
    // Either the page has no way to open anything, or its opener reports that it didn't. Both end
    // as if the user had declined.
    for (const gone of [null, async () => false]) {
      expect(await TonConnect.connect(2, connectRequest, { ...page, open: gone })).toMatchObject(refusal);
    }
    expect(openListedSheet).not.toHaveBeenCalled();
  });

  test('pays one thing at a time, and nothing while it is covered', async () => {
    await TonConnect.connect(2, connectRequest, page);
    let sheet: Sign | undefined;
    // Keeps the request and leaves it unanswered, so the payment stays pending until the test
    // calls `onSuccess`.
    signRequestPort.provide(async (request) => {
      sheet = request;
      return true;
    });
    const payment = pay({ valid_until, messages });
    const first = ask(payment);
    const declined = { error: { code: 300 } };
    // Refused at once, while the first payment still waits; that one isn't disturbed and gets its
    // own result below.
    expect(await ask(payment)).toMatchObject(declined);
    expect(await ask(payment, { ...page, open: null })).toMatchObject(declined);
    sheet?.onSuccess('boc');
    expect(await first).toMatchObject({ result: 'boc' });
    const next = ask(payment);
    // Lets the second payment reach the opener, which replaces `sheet`. Without the pause, 'next'
    // would go to the first sheet, which is already settled.
    await new Promise(setImmediate);
    sheet?.onSuccess('next');
    expect(await next).toMatchObject({ result: 'next' });
  });

  test('is answered when no sheet opens', async () => {
    await TonConnect.connect(2, connectRequest, page);
    // With no sheet there are no callbacks, so the answer has to come from the opener's false, or
    // the app would wait without end.
    signRequestPort.provide(async () => false);
    expect(await ask(pay({ valid_until, messages }))).toMatchObject({ error: { code: 0 } });
  });
});

test.each([
  ['declines', () => answerSheet(({ onClose }) => onClose())],
  ['has no wallet that can connect', () => Object.assign(vd, { walletForTonConnect: undefined })],
])('an app elsewhere gets a refusal when the user %s', async (_, prepare) => {
  prepare();
  const message = 'Wallet declined the request';
  expect(await TonConnect.connect(2, connectRequest, elsewhere)).toMatchObject({
    payload: { code: 300, message },
  });
  // A refusal leaves no connection behind that could be restored.
  expect(await TonConnect.autoConnect(SHOP)).toMatchObject({ payload: { code: 100 } });
  // A user without a suitable wallet is told so by the modal, once. One who merely declines
  // doesn't see it.
  expect(openRequireWalletModal).toHaveBeenCalledTimes(vd.walletForTonConnect ? 0 : 1);
});
