/*
 * Runs the HTTP interface against one test network that all tests here share. Balances, seqnos and
 * the clock carry over, so a test that sends money or moves time can change what a later one sees.
 * Answers are checked as parsed bodies, except where the digits of the raw text matter.
 */
import { Address, toNano } from '@ton/core';
import { walletVersions } from '../../chain/wallet-versions';
import { type Person, pay, TestNetwork } from '../test-network';

/**
 * No test may fund this address, or the tables of empty and missing answers below no longer hold.
 */
const nobody = new Address(0, Buffer.alloc(32, 0xee));
const nobodyId = nobody.toRawString();

let network: TestNetwork;
let ann: Person;

beforeAll(async () => {
  network = await TestNetwork.start();
  ann = await network.person();
  // The payment to herself makes Ann's wallet active and brings its seqno to 1, which a later test
  // expects.
  await ann.send(pay(ann.address, '0.1'));
});

afterAll(() => network.close());

test.each([
  ['', { address: nobodyId, status: 'nonexist', balance: 0, get_methods: [] }],
  ['/events?limit=50', { events: [] }],
  ['/events/none', null],
  ['/jettons?currencies=TON,USD', { balances: [] }],
  ['/nfts?indirect_ownership=true', { nft_items: [] }],
  ['/dns/expiring?period=30', { items: [] }],
])('an account that nobody used is empty, not missing: %s', async (path, answer) => {
  // Raw and friendly forms must lead to the same answer. The raw form contains a colon, hence the
  // encoding.
  for (const id of [nobodyId, nobody.toString()]) {
    const { status, body } = await network.get(`/v2/accounts/${encodeURIComponent(id)}${path}`);
    expect(status).toBe(200);
    // A null in the table means that the body itself is null, not that the check is skipped.
    if (answer) expect(body).toMatchObject(answer);
    else expect(body).toBeNull();
  }
});

test.each([
  ['/v2/accounts/nobody', 400],
  ['/v2/accounts/0:12/events', 400],
  [`/v2/accounts/${nobodyId}/events?limit=none`, 400],
  [`/v2/accounts/${nobodyId}/events?limit=0`, 400],
  [`/v2/accounts/${nobodyId}/publickey`, 404],
  [`/v2/blockchain/accounts/${nobodyId}`, 404],
  [`/v2/blockchain/accounts/${nobodyId}/methods/get_balances`, 404],
  [`/v2/jettons/${nobodyId}`, 404],
  [`/v2/nfts/${nobodyId}`, 404],
  ['/v2/dns/nobody.ton/resolve', 404],
  ['/v2/rates?tokens=gold&currencies=USD', 400],
  ['/v2/pubkeys/12/wallets', 400],
  ['/v2/nothing', 404],
])('%s ends in %i and says why', async (path, expected) => {
  const { status, body } = await network.get(path);
  // The body must have `error` as its sole key, so nothing else leaks into a refusal.
  expect([status, Object.keys(body)]).toEqual([expected, ['error']]);
  // Shows that the server still answers after the refused request.
  expect((await network.get('/v2/status')).body).toMatchObject({ rest_online: true });
});

test('a balance keeps every digit', async () => {
  const whale = new Address(0, Buffer.alloc(32, 0xaa));
  // The amount lies above 2^53, about 9.007e15, so parsing it as a JSON number would round it.
  // That is why the test looks at the text.
  await network.chain.fund(whale, 123_456_789_123_456_789n);
  const { text } = await network.get(`/v2/accounts/${whale.toRawString()}`);
  expect(text).toContain('"balance":123456789123456789,');
});

// A lockup wallet's address depends on more than its key.
test.each(['v3R1', 'v3R2', 'v4R1', 'v4R2', 'v5Beta', 'v5R1'])(
  'an unused %s wallet is found by its key',
  async (version) => {
    // This person sends nothing, so the wallet has no contract yet and must be found from the key
    // alone.
    const { keys, id } = await network.person(version);
    const { body } = await network.get(`/v2/pubkeys/${keys.publicKey.toString('hex')}/wallets`);
    expect(body.accounts).toMatchObject([{ address: id, status: 'uninit' }]);
  },
);

