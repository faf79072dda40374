/*
 * Checks the forecast of a wallet message against a running test network. The main test emulates a
 * signed message, sends that same message, and compares the forecast with the event that really
 * follows. The others cover an assumed balance, a message that empties the wallet, and input that
 * must be refused. One network and the accounts ann and ben are shared by the file, so the order
 * matters: ann's wallet is still undeployed when the first test signs with it.
 */
import { beginCell, external, SendMode, storeMessage } from '@ton/core';
import { mintJetton } from '../../chain';
import { type Person, pay, sendTokens, TestNetwork } from '../test-network';

let network: TestNetwork;
let ann: Person;
let ben: Person;

beforeAll(async () => {
  network = await TestNetwork.start();
  ann = await network.person();
  ben = await network.person();
  await mintJetton(network.chain, network.assets.jettons.usdt, ann.address, 5_000_000n);
  // The first test takes the first entry of heldBy, so the indexer must know ann's token wallet by
  // then.
  await network.indexer.settled();
});

afterAll(() => network.close());

const foresee = (boc: string, params?: object[]) => network.post('/v2/wallet/emulate', { boc, params });

test('what is foreseen is what happens', async () => {
  const [{ address: wallet }] = network.indexer.jettons.heldBy(ann.address);
  const message = ann.sign(
    pay(ben.address, '2', 'Both'),
    sendTokens({ wallet, amount: 7n, from: ann, to: ben, comment: 'Tokens' }),
  );
  const { status, body } = await foresee(message.toBoc().toString('base64'));
  expect(status).toBe(200);
  // The 2.1 TON are the 2 TON of the payment plus 0.1 TON that travel with the token order.
  expect(body.risk).toMatchObject({
    transfer_all_remaining_balance: false,
    ton: 2.1e9,
    jettons: [
      { quantity: '7', jetton: { symbol: 'USD₮' }, wallet_address: { address: wallet.toRawString() } },
    ],
    nfts: [],
  });
  expect(body.trace).toMatchObject({ transaction: { account: { address: ann.id } }, children: [{}, {}] });

  const id = await network.chain.send(message);
  const happened = await network.get(`/v2/accounts/${ann.id}/events/${id}`);
  // Ann's first message also deploys her wallet, which makes three actions with the payment and
  // the token transfer.
  expect(happened.body.actions).toHaveLength(3);
  // The chain's clock goes on in between: it is part of every hash, and storage has its price.
  const { actions, lt, in_progress, extra } = body.event;
  expect(happened.body).toMatchObject({ actions, lt, in_progress });
  expect(Math.abs(happened.body.extra - extra)).toBeLessThan(100);
});

test('a balance can be assumed', async () => {
  const poor = await network.person();
  const message = poor.sign(pay(ben.address, '15')).toBoc().toString('base64');
  // The empty object stands for the wallet's deployment; the payment of 15 TON is more than the
  // account holds.
  expect((await foresee(message)).body.event.actions).toMatchObject([{}, { status: 'failed' }]);
  const params = [{ address: poor.id, balance: 20e9 }];
  expect((await foresee(message, params)).body.event.actions).toMatchObject([{}, { status: 'ok' }]);
});

test('a message that leaves nothing behind is told apart', async () => {
  const { address, wallet, keys } = await network.person();
  // Built by hand because the send mode is the point: the message carries 0 TON of its own plus
  // the whole remaining balance.
  const body = wallet.createTransfer({
    seqno: 0,
    secretKey: keys.secretKey,
    timeout: network.chain.now() + 60,
    sendMode: SendMode.CARRY_ALL_REMAINING_BALANCE,
    messages: [pay(ben.address, '0')],
  });
  // The wallet isn't on the chain yet, so its init has to come along.
  const message = beginCell().store(storeMessage(external({ to: address, init: wallet.init, body })));
  const { risk, event } = (await foresee(message.endCell().toBoc().toString('base64'))).body;
  expect(risk.transfer_all_remaining_balance).toBe(true);
  expect(event.actions[1].TonTransfer.amount).toBeGreaterThan(9.9e9);
});

test.each([
  ['no bag of cells', 'abc'],
  ['no message from outside', beginCell().storeUint(1, 32).endCell().toBoc().toString('base64')],
])('%s is refused with a reason', async (_, boc) => {
  // Forecasting and sending must refuse the same input in the same way.
  for (const path of ['/v2/wallet/emulate', '/v2/blockchain/message']) {
    const { status, body } = await network.post(path, { boc });
    expect([status, typeof body.error]).toEqual([400, 'string']);
  }
});
