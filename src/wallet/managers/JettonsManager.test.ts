/*
 * Runs JettonsManager against an indexer whose balance, rate and contract calls are spied on, so
 * each test decides what the service answers. `setUp` joins the manager to a currency that can be
 * changed and to a token approval manager; its `load` feeds rows through one complete load and
 * returns the state. The storage is shared by the whole file, and a random path for each `setUp`
 * keeps the documents apart. The last group changes the currency between, during and after loads
 * to see which fiat prices survive.
 */
import type { WalletCurrency } from '@/utils/amounts/currencies';
import { delay } from '@/utils/timing/delay';
import { Address } from '../address/Address';
import { config } from '../config/config';
import { createSkyvaneInstance } from '../indexer/createSkyvaneInstance';
import { AppStorage } from '../state/AppStorage';
import { State } from '../state/State';
import { createJettonPreview, createJettonsReply, OWNER, rawAddress } from '../testing/fixtures';
import { holdReplies } from '../testing/holdReplies';
import { JettonsManager } from './JettonsManager';
import { TokenApprovalManager, TokenApprovalStatus, TokenApprovalType } from './TokenApprovalManager';

const storage = new AppStorage();
/**
 * The master address of a row that names no `jetton`: `load({})` yields a balance and a rate under
 * this key.
 */
const PEBBLE = rawAddress(1);
const tram = { jetton: createJettonPreview({ address: rawAddress(9), symbol: 'TRAM' }) };
/**
 * TON and USD prices are the same whatever the code, so a manager set to another currency finds
 * those two but no fiat price.
 */
const priceIn = (code: string, fiat: number) => ({
  prices: { TON: 0.5, USD: 3, [code]: fiat },
  diff_24h: { [code]: '+1%' },
});

/** The requests for the USDT row fail, so it is left out. */
function setUp(currency: WalletCurrency = 'eur', path: string = crypto.randomUUID()) {
  const skyvane = createSkyvaneInstance();
  jest.spyOn(skyvane.blockchain, 'execGetMethodForBlockchainAccount').mockRejectedValue(new Error('Away'));
  const getRates = jest.spyOn(skyvane.rates, 'getRates').mockRejectedValue(new Error('Away'));
  const getBalances = jest.spyOn(skyvane.accounts, 'getAccountJettonsBalances');
  const tonPrice = { state: new State({ currency }) };
  const approval = new TokenApprovalManager(path, storage);
  const jettons = new JettonsManager(path, OWNER, tonPrice, approval, skyvane, storage);

  async function load(...rows: object[]) {
    // Replaces the previous reply, so a test can load repeatedly and compare the states.
    getBalances.mockResolvedValue(createJettonsReply(...rows));
    await jettons.load();
    return jettons.state.data;
  }
  return { jettons, approval, tonPrice, getBalances, getRates, load, path };
}

test('an empty balance has a rate but no row, unless something of it is locked', async () => {
  const { load, getBalances } = setUp();
  // PEBBLE has neither balance nor lock and loses its row, but its price is still merged. TRAM
  // stays for its lock alone: 500 base units read as '5'.
  const { jettonBalances, jettonRates } = await load(
    { balance: '0', price: priceIn('EUR', 2) },
    {
      ...tram,
      balance: '0',
      lock: { amount: '500', till: 9 },
      extensions: ['custom_payload', 'non_transferable'],
    },
  );
  expect(getBalances.mock.lastCall?.[0].currencies).toBe('TON,USD,EUR');
  expect(jettonRates).toEqual({ [PEBBLE]: { fiat: 2, usd: 3, ton: 0.5, diff_24h: '+1%' } });
  expect(jettonBalances).toMatchObject([
    {
      metadata: { symbol: 'TRAM' },
      lock: { amount: '5', till: 9 },
      isCompressed: true,
      isTransferable: false,
    },
  ]);
});

test('what a reload leaves unchanged keeps its identity, and an identical reply is not stored', async () => {
  const { load } = setUp();
  const pebble = { price: priceIn('EUR', 2) };
  const first = await load(pebble, tram);
  // Lets a write that the first load left pending happen before the spy is set, or it would count
  // against the second load.
  await delay(0);
  const setItem = jest.spyOn(storage, 'setItem');
  const second = await load(pebble, tram);
  await delay(0);
  expect(second.jettonBalances).toBe(first.jettonBalances);
  expect(second.jettonRates).toBe(first.jettonRates);
  expect(setItem).not.toHaveBeenCalled();

  // The rows swap places and only TRAM changes. PEBBLE must be the very object from the first
  // load, which shows that items are matched by address and not by position.
  const third = await load({ ...tram, balance: '900' }, pebble);
  expect(third.jettonBalances[0].balance).toBe('9');
  expect(third.jettonBalances[1]).toBe(first.jettonBalances[0]);
});

