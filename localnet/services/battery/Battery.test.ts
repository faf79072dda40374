/*
 * Drives the battery's HTTP interface against a running local network and checks the effects in
 * balances on the chain. All tests share one network, so the friend's tokens and the message log
 * carry over from test to test; checks on them are relative to earlier state. Each test takes
 * owners with a seed of its own to keep their balances apart.
 */
import { Address, beginCell, internal, toNano } from '@ton/core';
import { type Localnet, startLocalnet } from '../../server';
import { ownerVersions, TestOwner, usdtOf } from './test-owner';

const friend = new Address(0, Buffer.alloc(32, 7));

/** The wallet keeps what little the relay sends too much, so that it never lacks it. */
const crumbs = 20_000n;

let localnet: Localnet;
let relay: Address;
let fund: Address;

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so later requests go through localnet.url.
  localnet = await startLocalnet({ port: 0, welcome: false, quiet: true });
  const config = await (await TestOwner.create(localnet, 1, 'v5R1')).get('config');
  relay = Address.parse(config.excess_account);
  fund = Address.parse(config.fund_receiver);
});
afterAll(() => localnet.close());

test.each(ownerVersions)('pays all fees of a %s wallet out of its battery', async (version) => {
  const owner = await TestOwner.create(localnet, 2, version);
  await owner.post('promo-code/purchase', { promo_code: 'FULL' });
  const before = await owner.get('balance');
  // The lookup can fail while the friend has no tokens yet, which counts as zero.
  const tokens = await usdtOf(localnet, friend).catch(() => 0n);
  const money = await owner.ton();

  // An estimate carries nobody's signature, and the wallet itself gets the excess.
  const draft = owner.sign([await owner.transfer(5_000_000n, friend, owner.address)], { seed: 99 });
  const forecast = await owner.post('wallet/emulate', { boc: draft });
  expect(forecast.headers.get('supported-by-battery')).toBe('true');
  expect(forecast.headers.get('allowed-by-battery')).toBe('true');
  const { event } = await forecast.json();
  expect(event.actions).toContainEqual(expect.objectContaining({ type: 'JettonTransfer' }));
  expect(event.extra).toBeGreaterThan(-0.05e9);

  // Here the excess goes to the relay, unlike in the draft: for a real message the battery refuses
  // a transfer that returns it to the owner, as a later test checks.
  const boc = owner.sign([await owner.transfer(5_000_000n, friend, relay)]);
  const sent = await owner.post('message', { boc });
  expect([sent.status, await sent.text()]).toEqual([200, '']);
  const messages = await (await fetch(`${localnet.url}/localnet/messages`)).json();
  // Each earlier version left one message, so the version at index 2 skips two. The array match
  // also demands that exactly one is left, which shows that the estimate sent nothing.
  expect(messages.slice(ownerVersions.indexOf(version))).toMatchObject([
    { boc, via: 'battery', accepted: true },
  ]);
  expect(await usdtOf(localnet, friend)).toBe(tokens + 5_000_000n);
  const change = (await owner.ton()) - money;
  expect(change).toBeGreaterThanOrEqual(0n);
  expect(change).toBeLessThan(crumbs);
  const spent = toNano(before.balance) - toNano((await owner.get('balance')).balance);
  expect(spent).toBeGreaterThan(toNano('0.005'));
  expect(spent).toBeLessThan(toNano('0.05'));
});

test('a wallet without TON and charge pays in tokens', async () => {
  const owner = await TestOwner.create(localnet, 3, 'v5R1');
  // The commission is a second transfer inside the same signed request. Its amount isn't known
  // before the estimate, so the estimate is made with 1n in its place.
  const order = async (commission: bigint) =>
    owner.sign([
      await owner.transfer(5_000_000n, friend, relay),
      await owner.transfer(commission, relay, relay),
    ]);
  const { usdt } = localnet.assets.mainnet.jettons;
  const estimate = await owner.post(`gasless/estimate-cost/${usdt}`, {
    payload: await order(1n),
    battery: false,
  });
  const reply = await estimate.json();
  expect(reply).toEqual({ commission: expect.any(String) });
  const commission = BigInt(reply.commission);
  expect(commission).toBeGreaterThan(0n);

  // The quote has 10 percent on top, so half of it covers about 55 percent of the cost and is
  // refused. The same wallet then pays in full, so the refusal must not have used up its turn.
  expect((await owner.post('message', { boc: await order(commission / 2n) })).status).toBe(402);
  expect((await owner.post('message', { boc: await order(commission) })).status).toBe(200);
  // The 95_000_000 is what 100_000_000 leaves after the friend's 5_000_000. The refused order took
  // nothing.
  expect(await usdtOf(localnet, owner.address)).toBe(95_000_000n - commission);
  expect(await owner.ton()).toBeLessThan(crumbs);
});

test('spends nothing on requests that it should not pay for', async () => {
  const owner = await TestOwner.create(localnet, 4, 'v5R1');
  await owner.post('promo-code/purchase', { promo_code: 'FULL' });
  const before = [await owner.get('balance'), await owner.ton()];
  const transfer = await owner.transfer(5_000_000n, friend, relay);
  const tooMuch = await owner.transfer(500_000_000n, friend, relay);
  const money = internal({ to: friend, value: toNano(1) });
  const kept = await owner.transfer(5_000_000n, friend, owner.address);

  const forged = owner.sign([transfer], { seed: 5 });
  // In turn: a signature by another key, more tokens than the owner has, plain TON, excess kept by
  // the owner, and text that is no message. Each must end in 400, not in the 402 of a missing
  // charge.
  for (const boc of [forged, owner.sign([tooMuch]), owner.sign([money]), owner.sign([kept]), 'no message']) {
    const refused = await owner.post('message', { boc });
    expect([refused.status, await refused.json()]).toEqual([400, { error: expect.any(String) }]);
  }
  // Compares charge and TON with the values from before the loop, so a refusal that still cost
  // something would show.
  expect([await owner.get('balance'), await owner.ton()]).toEqual(before);
});

test('a payment charges the battery that it names, after the reserve', async () => {
  const owner = await TestOwner.create(localnet, 6, 'v5R1');
  // The address in the body decides whose battery is charged; the sender counts just when the
  // payload names nobody.
  const gift = beginCell()
    .storeUint(0xb7b2515f, 32)
    .storeBit(true)
    .storeAddress(owner.address)
    .storeBit(false)
    .endCell();
  await localnet.chains.mainnet.pay([internal({ to: fund, value: toNano('1.3'), body: gift })]);
  // The service learns whose wallet this is once the wallet has told its key.
  await owner.post('promo-code/purchase', { promo_code: 'FULL' });
  await owner.post('message', { boc: owner.sign([await owner.transfer(1n, friend, relay)]) });

  const { balance, reserved } = await owner.get('balance');
  // The reserve is reported apart from the balance, 0.6 and 2.2, so 2.8 together. The second check
  // allows 0.05 either way, which leaves room for the fee of the transfer just sent.
  expect(Number(reserved)).toBeCloseTo(0.6);
  expect(Number(balance)).toBeCloseTo(1 + 1.2, 1);
  const history = await fetch(`${localnet.url}/battery/history?token=${owner.token}&testnet=false`);
  expect(await history.text()).toContain('1.3 TON');
});
