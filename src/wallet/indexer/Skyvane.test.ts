/*
 * Drives the indexer client over HTTP against a local network with its own chains, started once
 * for all tests. The first half asks for real data: a wallet is funded with 5 TON and sends a
 * transfer, while a second account is given tokens and collectibles. The second half has the
 * network answer the next requests with faults, and checks what the client refuses, repairs or
 * passes on. The chain keeps its state from test to test, so the order of the tests matters.
 */
import { Address, type Cell, internal, toNano } from '@ton/core';
import { keyPairFromSeed, sign } from '@ton/crypto';
import { HttpError, UnexpectedReplyError } from '@/utils/requests/http';
import { welcome } from '../../../localnet/chain';
import type { Localnet } from '../../../localnet/server';
import type { Fault } from '../../../localnet/server/faults';
import { config } from '../config/config';
import { WalletVersion } from '../contracts/versions';
import { getWalletContract } from '../contracts/wallet-contract';
import { WalletNetwork } from '../model/WalletNetwork';
import { startTestNetwork } from '../testing/startTestNetwork';
import { TransactionService } from '../transactions/TransactionService';
import { createSkyvaneInstance } from './createSkyvaneInstance';
import { Skyvane } from './Skyvane';
import { ActionStatusEnum, ActionTypeEnum, ContentType, OperationEnum } from './words';

/**
 * A fixed seed gives the same key, and so the same wallet address, in every run.
 */
const { publicKey, secretKey } = keyPairFromSeed(Buffer.alloc(32, 1));
const contract = getWalletContract(WalletVersion.v4R2, publicKey, 0, WalletNetwork.mainnet);
const wallet = contract.address.toRawString();
const owner = new Address(0, Buffer.alloc(32, 8));
/**
 * This is the friendly form, whereas `wallet` above is the raw one, so the requests below cover
 * both ways to write an address.
 */
const accountId = owner.toString();
const currencies = 'TON,USD,EUR';

let localnet: Localnet;
/**
 * The URL is a function because `localnet` is assigned only in `beforeAll`, after this line has
 * run.
 */
const skyvane = new Skyvane({ baseUrl: () => localnet.url, baseHeaders: () => ({}) });

beforeAll(async () => {
  localnet = await startTestNetwork();
  const { chains, assets } = localnet;
  await chains.mainnet.fund(contract.address, toNano(5));
  await welcome(chains.mainnet, assets.mainnet, owner);
});

afterAll(() => localnet.close());

test('a wallet is looked up, sends, and finds what it did in its history', async () => {
  // Funded but not deployed: the address holds 5 TON, given as a string of nanotons, and has no
  // code yet.
  expect(await skyvane.accounts.getAccount(wallet)).toMatchObject({
    balance: '5000000000',
    status: 'uninit',
  });

  const signer = async (order: Cell) => sign(order.hash(), secretKey);
  const messages = [internal({ to: owner, value: toNano(1), bounce: false, body: 'Hello' })];
  const boc = await TransactionService.createTransfer(contract, signer, { seqno: 0, messages });
  const { event, risk } = await skyvane.wallet.emulateMessageToWallet({ boc });
  // `extra` arrives as a string, so it has to become a number before the comparison.
  expect(Number(event.extra)).toBeLessThan(0);
  // The risk is exactly the 1 TON of the message, without fees.
  expect(risk).toEqual({ ton: '1000000000', jettons: [], nfts: [] });

  // The emulation used nothing up: the same message with seqno 0 is still accepted, and it moves
  // the wallet to 1.
  await skyvane.blockchain.sendBlockchainMessage({ boc }, { type: ContentType.Json, format: 'text' });
  expect(await skyvane.wallet.getAccountSeqno(wallet)).toEqual({ seqno: 1 });
  const key = publicKey.toString('hex');
  // The key is part of the contract's data, which is on the chain only since the transfer deployed
  // the wallet.
  expect(await skyvane.accounts.getAccountPublicKey(wallet)).toEqual({ public_key: key });
  expect(await skyvane.pubkeys.getWalletsByPublicKey(key)).toMatchObject({ accounts: [{ address: wallet }] });

  const newest = { accountId: wallet, subject_only: true, limit: 1 };
  const page = await skyvane.accounts.getAccountEvents(newest);
  expect(page.events).toMatchObject([
    {
      actions: [
        { type: ActionTypeEnum.ContractDeploy, status: ActionStatusEnum.Ok },
        { type: ActionTypeEnum.TonTransfer, TonTransfer: { amount: '1000000000', comment: 'Hello' } },
      ],
    },
  ]);
  // `next_from` of one page is the `before_lt` of the next, so with a limit of 1 the second page
  // holds the event before: the funding with 5 TON.
  const older = await skyvane.accounts.getAccountEvents({ ...newest, before_lt: page.next_from });
  expect(older.events).toMatchObject([{ actions: [{ TonTransfer: { amount: '5000000000' } }] }]);

  const [{ event_id: eventId }] = page.events;
  expect(await skyvane.accounts.getAccountEvent({ accountId: wallet, eventId })).toEqual(page.events[0]);
  // An unknown event gives null and does not reject.
  expect(await skyvane.accounts.getAccountEvent({ accountId: wallet, eventId: 'another' })).toBeNull();
});

