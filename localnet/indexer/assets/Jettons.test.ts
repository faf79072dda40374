import { Address, beginCell, contractAddress, internal, toNano } from '@ton/core';
import { jettonMint } from '../../chain/assets/jettons';
import { onChainContent } from '../../chain/assets/metadata';
import { contractCode } from '../../contracts/compile';
import { type Person, pay, TestNetwork } from '../test-network';

let network: TestNetwork;
let eve: Person;
let ben: Person;

beforeAll(async () => {
  network = await TestNetwork.start();
  eve = await network.person();
  ben = await network.person();
});

afterAll(() => network.close());

const tokensOfBen = async () =>
  (await network.get(`/v2/accounts/${ben.id}/jettons?currencies=USD`)).body.balances;

test("a stranger's token with the symbol of a known one is a fake, and its gifts are scam", async () => {
  await network.get(`/v2/jettons/${network.assets.jettons.usdt.toRawString()}`);
  const init = {
    code: await contractCode('jetton-master'),
    data: beginCell()
      .storeCoins(0)
      .storeAddress(eve.address)
      .storeRef(onChainContent({ name: 'Tether', symbol: 'usd₮' }))
      .storeRef(await contractCode('jetton-wallet'))
      .endCell(),
  };
  const mint = jettonMint(ben.address, 10n ** 15n);
  const master = contractAddress(0, init);
  await eve.send(internal({ to: master, value: toNano('0.2'), init }));
  await eve.send(internal({ to: master, value: toNano('0.2'), body: mint }));

  const { body } = await network.get(`/v2/accounts/${ben.id}/events?limit=1&subject_only=true`);
  expect(body.events).toMatchObject([{ is_scam: true, actions: [{ type: 'JettonTransfer' }] }]);
  expect(await tokensOfBen()).toMatchObject([
    { jetton: { verification: 'blacklist' }, price: { prices: {} } },
  ]);
});

test('a contract that only claims to hold tokens counts for nothing', async () => {
  const before = await tokensOfBen();
  const address = new Address(0, Buffer.alloc(32, 9));
  const data = beginCell()
    .storeCoins(10n ** 12n)
    .storeAddress(ben.address)
    .storeAddress(network.assets.jettons.usdt)
    .endCell();
  network.chain.place(address, { code: await contractCode('jetton-wallet'), data }, toNano(1));
  await eve.send(pay(address, '0.1'));

  expect(await network.indexer.contracts.at(address)).toMatchObject({ interfaces: ['jetton_wallet'] });
  expect(await tokensOfBen()).toEqual(before);
});
