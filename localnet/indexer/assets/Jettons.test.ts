/*
 * Checks that forged tokens are exposed: imitations of a known token must come out as blacklisted,
 * and a contract that merely answers like a jetton wallet must not change anybody's balances. The
 * tests share one network, where eve sends the forgeries and ben is the one they aim at, so what
 * one test leaves behind is still there for the next.
 */
import { Address, contractAddress, internal, type StateInit, toNano } from '@ton/core';
import { jettonMasterContract, jettonMint, jettonWalletContract } from '../../chain/assets/jettons';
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

const usdt = {
  name: 'Tether USD',
  symbol: 'USD₮',
  decimals: 6,
  description: 'A dollar of the local network',
  picture: 'usdt',
};

async function deploy(init: StateInit) {
  const master = contractAddress(0, init);
  await eve.send(internal({ to: master, value: toNano('0.2'), init }));
  return master;
}

test('an exact copy of a known token is a fake, also before anybody asked for the real one', async () => {
  const copy = await deploy(await jettonMasterContract(usdt));
  const { body } = await network.get(`/v2/jettons/${copy.toRawString()}`);
  expect(body.verification).toBe('blacklist');
});

test("a stranger's token with the symbol of a known one is a fake, and its gifts are scam", async () => {
  // Only the case of the symbol differs from the known one, so the lookup has to ignore case for
  // this to pass.
  const master = await deploy(await jettonMasterContract({ ...usdt, symbol: 'usd₮' }, eve.address));
  await eve.send(jettonMint(master, ben.address, 10n ** 15n));

  const { body } = await network.get(`/v2/accounts/${ben.id}/events?limit=1&subject_only=true`);
  expect(body.events).toMatchObject([{ is_scam: true, actions: [{ type: 'JettonMint' }] }]);
  // An array must also match in length, so ben may hold no other token by now.
  expect(await tokensOfBen()).toMatchObject([
    { jetton: { verification: 'blacklist' }, price: { prices: {} } },
  ]);
});

test('a contract that only claims to hold tokens counts for nothing', async () => {
  const before = await tokensOfBen();
  const address = new Address(0, Buffer.alloc(32, 9));
  const contract = await jettonWalletContract(network.assets.jettons.usdt, ben.address, {}, 10n ** 12n);
  network.chain.place(address, contract, toNano(1));
  // Gives the placed contract a transaction, since wallets are read anew when one touches them.
  await eve.send(pay(address, '0.1'));

  // Proves that the contract does look like a wallet, so the unchanged balances below mean that
  // its claim was refused.
  expect(await network.indexer.contracts.at(address)).toMatchObject({ interfaces: ['jetton_wallet'] });
  expect(await tokensOfBen()).toEqual(before);
});