test('tokens come with their prices, history and wallets', async () => {
  const usdt = localnet.assets.mainnet.jettons.usdt.toRawString();
  const { balances } = await skyvane.accounts.getAccountJettonsBalances({ accountId, currencies });
  const balance = balances.find(({ jetton }) => jetton.address === usdt);
  // With 6 decimals, 120000000 units are 120 USD₮.
  expect(balance).toMatchObject({ balance: '120000000', jetton: { symbol: 'USD₮', decimals: 6 } });
  const { rates } = await skyvane.rates.getRates({ tokens: usdt, currencies });
  // Comparing the key lists also checks their order, which is that of `currencies`.
  expect(Object.keys(rates[usdt].prices)).toEqual(['TON', 'USD', 'EUR']);
  expect(Object.keys(balance?.price?.diff_24h ?? {})).toEqual(['TON', 'USD', 'EUR']);

  const history = await skyvane.accounts.getAccountJettonHistoryById({ accountId, jettonId: usdt, limit: 9 });
  expect(history.events).toMatchObject([{ actions: [{ JettonMint: { amount: '120000000' } }] }]);
  // The jetton's metadata has the decimals as a string, while the balance above has them as a
  // number.
  expect(await skyvane.jettons.getJettonInfo(usdt)).toMatchObject({ metadata: { decimals: '6' } });
  expect(await skyvane.jettons.getJettonTransferPayload(owner.toRawString(), usdt)).toEqual({});

  const { decoded } = await skyvane.blockchain.execGetMethodForBlockchainAccount({
    accountId: usdt,
    methodName: 'get_wallet_address',
    args: [owner.toRawString()],
  });
  // The address that the jetton's own contract computes for the owner must be the one listed with
  // the balance.
  expect(decoded.jetton_wallet_address).toBe(balance?.wallet_address.address);
});

test('collectibles and names', async () => {
  const { nft_items } = await skyvane.accounts.getAccountNftItems({ accountId, indirect_ownership: true });
  expect(nft_items).toMatchObject([{ owner: { address: owner.toRawString() }, trust: 'whitelist' }]);
  // The list and the single lookup have to describe an item identically.
  expect(await skyvane.nfts.getNftItemByAddress(nft_items[0].address)).toEqual(nft_items[0]);

  const { wallet: alice } = await skyvane.dns.dnsResolve('alice.ton');
  expect(alice?.account?.is_wallet).toBe(true);
});

