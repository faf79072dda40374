/*
 * Sends real messages through a test network and reads the resulting histories back over the HTTP
 * API. The tests follow payments, tokens, collectibles, deployments, failures, carried requests
 * and unfinished events, mostly from the side of both accounts involved. They share one network
 * but create their own people, so histories don't mix. A new person's first message also deploys
 * the wallet, which is why many expectations begin with a ContractDeploy or an empty object; tests
 * that want a single action send a small payment beforehand.
 */
import { beginCell, internal, type MessageRelaxed, SendMode, toNano } from '@ton/core';
import { WalletContractV5R1 } from '@ton/ton';
import { mintJetton, mintNft } from '../../chain';
import { giveItem, type Person, pay, sendTokens, TestNetwork } from '../test-network';
import type { AccountEvent } from './account-event';

let network: TestNetwork;

beforeAll(async () => {
  network = await TestNetwork.start();
});

afterAll(() => network.close());

/**
 * Asks for one event and relies on the list starting with the latest. The amount in extra is
 * retyped because it arrives as a JSON number.
 */
async function newest(person: Person): Promise<Omit<AccountEvent, 'extra'> & { extra: number }> {
  const { body } = await network.get(`/v2/accounts/${person.id}/events?limit=1&subject_only=true`);
  return body.events[0];
}

async function balanceOf({ id }: Person): Promise<number> {
  return (await network.get(`/v2/accounts/${id}`)).body.balance;
}

test('money goes from one history to the other, and only its costs are left over', async () => {
  const [ann, ben] = [await network.person(), await network.person()];
  const before = [await balanceOf(ann), await balanceOf(ben)];
  const trace = await ann.send(pay(ben.address, '1.5', 'Lunch'));

  const [sent, received] = [await newest(ann), await newest(ben)];
  const transfer = {
    type: 'TonTransfer',
    status: 'ok',
    TonTransfer: {
      amount: 1.5e9,
      comment: 'Lunch',
      sender: { address: ann.id },
      recipient: { address: ben.id },
    },
  };
  expect(sent).toMatchObject({ event_id: trace, in_progress: false, is_scam: false });
  expect(sent.actions).toMatchObject([{ type: 'ContractDeploy' }, transfer]);
  expect(received.event_id).toBe(trace);
  expect(received.actions).toMatchObject([transfer]);
  // The change in balance must be the transfer plus extra and nothing else. With an extra of
  // -3000000, ann's balance would fall by 1503000000 nanotons.
  expect(await balanceOf(ann)).toBe(before[0] - 1.5e9 + sent.extra);
  expect(await balanceOf(ben)).toBe(before[1] + 1.5e9 + received.extra);
  // The sender pays more than 0.001 TON in costs, while the receiver loses less than 100 nanotons.
  expect([sent.extra < -1e6, received.extra > -100]).toEqual([true, true]);
});

test('tokens go from one history to the other, even if nobody tells their new owner', async () => {
  const [ann, ben] = [await network.person(), await network.person()];
  const { usdt } = network.assets.jettons;
  await mintJetton(network.chain, usdt, ann.address, 5_000_000n);
  const { body } = await network.get(`/v2/accounts/${ann.id}/jettons?currencies=USD`);
  const [{ balance, wallet_address, jetton, price }] = body.balances;
  expect([balance, jetton.symbol, Math.round(price.prices.USD)]).toEqual(['5000000', 'USD₮', 1]);

  const wallet = network.indexer.jettons.heldBy(ann.address)[0].address;
  // With nothing to forward, the new owner's account gets no notification, so ben's history has to
  // learn of the transfer from the token wallets.
  await ann.send(
    sendTokens({ wallet, amount: 2_000_000n, from: ann, to: ben, comment: 'Rent', forward: 0n }),
  );

  for (const person of [ann, ben]) {
    const event = await newest(person);
    // Arrays must match in length too, so ben's event may not show the deployment of ann's wallet.
    expect(event.actions).toMatchObject([
      ...(person === ann ? [{ type: 'ContractDeploy' }] : []),
      {
        type: 'JettonTransfer',
        status: 'ok',
        JettonTransfer: {
          sender: { address: ann.id },
          recipient: { address: ben.id },
          senders_wallet: wallet_address.address,
          amount: '2000000',
          comment: 'Rent',
          jetton: { address: usdt.toRawString(), verification: 'whitelist' },
        },
      },
    ]);
    const history = await network.get(`/v2/accounts/${person.id}/jettons/${usdt.toString()}/history`);
    // The token's own wallet hears of it a moment sooner or later than its owner.
    const arrival = { lt: expect.any(Number), timestamp: expect.any(Number) };
    // Everything but the two time fields must equal the event in the general history.
    expect(history.body.events[0]).toEqual({ ...event, ...arrival });
    // Ann has the mint and the transfer, ben only the transfer.
    expect(history.body.events).toHaveLength(person === ann ? 2 : 1);
  }
  const held = await network.get(`/v2/accounts/${ben.id}/jettons`);
  expect(held.body.balances).toMatchObject([{ balance: '2000000' }]);
});

