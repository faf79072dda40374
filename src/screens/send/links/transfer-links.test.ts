/*
 * Feeds transfer links to their handlers with a real test wallet and mocked navigation, then
 * checks which screen or sheet would have opened and with what. Nothing is drawn: the mocks record
 * the calls, and failures are read from the toast store. Calls and toasts are cleared between
 * tests, as many assertions compare the full list of calls.
 */
import { Cell } from '@ton/core';
import { navigate, push } from '@/navigation/helpers';
import { DeeplinkOrigin, type DeeplinkRequest } from '@/navigation/links';
import { openSend } from '@/navigation/routes/open';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { useToastStore } from '@/store/toast';
import { asPlainAmount } from '@/utils/amounts/amount';
import { openSheetPort } from '@/wallet/ports';
import { rawAddress } from '@/wallet/testing/fixtures';
import { startTestEngine, type TestEngine } from '@/wallet/testing/startTestEngine';
import { openInscriptionLink } from './openInscriptionLink';
import { openBlankTransferLink, openTransferLink } from './transfer-links';

jest.mock('@/navigation/helpers');
jest.mock('@/navigation/routes/open');
jest.mock('@/shared/signing/openSignRawModal');

const address = rawAddress(1);
const asset = rawAddress(2);
let engine: TestEngine;

const link = (query: DeeplinkRequest['query'], resolveParams = {}): DeeplinkRequest => ({
  prefix: 'ton://',
  origin: DeeplinkOrigin.DEEPLINK,
  params: { address },
  query,
  resolveParams,
  // Shows at once, like an app whose user is still waiting, and reports false only if the callback
  // itself returned false.
  open: async (show) => show() !== false,
});

beforeAll(async () => {
  engine = await startTestEngine();
});
beforeEach(() => jest.clearAllMocks());
afterEach(() => useToastStore.getState().actions.hide());
afterAll(() => engine.close());

// An amount of 0 counts as none, an unreadable expiry is dropped, and a body without an amount
// doesn't lead to signing. All three end on the send screen without a preset amount.
test.each([
  [{ amount: '0', exp: 'soon' }, 'TON'],
  [{ bin: 'te6c' }, 'TON'],
  [{ jetton: asset }, 'Jetton'],
])('%j leaves the amount to the user', async (query, tokenType) => {
  await openTransferLink(link(query));
  const currency = tokenType === 'TON' ? 'ton' : asset;
  expect(jest.mocked(openSend).mock.calls).toEqual([[{ address, comment: '', currency, tokenType }]]);
});

test('a link without a recipient opens the screen of what it names', async () => {
  await openBlankTransferLink(link({ nft: asset }));
  expect(push).toHaveBeenCalledWith('NFTSend', { nftAddress: asset });
  expect(openSend).not.toHaveBeenCalled();

  await openBlankTransferLink(link({ jetton: asset }));
  expect(jest.mocked(openSend).mock.calls).toEqual([[{ currency: asset, tokenType: 'Jetton' }]]);
});

// The method's id, which comes with the request and not from the query, is what leads to the
// confirmation. 1500000000 nanotons are shown as 1.5.
test("an exchange's link opens its confirmation", async () => {
  await openTransferLink(link({ amount: '1500000000' }, { methodId: 'kiosk' }));
  expect(jest.mocked(navigate).mock.calls).toMatchObject([
    ['NewConfirmSending', { amount: '1.5', fee: expect.stringMatching(/^0\.0/), methodId: 'kiosk' }],
  ]);
  expect(openSend).not.toHaveBeenCalled();
});

// A query turns "+" into a blank, so "a b" has to be read back as "a+b". The expiry is expected
// twice, in the request to sign and in the options of its sheet.
test('a body keeps its unescaped "+", and the expiry of its link', async () => {
  await openTransferLink(link({ amount: '1', bin: 'a b', exp: '4000000000' }));
  const [request, options] = jest.mocked(openSignRawModal).mock.calls[0];
  expect(request).toMatchObject({ valid_until: 4e9, messages: [{ payload: 'a+b' }] });
  expect(options).toEqual({ expires_sec: 4e9 });
});

test("an NFT's excess returns to the wallet, which pays, and not to its charged battery", async () => {
  const { battery, address: own } = engine.wallet;
  // A charged battery with an excess account of its own is the tempting wrong target: were it
  // used, the second address below would be `rawAddress(3)`.
  battery.state.set({ balance: asPlainAmount('1'), excessesAccount: rawAddress(3) });
  await openTransferLink(link({ nft: asset }));

  const [message] = jest.mocked(openSignRawModal).mock.calls[0][0].messages;
  // The 96 bits skipped are the 32-bit operation code and the 64-bit query id of an NFT transfer.
  // The new owner follows, then the address that gets the excess.
  const body = Cell.fromBase64(message.payload ?? '')
    .beginParse()
    .skip(96);
  expect(message).toMatchObject({ address: asset, amount: '1000000000' });
  expect(body.loadAddress().toRawString()).toBe(address);
  expect(body.loadAddress().toRawString()).toBe(own.ton.raw);
});

test('a failed look-up is not reported as an unknown token', async () => {
  // Each request fails without a response. The query has the fields of both links, `jetton` for
  // the one and `ticker` with `type` for the other, so both handlers get as far as their look-up.
  const offline = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error());
  for (const open of [openTransferLink, openInscriptionLink]) {
    await open(link({ amount: '1', jetton: asset, ticker: 'nano', type: 'ton20' }));
    expect(useToastStore.getState()).toMatchObject({
      currentToast: { message: 'Network error' },
      shouldHide: false,
    });
  }
  offline.mockRestore();
});

test.each([
  ['1', 'Send'],
  [String(10n ** 18n), 'InsufficientFunds'],
])('a user who has gone on is shown nothing for %s nanotons', async (amount, shown) => {
  const openSheet = jest.fn();
  openSheetPort.provide(openSheet);
  // Stands for a user who has left: it keeps the callback, runs nothing and answers false.
  const open = jest.fn(async (_show: () => unknown) => false);
  await openTransferLink({ ...link({ amount }), open });
  expect([openSend, openSheet].map((show) => jest.mocked(show).mock.calls.length)).toEqual([0, 0]);
  // Running the kept callback by hand proves that there was something to hold back: the send
  // screen for 1 nanoton, the insufficient-funds sheet for a billion TON.
  open.mock.calls[0]?.[0]();
  expect(shown === 'Send' ? openSend : openSheet).toHaveBeenCalledTimes(1);
});