test('the state of things', async () => {
  // The clock may move on during the request, so the reply is held between a reading before it and
  // one after it.
  const now = localnet.chains.mainnet.now();
  const { time } = await skyvane.liteserver.getRawTime({ cache: 'no-cache' });
  expect(time).toBeGreaterThanOrEqual(now);
  expect(time).toBeLessThanOrEqual(localnet.chains.mainnet.now());
  expect(await skyvane.status.status()).toMatchObject({ rest_online: true });
  expect(await skyvane.tonconnect.getTonConnectPayload()).toEqual({ payload: expect.any(String) });

  const day = { token: 'TON', currency: 'EUR', start_date: now - 86_400, end_date: now };
  const { points } = await skyvane.rates.getChartRates(day);
  // The points run from the newest back: the first one carries `end_date`, not `start_date`.
  expect(points[0][0]).toBe(now);

  const offer = await skyvane.staking.getStakingPools({ available_for: wallet, include_unverified: false });
  // The minimum is 10 TON in nanotons.
  expect(offer.pools[0]).toMatchObject({ implementation: 'whales', min_stake: '10000000000' });
  expect(Object.keys(offer.implementations).sort()).toEqual(['liquidTF', 'tf', 'whales']);
  expect(await skyvane.staking.getAccountNominatorsPools(wallet)).toEqual({ pools: [] });

  expect(await skyvane.experimental.getAccountInscriptions({ accountId: wallet })).toEqual({
    inscriptions: [],
  });
  const order = await skyvane.experimental.getInscriptionOpTemplate({
    destination: wallet,
    amount: '5',
    who: owner.toRawString(),
    type: 'ton20',
    operation: OperationEnum.Transfer,
    ticker: 'nano',
  });
  // The comment is JSON text, in which the amount stays a string; only that part of it is
  // compared.
  expect(order).toEqual({ destination: wallet, comment: expect.stringContaining('"amt":"5"') });
});

/** Makes the local network answer the next request otherwise. */
const answerWith = (fault: Omit<Fault, 'path'>) => localnet.breakRoute({ path: '/v2/*', times: 1, ...fault });

/**
 * Turns a rejection into a value that can be examined. A request that succeeds gives null, which
 * then fails the `toBeInstanceOf` check.
 */
const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => null,
    (error: unknown) => error,
  );

// The message is the reply's `error` if that is a string, and otherwise names the status. `data`
// keeps only usable fields: plain text gives an empty object, and so do the two numbers in the
// last row.
test.each([
  [404, { error: 'entity not found' }, 'entity not found', { error: 'entity not found' }],
  [500, 'Bad gateway', 'Request failed with status code 500', {}],
  [429, { message: 7, error: 7 }, 'Request failed with status code 429', {}],
])('a reply with status %s and %j fails', async (status, body, message, data) => {
  await answerWith({ status, body });
  const error = await failureOf(skyvane.accounts.getAccount(wallet));
  expect(error).toBeInstanceOf(HttpError);
  expect(error).toMatchObject({ message, status, response: { status, data } });
});

test('no reply at all is a network error', async () => {
  await answerWith({ drop: true });
  const error = await failureOf(skyvane.accounts.getAccount(wallet));
  expect(error).toBeInstanceOf(HttpError);
  // With no reply there is neither a status nor a response, which tells this failure from the ones
  // above.
  expect(error).toMatchObject({ message: 'Network Error', response: undefined, status: undefined });
});

// Each row breaks one thing. In the third, balance and status are fine, but a raw address needs 64
// hex digits after the colon, not two.
test.each([
  ['a page', '<html>Welcome to our hotel</html>'],
  ['a balance that is none', { address: wallet, balance: 'much', status: 'active' }],
  ['an address that is none', { address: '0:12', balance: 1, status: 'active' }],
  ['nothing', ''],
])('%s in place of an account is refused', async (_, body) => {
  await answerWith({ body });
  await expect(skyvane.accounts.getAccount(wallet)).rejects.toThrow(UnexpectedReplyError);
});

test('an empty answer says that there is no such thing, or that a message was taken', async () => {
  // Three times, once for each of the requests below.
  await answerWith({ body: '', times: 3 });
  expect(await skyvane.accounts.getAccountEvent({ accountId, eventId: 'any' })).toBeNull();
  expect(await skyvane.nfts.getNftItemByAddress(accountId)).toBeNull();
  // There is no result to compare; the test passes if this does not reject.
  await skyvane.blockchain.sendBlockchainMessage({ boc: 'any' });
});

