/*
 * Runs the battery manager with its real client against a local network server that all tests
 * share. Each test begins with `start`, which creates a wallet owner and a manager that has read
 * its storage. Where a test needs a certain reply or timing, it replaces a client method or breaks
 * a route of the server. Storage is shared as well, which lets one test play a restart by creating
 * a second manager for the same address.
 */
import { Address } from '@ton/core';
import { storage } from '@/platform/system/storage';
import { asPlainAmount } from '@/utils/amounts/amount';
import type { Localnet } from '../../../localnet/server';
import { TestOwner, usdtOf } from '../../../localnet/services/battery/test-owner';
import { config } from '../config/config';
import { WalletContractVersion } from '../model/contract-version';
import { eventually } from '../testing/startTestEngine';
import { startTestNetwork } from '../testing/startTestNetwork';
import { createBatteryApiInstance } from './BatteryAPI';
import { BatteryManager, BatterySupportedTransaction } from './BatteryManager';

/**
 * The relay test expects exactly 5_000_000 units here, so another test that relays USDT to this
 * address would upset it.
 */
const friend = new Address(0, Buffer.alloc(32, 7));
let localnet: Localnet;
/**
 * Raised before each owner is created, so that no test begins with the charges or stored choices
 * of another.
 */
let seed = 0;

// Sets only the mainnet host, which is enough because the tests create no testnet manager or
// client.
beforeAll(async () => {
  localnet = await startTestNetwork();
  await config.set({ batteryHost: `${localnet.url}/battery` });
});
beforeEach(() => jest.spyOn(console, 'log').mockImplementation());
// Undoes the spies on client methods too, so each test has to set up its own.
afterEach(() => jest.restoreAllMocks());
afterAll(() => localnet.close());

/**
 * `proof` is the very object that the manager holds, so a test can take the token away later.
 * `create` gives another manager over the same address and storage.
 */
async function start(version: 'v4R2' | 'v5R1' = 'v5R1') {
  const owner = await TestOwner.create(localnet, ++seed, version);
  const proof: { tonProofToken: string | null } = { tonProofToken: owner.token };
  const api = createBatteryApiInstance();
  const create = () =>
    new BatteryManager(
      owner.address.toRawString(),
      proof,
      api,
      storage,
      false,
      WalletContractVersion[version],
    );
  const battery = create();
  await battery.rehydrate();
  return { owner, proof, api, battery, create };
}

// The number is how often loading twice asks for the recharge methods: once for v5R1, never for
// v4R2, which isn't gasless.
test.each([
  ['v5R1', 1],
  ['v4R2', 0],
] as const)('loading a %s wallet again asks only for the balance', async (version, methodRequests) => {
  const { api, battery } = await start(version);
  const spies = (['getBalance', 'getConfig', 'getRechargeMethods'] as const).map((name) =>
    jest.spyOn(api, name),
  );
  await battery.load();
  await battery.load();
  expect(await battery.getExcessesAccount()).toMatch(/^0:/);
  // Two loads make two balance requests but one for the configuration, which also answers
  // `getExcessesAccount`. The count comes before `getRechargeMethods` below, which makes a v4R2
  // wallet ask for the first time.
  expect(spies.map((spy) => spy.mock.calls.length)).toEqual([2, 1, methodRequests]);
  expect(battery.state.data).toMatchObject({ balance: '0', isLoading: false });
  expect(await battery.getRechargeMethods()).toContainEqual(
    expect.objectContaining({ symbol: 'USD₮', decimals: 6, support_gasless: true }),
  );
});

test('an empty battery is not allowed to pay; a charged one relays the transfer', async () => {
  const { owner, battery } = await start('v4R2');
  const relay = Address.parse((await battery.getExcessesAccount()) ?? '');
  // Signed once and used throughout: neither an emulation nor the refused send reaches the chain,
  // so the message is still good after the charge.
  const boc = owner.sign([await owner.transfer(5_000_000n, friend, relay)]);
  expect((await battery.emulate(boc)).withBattery).toBe(false);
  await expect(battery.sendMessage(boc)).rejects.toThrow();

  expect(await battery.applyPromo('FULL')).toMatchObject({ success: true });
  const { withBattery, consequences } = await battery.emulate(boc);
  expect([withBattery, consequences.event.actions.length > 0]).toEqual([true, true]);
  // `applyPromo` doesn't wait for the balance it asks for. Without this reload `charged` could
  // still be the empty balance.
  await battery.reload();
  const charged = Number(battery.state.data.balance);
  await battery.sendMessage(boc);
  expect(await usdtOf(localnet, friend)).toBe(5_000_000n);
  // `sendMessage` resolves before the balance is fetched again, hence the repeated look.
  await eventually(() => expect(Number(battery.state.data.balance)).toBeLessThan(charged));
  expect(await battery.getStatus()).toEqual([]);
});

