/*
 * Runs the token hooks against a test engine inside `WalletProvider`, changing wallet state and
 * checking what the hooks return next. Both tests share one engine, and each step builds on the
 * state left by the step before.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Address } from '@ton/core';
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import { WalletProvider } from '@/wallet/hooks';
import { TokenApprovalStatus, TokenApprovalType } from '@/wallet/managers/TokenApprovalManager';
import { rawAddress } from '@/wallet/testing/fixtures';
import { startTestEngine, type TestEngine } from '@/wallet/testing/startTestEngine';
import { vd } from '@/wallet/vd';
import { useJettonBalances } from './useJettonBalances';
import { useShouldShowTokensButton } from './useShouldShowTokensButton';
import { useFiatValue } from './useTokenPrice';
import { useTonInscriptions } from './useTonInscriptions';

let engine: TestEngine;
let usdt: string;

const render = async <Result,>(hook: () => Result) =>
  (await renderHook(hook, { wrapper: WalletProvider })).result;

beforeAll(async () => {
  engine = await startTestEngine();
  usdt = engine.localnet.assets.mainnet.jettons.usdt.toRawString();
  // The hooks only read loaded rates, so these must be there before the first render.
  await vd.tonPrice.load();
});

afterAll(() => engine.close());

test('a fiat value is cut to the decimals, and never keeps the old currency under the new sign', async () => {
  // Has ten decimals, so that rounding would show: to nine places it would end in 790 and to six
  // in 457, where the expected values end in 789 and 456.
  const amount = asPlainAmount('1.1234567899');
  const values = await render(() => [
    useFiatValue('ton', amount),
    useFiatValue(Address.parse(usdt).toString(), amount, 6, 'USD₮'),
  ]);
  expect(values.current).toMatchObject([
    { amount: '1.123456789', decimals: 9, symbol: 'TON', isFiatPending: false },
    { amount: '1.123456', decimals: 6, symbol: 'USD₮', isFiatPending: false },
  ]);
  // Within 0.05, since the rate is near one dollar but not exactly that.
  expect(values.current[1].totalFiat).toBeCloseTo(1.12, 1);

  await act(() => vd.tonPrice.setFiatCurrency('eur'));
  // After the switch the old dollar figure must not appear beside the euro sign, so the total is
  // zero and flagged as pending.
  const pending = { isFiatPending: true, formatted: { totalFiat: '€\u20090' } };
  expect(values.current).toMatchObject([pending, pending]);
});

test('a verdict moves a jetton at once; a liquid staking jetton is left out unless asked for', async () => {
  const { wallet } = engine;
  const lists = await render(() => ({
    plain: useJettonBalances(),
    withStaking: useJettonBalances(true),
    hasButton: useShouldShowTokensButton(),
    inscriptions: useTonInscriptions(),
  }));
  const jettons = [{ jettonAddress: usdt }];
  const { plain } = lists.current;
  expect(plain).toMatchObject({ enabled: jettons, disabled: [] });

  await act(() => wallet.jettons.reload());
  // `toBe` checks identity: a reload that brings the same balances must not produce a new object,
  // or the memoized lists would be rebuilt for nothing.
  expect(lists.current.plain).toBe(plain);

  await act(() =>
    wallet.tokenApproval.updateTokenStatus(usdt, TokenApprovalStatus.Declined, TokenApprovalType.Token),
  );
  expect(lists.current).toMatchObject({ plain: { enabled: [], disabled: jettons }, hasButton: true });

  // Naming the declined jetton as this pool's master turns it into a staking jetton.
  const pool = {
    address: rawAddress(1),
    name: 'Liquid',
    implementation: 'liquidTF',
    apy: 4,
    min_stake: asNanoAmount(1),
    cycle_start: 0,
    cycle_end: 0,
    liquid_jetton_master: usdt,
  };
  await act(() => wallet.staking.state.set({ pools: [pool] }));
  // The verdict still stands, so the jetton is hidden when staking is included and absent when it
  // isn't. With nothing else to manage, the button goes too.
  expect(lists.current).toMatchObject({
    plain: { disabled: [] },
    withStaking: { disabled: jettons },
    hasButton: false,
  });

  const items = [{ ticker: 'nano', type: 'ton20', balance: asNanoAmount(1), decimals: 9 }];
  await act(() => wallet.tonInscriptions.state.set({ items }));
  expect(lists.current).toMatchObject({ inscriptions: { items }, hasButton: true });

  // The reload replaces the item set by hand with the engine's own list, which is empty.
  await act(lists.current.inscriptions.reload);
  expect(lists.current.inscriptions.items).toEqual([]);
});