test("a captive portal's page is no sent message", async () => {
  // The line break in front checks that a page is recognised even when it does not begin with its
  // first tag.
  await answerWith({ body: '\n<!doctype html><title>Log in</title>' });
  await expect(skyvane.blockchain.sendBlockchainMessage({ boc: 'any' })).rejects.toThrow(
    UnexpectedReplyError,
  );
});

test('the balance of a very rich account is exact', async () => {
  // The body is written as text because the number is above 2^53, about 9.007 × 10^15. As a
  // JavaScript number it would be rounded before it was even sent.
  await answerWith({ body: `{"address":"${wallet}","balance":5123456789012345678,"status":"active"}` });
  expect(await skyvane.accounts.getAccount(wallet)).toMatchObject({ balance: '5123456789012345678' });
});

test('what strangers fill in oddly hides nothing else', async () => {
  // The mistakes here are a name that is a number, an attribute without a value and an unknown
  // trust level. The attribute gets an empty string and the trust becomes 'none', while
  // `render_type` comes through untouched.
  const item = {
    address: wallet,
    metadata: { name: 5, attributes: [{ trait_type: 'Size', value: null }], render_type: 'hidden' },
    trust: 'new',
  };
  await answerWith({ body: { nft_items: [item, { address: wallet, metadata: null }] } });
  const { nft_items } = await skyvane.accounts.getAccountNftItems({ accountId, indirect_ownership: true });
  expect(nft_items).toMatchObject([
    { metadata: { attributes: [{ trait_type: 'Size', value: '' }], render_type: 'hidden' }, trust: 'none' },
    { metadata: {} },
  ]);

  const preview = { name: 'Something new', description: '', accounts: [] };
  // The amount is no number, so the details are dropped, but the action stays in the list with its
  // preview, which can still be shown.
  const action = { type: 'TonTransfer', status: 'ok', simple_preview: preview, TonTransfer: { amount: 'x' } };
  const event = {
    event_id: 'e',
    account: { address: wallet },
    actions: [action],
    timestamp: 1,
    lt: 1,
    extra: -5,
  };
  await answerWith({ body: { events: [{ ...event, is_scam: false, in_progress: false }] } });
  const { events } = await skyvane.accounts.getAccountEvents({ accountId, subject_only: true, limit: 1 });
  expect(events).toMatchObject([
    { extra: '-5', actions: [{ simple_preview: preview, TonTransfer: undefined }] },
  ]);
});

test("a network's client asks the configuration anew for every request", async () => {
  // Created before the configuration is set, so a client that read its endpoint at construction
  // would miss both changes below.
  const client = createSkyvaneInstance(true);
  const status = async () => (await client.accounts.getAccount(wallet)).status;
  await config.set({ skyvaneIOEndpoint: localnet.url }, true);
  // The wallet is active because the first test deployed it on this chain; the testnet below has
  // never seen it.
  expect(await status()).toBe('active');
  await config.set({ skyvaneIOEndpoint: `${localnet.url}/testnet`, skyvaneV2Key: 'new' }, true);
  expect(await status()).toBe('nonexist');

  // The spy lets the requests through and only records their headers.
  const sent = jest.spyOn(globalThis, 'fetch');
  await client.liteserver.getRawTime();
  await client.liteserver.getRawTime({ headers: { 'Cache-Control': 'no-store' } });
  // Without headers from the caller the time is asked for with 'no-cache'. The caller's own value
  // replaces that, and the authorization stays in both cases.
  expect(sent.mock.calls.map(([, init]) => init?.headers)).toEqual([
    { Authorization: 'Bearer new', 'Cache-Control': 'no-cache' },
    { Authorization: 'Bearer new', 'Cache-Control': 'no-store' },
  ]);
  sent.mockRestore();
});