test('estimates a gasless transfer, and tells a refused emulation', async () => {
  const { owner, battery } = await start();
  const payload = owner.sign([await owner.transfer(1n, friend, friend)]);
  const jettonMaster = localnet.assets.mainnet.jettons.usdt.toRawString();
  const estimate = await battery.estimateGaslessCost({ jettonMaster, payload, battery: false });
  expect(Number(estimate?.commission)).toBeGreaterThan(0);
  // The service refuses this text with an error status, which the manager turns into its own
  // error.
  await expect(battery.emulate('no message')).rejects.toThrow('Bat response');
});

test('purchases charge the battery, and say which receipts count', async () => {
  const { api, battery } = await start();
  await api.verifyPurchasePromo.verifyPurchasePromo({ promo: 'PLUS10' });
  await expect(api.verifyPurchasePromo.verifyPurchasePromo({ promo: 'NONE' })).rejects.toThrow();

  // Only the accepted transaction comes back; the refused one is left out and doesn't fail the
  // call.
  expect(await battery.makeIosPurchase([{ id: 'SmallPack:1' }, { id: 'Forged:1' }])).toEqual([
    { transaction_id: 'SmallPack:1' },
  ]);
  const afterFirst = Number(battery.state.data.balance);
  expect(afterFirst).toBeGreaterThan(0);
  const purchase = { token: 'receipt', product_id: 'small_pack' };
  expect(await battery.makeAndroidPurchase([purchase])).toEqual([{ ...purchase, success: true }]);
  expect(Number(battery.state.data.balance)).toBeGreaterThan(afterFirst);
});

// All replies have status 200, so the schema alone decides. In the first case the bare text is
// dropped and a missing `success` counts as true; "no" isn't a boolean and counts as false.
// Undefined stands for a reply that was rejected as a whole.
test.each([
  ['a list', { purchases: [{ product_id: 'small_pack' }, 'small_pack'] }, [{ success: true }]],
  ['a refusal', { purchases: [{ success: false }] }, [{ success: false }]],
  ['an odd refusal', { purchases: [{ success: 'no' }] }, [{ success: false }]],
  ['a page', '<html></html>', undefined],
  ['an error', { purchases: [], error: 'Busy' }, undefined],
  ['nothing', '', undefined],
])('the service answers an Android purchase with %s', async (_, body, expected) => {
  const { battery } = await start();
  localnet.breakRoute({ path: '/battery/purchase/android', status: 200, body });
  const answer = await battery.makeAndroidPurchase([{ token: 'receipt', product_id: 'small_pack' }]);
  // Mended before the assertion, so that a failing case doesn't leave the route broken for the
  // next one.
  localnet.mendRoutes();
  expect(answer).toEqual(expected && [expect.objectContaining(expected[0])]);
});

test('a restart keeps the balance and the choices; without a token nothing is lost', async () => {
  const { proof, battery, create } = await start();
  await battery.applyPromo('WELCOME');
  // Waits for a balance request of its own, since the one that `applyPromo` starts may still be
  // running.
  await battery.load();
  battery.togglePreferGasless();
  battery.setSupportedTransaction(BatterySupportedTransaction.NFT, false);
  // Changes nothing; it is awaited so that the choices are stored before the second manager reads
  // them.
  await battery.state.setAsync({});

  proof.tonProofToken = null;
  const restarted = create();
  await restarted.rehydrate();
  // Fails before any request is made, so the stored 0.2 and 0.3 stay and `isLoading` was never
  // raised.
  expect(await restarted.fetchBalance()).toBeNull();
  expect(restarted.state.data).toMatchObject({
    balance: '0.2',
    reservedBalance: '0.3',
    isLoading: false,
    preferGasless: true,
    hasTouchedGaslessToggle: true,
    supportedTransactions: { swap: true, jetton: true, nft: false },
    rechargeMethods: [],
  });
  // The relay's addresses aren't among the stored fields, and without a token they can't be loaded
  // again.
  expect(await restarted.getExcessesAccount()).toBeUndefined();
  expect(await restarted.getStatus()).toEqual([]);
  expect(await restarted.applyPromo('FULL')).toEqual({ success: false, error: { msg: 'Unexpected error' } });
  await expect(restarted.emulate('boc')).rejects.toThrow('No proof token');
  await expect(restarted.sendMessage('boc')).rejects.toThrow('No proof token');
});

test('a late reply never replaces a newer balance', async () => {
  const { api, battery } = await start();
  let answerLate = () => {};
  // Holds back only the first reply; the second call goes through to the server. The promise's
  // executor runs at once, so `answerLate` is set before either request starts.
  jest.spyOn(api, 'getBalance').mockReturnValueOnce(
    new Promise((resolve) => {
      answerLate = () => resolve({ balance: asPlainAmount('9'), reserved: undefined });
    }),
  );
  const late = battery.fetchBalance();
  await battery.fetchBalance();
  answerLate();
  await late;
  // The late 9 belongs to request 1 while the newest is request 2, so it is dropped.
  expect(battery.state.data).toMatchObject({ balance: '0', isLoading: false });
});