test('a collectible changes hands and lists, even if nobody tells its new owner', async () => {
  const [ann, ben] = [await network.person(), await network.person()];
  const item = await mintNft(network.chain, network.assets.postcards, ann.address, { name: 'Pier' });
  // Minting shows up as a transfer of the item to its first owner, without any deployment beside
  // it.
  expect((await newest(ann)).actions).toMatchObject([{ type: 'NftItemTransfer', status: 'ok' }]);
  await ann.send(giveItem(item, ann, ben));

  const transfer = { nft: item.toRawString(), sender: { address: ann.id }, recipient: { address: ben.id } };
  expect((await newest(ann)).actions).toMatchObject([{}, { NftItemTransfer: transfer }]);
  expect((await newest(ben)).actions).toMatchObject([{ NftItemTransfer: transfer }]);
  expect((await network.get(`/v2/accounts/${ann.id}/nfts`)).body.nft_items).toEqual([]);
  const { body } = await network.get(`/v2/accounts/${ben.id}/nfts?indirect_ownership=true`);
  expect(body.nft_items).toMatchObject([
    { address: item.toRawString(), metadata: { name: 'Pier' }, collection: { name: 'Postcards' } },
  ]);
});

test.each([
  ['v5R1', 'wallet_v5r1'],
  ['v5Beta', 'wallet_v5_beta'],
])('a %s wallet is deployed by its first message', async (version, name) => {
  const ann = await network.person(version);
  expect((await network.get(`/v2/accounts/${ann.id}`)).body).toMatchObject({
    status: 'uninit',
    get_methods: [],
  });
  // A payment to oneself is enough, since any first message brings the wallet's code along.
  await ann.send(pay(ann.address, '0.1'));

  const { actions } = await newest(ann);
  expect(actions[0]).toMatchObject({
    type: 'ContractDeploy',
    ContractDeploy: { address: ann.id, interfaces: [name] },
  });
  const { body } = await network.get(`/v2/accounts/${ann.id}`);
  expect(body).toMatchObject({ status: 'active', interfaces: [name] });
  expect(body.get_methods).toEqual(expect.arrayContaining(['seqno', 'get_public_key']));
});

describe('what fails is told as failed and costs its fees only', () => {
  let ann: Person;
  let ben: Person;

  beforeAll(async () => {
    ann = await network.person();
    ben = await network.person();
    // Deploys ann's wallet in advance, so that each failure below stands alone in its event.
    await ann.send(pay(ben.address, '0.1'));
  });

  // The messages are made by functions because the table is evaluated before beforeAll has created
  // ann and ben.
  test.each<[string, () => Promise<MessageRelaxed>]>([
    ['more money than there is', async () => pay(ben.address, '500')],
    [
      'money that a contract sends back',
      async () => internal({ to: network.assets.postcards, value: toNano(1), body: 'For you?' }),
    ],
    [
      'more tokens than there are',
      async () => {
        // One unit is minted and two are sent, so ann's token wallet exists but can't fulfil the
        // order.
        const { tram } = network.assets.jettons;
        await mintJetton(network.chain, tram, ann.address, 1n);
        await network.indexer.settled();
        const [{ address }] = network.indexer.jettons.heldBy(ann.address);
        return sendTokens({ wallet: address, amount: 2n, from: ann, to: ben });
      },
    ],
  ])('%s', async (_, message) => {
    const doomed = await message();
    // Read after the message is made, so that whatever minting does to the account stays out of
    // the comparison.
    const before = await balanceOf(ann);
    await ann.send(doomed);
    const event = await newest(ann);
    expect(event.actions.map(({ status }) => status)).toEqual(['failed']);
    // No amount is subtracted here: the money must be back or never have left, and extra alone
    // explains the difference.
    expect(await balanceOf(ann)).toBe(before + event.extra);
    expect(event.extra).toBeGreaterThan(-0.05e9);
  });
});

