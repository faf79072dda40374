/*
 * Runs a wallet engine against the local network and checks what the managers hold after loading.
 * The setup hook deploys the account, has the local network enrich it and refreshes the wallet
 * once, so the tests read one shared `engine`, and a change of its state in one test would be seen
 * by those after it. Most expectations are read straight from that loaded state; the history test
 * relies on how broken or new actions lose their payload. Subscriptions and cards are loaded by
 * their own test, and the swap quote doesn't touch the wallet at all.
 */
import { Address } from '@ton/core';
import { asNanoAmount } from '@/utils/amounts/amount';
import { config } from './config/config';
import { buildSignerBoc } from './send/build-boc';
import { sendBoc } from './send/send-boc';
import { ProviderEnum1 } from './swap/SwapAPI';
import { refresh, startTestEngine, type TestEngine } from './testing/startTestEngine';
import { vd } from './vd';

// A wallet that has one of everything, as the local network's services report it.

let engine: TestEngine;
beforeAll(async () => {
  engine = await startTestEngine();
  const { wallet, localnet } = engine;
  // Positions are asked for only once the account is deployed.
  await sendBoc(wallet, await buildSignerBoc(wallet, { seqno: 0, messages: [] }), false);
  await localnet.enrich(Address.parse(wallet.address.ton.raw));
  // This has to come last, since the tests read what it loaded and don't load the assets again.
  await refresh(wallet);
});
afterAll(() => engine.close());

test('a preload brings the stake, the inscriptions and every kind of jetton', () => {
  const { staking, tonInscriptions, jettons } = engine.wallet;
  expect(staking.state.data).toMatchObject({
    stakingBalance: '314.2',
    providers: [{ id: 'whales' }, { id: 'tf' }, { id: 'liquidTF' }],
  });
  expect(tonInscriptions.state.data.items.map(({ ticker }) => ticker)).toEqual(['nano', 'gram']);

  const find = (symbol: string) =>
    jettons.state.data.jettonBalances.find((it) => it.metadata.symbol === symbol);
  // The order of symbols fixes the order of expectations. A symbol that isn't found gives
  // undefined, which matches no object, so a missing jetton fails here too. The last balance has
  // 21 digits and is compared as a string, because a number would round it.
  expect(['SEED', 'DROP', 'MERIT', 'MOONSHOT'].map(find)).toMatchObject([
    { balance: '0', lock: { amount: '1200' } },
    { isCompressed: true, isTransferable: true },
    { isCompressed: false, isTransferable: false },
    { balance: '123456789012.123456789' },
  ]);
});

test('the wallet is worth what it holds, stakes included', () => {
  const { totalTon, totalFiat, balances, staking, tonPrice } = engine.wallet;
  const tons = Number(balances.state.data.ton) + Number(staking.state.data.stakingBalance);
  // Strictly greater, because the jettons must add something on top of the coins and the stake.
  expect(Number(totalTon)).toBeGreaterThan(tons);
  // Both totals come from the same holdings, so their quotient has to be the TON rate. With 0
  // digits the two may differ by less than 0.5.
  expect(Number(totalFiat) / Number(totalTon)).toBeCloseTo(tonPrice.state.data.ton.fiat, 0);
});

test('every kind of action reaches the history', () => {
  const actions = engine.wallet.activityList.state.data.sections.flatMap(({ data }) => data);
  const unread = actions.filter(({ payload }) => !payload).map(({ type }) => type);
  expect(actions.length).toBeGreaterThan(40);
  // The exact list also proves that every other action has a payload.
  expect(unread).toEqual(['Unknown', 'DomainRenew']);
});

test('subscriptions and cards load on request', async () => {
  const { subscriptions, cards } = engine.wallet;
  await Promise.all([subscriptions.load(), cards.load()]);
  expect(Object.values(subscriptions.state.data.subscriptions)).toMatchObject([
    { merchantName: 'The Daily Block', amountNano: '500000000', isActive: false },
  ]);
  expect(cards.state.data.accounts).toMatchObject([{ cards: [{ kind: 'virtual' }] }]);
});

test('the swap service quotes about one USDT for one jUSDT', async () => {
  const { trades } = await vd.swapapi.mainnet.swap.calculateSwap({
    fromAsset: config.get('jusdt_jetton_master'),
    toAsset: config.get('usdt_jetton_master'),
    fromAmount: asNanoAmount(1_000_000),
    provider: ProviderEnum1.Stonfi,
    referral: config.get('swaps_referral_address'),
  });
  // With one digit the result may be off by less than 0.05, so a quote of 960,000 units passes and
  // one of 940,000 fails.
  expect(Number(trades[0].toAmount) / 1_000_000).toBeCloseTo(1, 1);
});