test('wallets are found by their key, also one that only received money so far', async () => {
  const key = ann.keys.publicKey.toString('hex');
  expect((await network.get(`/v2/accounts/${ann.id}/publickey`)).body).toEqual({ public_key: key });
  // A second wallet of Ann's key, whose address is computed and then funded without being
  // deployed.
  const fresh = walletVersions.v5R1(ann.keys.publicKey).address;
  await network.chain.fund(fresh, toNano(2));
  // toMatchObject wants arrays of equal length, so exactly these two wallets may be found, in this
  // order. The 2 TON read 2e9 in nanotons.
  expect((await network.get(`/v2/pubkeys/${key}/wallets`)).body.accounts).toMatchObject([
    { address: ann.id, status: 'active' },
    { address: fresh.toRawString(), status: 'uninit', balance: 2e9 },
  ]);
  const seqno = async (id: string) => (await network.get(`/v2/wallet/${id}/seqno`)).body.seqno;
  // Ann has sent once, in beforeAll; another payment by her before this point would change the 1.
  expect([await seqno(ann.id), await seqno(fresh.toRawString())]).toEqual([1, 0]);
});

test.each(['v3R1', 'v4R1', 'v5Beta', 'lockup-0.1'])(
  'a %s wallet is known for one and for its key',
  async (version) => {
    const person = await network.person(version);
    // The public key is asked for after the wallet has sent a payment, not while it is unused.
    await person.send(pay(person.address, '0.1'));
    const { body } = await network.get(`/v2/accounts/${person.id}/publickey`);
    expect(body).toEqual({ public_key: person.keys.publicKey.toString('hex') });
    expect(await network.indexer.refer(person.address)).toMatchObject({ is_wallet: true });
  },
);

test('a get-method answers by name and as a stack', async () => {
  const { usdt } = network.assets.jettons;
  const methods = `/v2/blockchain/accounts/${usdt.toRawString()}/methods`;
  const { body } = await network.get(`${methods}/get_wallet_address?args=${ann.id}`);
  // The expected address comes from the indexer itself, so the route and the indexer have to
  // agree.
  const wallet = await network.indexer.jettons.walletAddress(usdt, ann.address);
  expect(body).toMatchObject({
    success: true,
    exit_code: 0,
    decoded: { jetton_wallet_address: wallet?.toRawString() },
    stack: [{ type: 'cell' }],
  });
  // Without its argument the method fails while running, which is an answer with `success` false
  // and not a refused request.
  expect((await network.get(`${methods}/get_wallet_address`)).body).toMatchObject({ success: false });
});

test('a name leads to its wallet and tells its owner when it lapses', async () => {
  // Asked with a capital letter, answered in lower case.
  const { wallet } = (await network.get('/v2/dns/Alice.ton/resolve')).body;
  expect(wallet).toMatchObject({ is_wallet: true, account: { is_wallet: true }, names: ['alice.ton'] });
  const expiring = async (days: number) =>
    (await network.get(`/v2/accounts/${wallet.address}/dns/expiring?period=${days}`)).body.items;
  expect(await expiring(30)).toEqual([]);
  const [{ name, expiring_at, dns_item }] = await expiring(366);
  expect([name, dns_item.dns, dns_item.trust]).toEqual(['alice.ton', 'alice.ton', 'whitelist']);
  // Rounding to whole days of 86,400 seconds hides the few seconds that pass meanwhile: 365.9999
  // days still give 366.
  expect(Math.round((expiring_at - network.chain.now()) / 86_400)).toBe(366);
});

test('rates are told under the very text asked for, and the chart ends with them', async () => {
  const usdt = network.assets.jettons.usdt.toString();
  const { rates } = (await network.get(`/v2/rates?tokens=TON,${usdt}&currencies=TON,EUR`)).body;
  // The token is asked for in its friendly form and must not come back as a raw address.
  expect(Object.keys(rates)).toEqual(['TON', usdt]);
  expect(rates.TON.prices.TON).toBe(1);
  // Two digits allow a difference of less than 0.005.
  expect(rates[usdt].prices.EUR).toBeCloseTo(0.92, 2);
  const now = network.chain.now();
  const { points } = (
    await network.get(`/v2/rates/chart?token=ton&currency=eur&start_date=${now - 3600}&end_date=${now}`)
  ).body;
  // Points run from the newest back, so the first one carries the end date.
  expect(points[0][0]).toBe(now);
  expect(points[0][1]).toBeCloseTo(rates.TON.prices.EUR, 3);
  expect(points.length).toBeGreaterThan(5);
});

test('prices stand still until the clock is moved', async () => {
  const read = async () => (await network.get('/v2/rates?tokens=TON&currencies=USD')).body.rates.TON;
  const [before, now] = [await read(), Date.now()];
  // Moves the machine's clock by an hour, 3,600,000 milliseconds, which must leave the prices
  // alone.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 3_600_000);
  expect(await read()).toEqual(before);
  clock.mockRestore();
  // The chain's own clock counts in seconds. It stays moved for any test added after this one.
  await network.chain.advance(3600);
  expect(await read()).not.toEqual(before);
});