// The columns are the title, the bounce flag of the message, the expected rows and the nanotons
// that stay with the contract.
test.each([
  ['bounces', true, ['SmartContractExec failed', 'TonTransfer ok'], 0],
  ['keeps the money', false, ['SmartContractExec failed'], 1e9],
])('a failed call that %s says so', async (_, bounce, rows, lost) => {
  const ann = await network.person();
  await ann.send(pay(ann.address, '0.1'));
  const before = await balanceOf(ann);
  // Operation 7 is known to no rule, so the call falls through to the general description of a
  // contract call.
  const body = beginCell().storeUint(7, 32).storeUint(0, 64).endCell();
  await ann.send(internal({ to: network.assets.postcards, value: toNano(1), body, bounce }));

  const { actions } = await newest(ann);
  expect(actions.map(({ type, status }) => `${type} ${status}`)).toEqual(rows);
  expect(actions[0].SmartContractExec).toMatchObject({ operation: '0x00000007', ton_attached: 1e9 });
  // One digit of precision allows a difference of less than 0.05 TON, which leaves room for fees.
  expect((before - (await balanceOf(ann)) - lost) / 1e9).toBeCloseTo(0, 1);
});

test('a request that somebody else carries is the act of the wallet that signed it', async () => {
  const [ann, ben, carrier] = [await network.person('v5R1'), await network.person(), await network.person()];
  // Wraps a request for ann's wallet, signed with the given key, in a message that the carrier
  // sends and pays for.
  const carry = (secretKey: Buffer) => {
    const { publicKey } = ann.keys;
    const request = WalletContractV5R1.create({ publicKey }).createTransfer({
      authType: 'internal',
      seqno: 1,
      secretKey,
      timeout: network.chain.now() + 60,
      sendMode: SendMode.PAY_GAS_SEPARATELY | SendMode.IGNORE_ERRORS,
      messages: [pay(ben.address, '1', 'Carried')],
    });
    return carrier.send(internal({ to: ann.address, value: toNano('0.1'), body: request }));
  };
  // Deploys the wallet and uses up seqno 0, which is why the carried requests say 1.
  await ann.send(pay(ann.address, '0.1'));

  // Signed with the wrong key, the request isn't carried out: only the carrier's 0.1 TON shows.
  // The seqno isn't used up either, so the next request can say 1 again.
  await carry(carrier.keys.secretKey);
  expect((await newest(ann)).actions).toMatchObject([{ TonTransfer: { sender: { address: carrier.id } } }]);
  await carry(ann.keys.secretKey);
  const payment = { TonTransfer: { sender: { address: ann.id }, comment: 'Carried' } };
  expect((await newest(ann)).actions).toMatchObject([payment]);
  expect((await newest(ben)).actions).toMatchObject([payment]);
});

test('an event is in progress until its last message has been handled', async () => {
  const [ann, ben] = [await network.person(), await network.person()];
  // Slows the chain down enough for the payment to be still on its way while both histories are
  // read.
  network.chain.setPace(60_000);
  try {
    await ann.send(pay(ben.address, '1'));
    expect(await newest(ann)).toMatchObject({ in_progress: true, actions: [{}, { type: 'TonTransfer' }] });
    expect((await newest(ben)).in_progress).toBe(false);
  } finally {
    // The subscription has to exist before the pace is reset, or the end of the trace could be
    // missed. Resetting in finally keeps a failed expectation from slowing the tests that follow.
    const finished = new Promise<void>((resolve) => {
      network.chain.subscribe((trace) => trace.finished && resolve());
    });
    network.chain.setPace(0);
    await finished;
  }
  expect(await newest(ann)).toMatchObject({ in_progress: false });
  expect((await newest(ben)).actions).toMatchObject([{ TonTransfer: { amount: 1e9 } }]);
});