test.each([
  [{ name: 'Tether' }, undefined],
  [{ symbol: 'USDT' }, undefined],
  [{ image: 'https://example.org/new.png' }, 'approved'],
])('after the change %j the verdict is %s', async (change, verdict) => {
  const { load, approval } = setUp();
  // The verdict can only be dropped by comparing two lists, so this load supplies the earlier name
  // and symbol.
  await load({});
  approval.updateTokenStatus(PEBBLE, TokenApprovalStatus.Approved, TokenApprovalType.Token);
  await load({ jetton: createJettonPreview(change) });
  expect(approval.state.data.tokens[PEBBLE]?.current).toBe(verdict);
});

test('a malformed USDT address from the boot service hides no other jetton', async () => {
  await config.set({ usdt_jetton_master: 'usdt' });
  const { jettonBalances, error } = await setUp().load({});
  // The config is shared by all tests here, so the bad value is taken back before an expectation
  // can throw.
  await config.set({ usdt_jetton_master: undefined });
  expect([error, jettonBalances.length]).toEqual([null, 1]);
});

test('a lock beyond the calendar still ends on a date', async () => {
  // 9e15 seconds are 9e18 milliseconds, beyond the 8.64e15 that a Date can hold; without a cap the
  // year would be NaN.
  const { jettonBalances } = await setUp().load({ lock: { amount: '5', till: 9e15 } });
  expect(new Date((jettonBalances[0].lock?.till ?? 0) * 1000).getUTCFullYear()).toBe(9999);
});

describe('a change of currency', () => {
  const withoutFiat = { [PEBBLE]: { fiat: 0, usd: 3, ton: 0.5, diff_24h: '' } };

  test('drops the old fiat prices at once, and those that arrive late', async () => {
    const { jettons, load, tonPrice, getBalances, getRates } = setUp();
    await load({ price: priceIn('EUR', 2) });
    const balances = holdReplies(getBalances);
    const rates = holdReplies(getRates);
    // Both requests start in euros. `rates[0]` belongs to `loadRate`, because `load` asks for
    // further rates only after its balances have come.
    const loads = [jettons.load(), jettons.loadRate(Address.parse(PEBBLE).toFriendly())];

    tonPrice.state.set({ currency: 'jpy' });
    expect(jettons.state.data.jettonRates).toEqual(withoutFiat);

    // Rate requests that `load` makes from here on must fail at once; a held one would keep
    // `loads` from settling.
    getRates.mockRejectedValue(new Error('Away'));
    balances[0].resolve(createJettonsReply({ balance: '700', price: priceIn('EUR', 2) }));
    rates[0].resolve({ rates: { [PEBBLE]: priceIn('EUR', 2) } });
    await Promise.all(loads);
    // The late euro prices are ignored, while the balance in the same reply is still applied.
    expect(jettons.state.data.jettonRates).toEqual(withoutFiat);
    expect(jettons.state.data.jettonBalances[0].balance).toBe('7');
  });

  test.each([
    ['no price any more', undefined],
    ['no price in that currency', priceIn('EUR', 2)],
  ])('leaves no rate pending for a jetton with %s', async (_, price) => {
    const { load, tonPrice } = setUp();
    await load({ price: priceIn('EUR', 2) });
    tonPrice.state.set({ currency: 'jpy' });
    // In both cases the entry still has a fiat price of 0 after the merge, so it is deleted
    // instead of being asked for again.
    expect((await load({ price })).jettonRates).toEqual({});
  });

  test('renews the rate of a jetton that the wallet does not hold', async () => {
    const { jettons, load, tonPrice, getRates } = setUp();
    getRates.mockResolvedValue({ rates: { [PEBBLE]: priceIn('EUR', 2) } });
    await jettons.loadRate(PEBBLE);
    tonPrice.state.set({ currency: 'jpy' });
    getRates.mockResolvedValue({ rates: { [PEBBLE]: priceIn('JPY', 300) } });
    // The reply has no PEBBLE row, so its entry stays pending through the merge and is then
    // requested by itself.
    expect((await load(tram)).jettonRates[PEBBLE].fiat).toBe(300);
  });

  test.each([
    ['eur', 2],
    ['jpy', 0],
  ] as const)('stored prices in euros are read back in %s as %d', async (currency, fiat) => {
    const { load, path } = setUp();
    await load({ price: priceIn('EUR', 2) });
    await delay(0);

    // The same path makes this second manager read what the first one stored.
    const { jettons } = setUp(currency, path);
    await jettons.rehydrate();
    expect(jettons.state.data.jettonRates[PEBBLE]).toMatchObject({ fiat, usd: 3 });
  });
});
