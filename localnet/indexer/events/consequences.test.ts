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
  expect(happened.body.actions).toHaveLength(3);
  // The chain's clock goes on in between, and storage has its price.
  const { timestamp, extra, ...event } = body.event;
  expect(happened.body).toMatchObject(event);
  expect(Math.abs(happened.body.extra - extra)).toBeLessThan(100);
});
