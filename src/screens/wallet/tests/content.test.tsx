/*
 * Tests how a wallet's state becomes the rows and the total of the wallet tab. Most cases set the
 * states of an offline wallet by hand and read one snapshot from the receiver, with no component
 * involved. The last one renders the hook and records a total per render, to show when changes are
 * published. Prices come from the rate helper, so the expected sums can be worked out in the head.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Trend } from '@/shared/tokens/ListItemRate';
import { getTrendByDiff } from '@/shared/wallet-content/fiat-rate';
import { formatTotal, sumWorth } from '@/shared/wallet-content/total';
import {
  usePreparedWalletContent,
  WalletContentReceiver,
} from '@/shared/wallet-content/WalletContentReceiver';
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { config } from '@/wallet/config/config';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { JettonVerificationType } from '@/wallet/indexer/words';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { TokenApprovalStatus, TokenApprovalType } from '@/wallet/managers/TokenApprovalManager';
import { createNft, rawAddress } from '@/wallet/testing/fixtures';
import type { Wallet } from '@/wallet/Wallet';
import { createJetton, createOfflineWallet, rate } from './offline-wallet';

/**
 * A new receiver for each read, so a snapshot reflects the state at that moment and owes nothing
 * to an earlier one.
 */
const read = (wallet: Wallet) => new WalletContentReceiver(wallet).getSnapshot();
/**
 * Removes the thin space from the formatted total to keep the expected strings readable. A missing
 * total stays undefined.
 */
const total = (wallet: Wallet) => formatTotal(read(wallet))?.replace('\u2009', '');

/**
 * The index makes the address, so pools and jettons of one test need different numbers.
 */
const createPool = (index: number, implementation: string, master?: string): PoolInfo => ({
  address: rawAddress(index),
  name: `Pool ${index}`,
  implementation,
  apy: 4,
  min_stake: asNanoAmount(1),
  cycle_start: 0,
  cycle_end: 0,
  liquid_jetton_master: master,
});

/**
 * The four amounts are 10, 1, 2 and 4 so that a sum reveals which of them were counted: 13 can
 * only be 10 + 1 + 2, and 7 only 1 + 2 + 4.
 */
const createPosition = ({ address }: PoolInfo) => ({
  pool: address,
  amount: toNano(10),
  pending_deposit: toNano(1),
  ready_withdraw: toNano(2),
  pending_withdraw: toNano(4),
});

// The hook's updates are timed, and the last test moves the clock itself.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The negative change is written with a true minus sign, not a hyphen.
test.each([
  ['+1.20%', Trend.Positive],
  ['0.00%', Trend.Neutral],
  ['−3%', Trend.Negative],
  ['', Trend.Negative],
])('the change "%s" is %s', (diff, trend) => {
  expect(getTrendByDiff(diff)).toBe(trend);
});

// The balances are listed out of order on purpose, so that the expected order can't come from the
// input.
test('rows are sorted by kind, then by worth; hidden and blacklisted tokens have none', async () => {
  await config.set({ notcoin_burn: true });
  const wallet = createOfflineWallet();
  const usdt = config.get('usdt_jetton_master');
  const jettons: JettonBalanceModel[] = [
    createJetton(1, 'UNPRICED', '5'),
    createJetton(2, 'FAKE', '1000', JettonVerificationType.None),
    createJetton(3, 'NINE', '9.5'),
    createJetton(4, 'TEN', '10'),
    createJetton(5, 'SCAM', '1', JettonVerificationType.Blacklist),
    createJetton(6, 'HIDDEN', '1'),
    { ...createJetton(7, 'USDT', '0'), jettonAddress: usdt },
    createJetton(8, 'USD₮', '5', JettonVerificationType.Blacklist),
  ];
  // slice(1) leaves the first jetton without a price; the others are worth their balance in
  // dollars. TEN must therefore come before NINE, which a comparison of strings would get wrong.
  wallet.jettons.state.set({
    jettonBalances: jettons,
    jettonRates: Object.fromEntries(jettons.slice(1).map(({ jettonAddress }) => [jettonAddress, rate(1)])),
  });
  const { Approved, Declined } = TokenApprovalStatus;
  // A declined token loses its row although its jetton is whitelisted, and an approved one keeps
  // its row although it is blacklisted. SCAM, blacklisted with no approval, has none.
  wallet.tokenApproval.updateTokenStatus(rawAddress(6), Declined, TokenApprovalType.Token);
  wallet.tokenApproval.updateTokenStatus(rawAddress(8), Approved, TokenApprovalType.Token);
  wallet.tonInscriptions.state.set({
    items: [{ ticker: 'nano', type: 'ton20', balance: asNanoAmount(1500), decimals: 3 }],
  });
  // The value is text with commas, as an NFT attribute, so it has to be parsed before it can be
  // added up.
  const voucher = (index: number, value: string, sale?: object) => ({
    ...createNft({ address: rawAddress(index) }),
    collection: { address: config.get('notcoin_nft_collection'), name: '', description: '' },
    metadata: { attributes: [{ trait_type: 'Value', value }] },
    sale,
  });
  // Two of the four count: 1,000 + 1,000,000 = 1,001,000. The third is on sale and the fourth has
  // no number for a value.
  wallet.nfts.state.set({
    accountNfts: {
      a: voucher(1, '1,000'),
      b: voucher(2, '1,000,000'),
      c: voucher(3, '7', {}),
      d: voucher(4, '?'),
    },
  });

  // toMatchObject compares the length of an array too, so this also proves that SCAM and HIDDEN
  // have no rows. FAKE, worth $1,000, still stands below UNPRICED: being unverified weighs more
  // than worth. The inscription's 1500 units with 3 decimals read 1.5.
  expect(read(wallet).cellItems).toMatchObject([
    { title: 'Toncoin', isFirst: true, isLast: false },
    { title: 'USDT', tag: 'TON' },
    { title: 'NOT vouchers', value: '1,001,000' },
    { title: 'TEN' },
    { title: 'NINE' },
    { title: 'UNPRICED', fiatRate: undefined },
    { title: 'FAKE', subtitle: 'Unverified Token' },
    { title: 'USD₮', subtitle: 'Unverified Token' },
    { title: 'nano', tag: 'ton20', subtitle: 'Unverified Token', value: '1.5', isLast: true },
  ]);
});

test('a stake counts once, with what is on its way; a liquid one by its jetton, which has no row of its own while its pool has', () => {
  const wallet = createOfflineWallet('0');
  const jetton = createJetton(1, 'stTON', '10');
  const pools = [
    createPool(2, 'whales'),
    createPool(3, 'liquidTF', jetton.jettonAddress),
    createPool(4, 'tf'),
  ];
  // At $3, or 1.5 TON, the 10 jettons are worth $30 or 15 TON.
  wallet.jettons.state.set({ jettonBalances: [jetton], jettonRates: { [jetton.jettonAddress]: rate(3) } });
  // The third pool gets no position, and so no row is expected for it.
  wallet.staking.state.set({
    pools,
    stakingJettons: { [jetton.jettonAddress]: jetton.metadata },
    stakingInfo: Object.fromEntries(pools.slice(0, 2).map((pool) => [pool.address, createPosition(pool)])),
  });

  const content = read(wallet);
  // With TON at $2 the liquid stake is 30 + (1 + 2 + 4) × 2 = 44, and the other (10 + 1 + 2) × 2 =
  // 26, without its pending withdrawal. in_ton leaves out what is on its way: 15 and 10.
  expect(content.cellItems.slice(1)).toMatchObject([
    { key: pools[1].address, fiatRate: { total: { raw: '44', in_ton: '15' } } },
    { key: pools[0].address, fiatRate: { total: { raw: '26', in_ton: '10' } } },
  ]);
  // 44 + 26, as the wallet holds no TON. Had the jetton been counted again by itself, the sum
  // would be 100.
  expect(sumWorth(content, 'raw').toString()).toBe('70');

  // Without pools there is no row to speak for the jetton, so it gets its own back.
  wallet.staking.state.set({ pools: [] });
  expect(read(wallet).cellItems.slice(1)).toMatchObject([{ title: 'stTON', value: '10' }]);
});

// The total is cut, not rounded: 499.9995 × 2 = 999.999 shows as $999.99. From a thousand on the
// cents are dropped, so 1,000.98 shows as $1,000.
test.each([
  ['0', '$0'],
  ['499.9995', '$999.99'],
  ['500', '$1,000'],
  ['500.49', '$1,000'],
])('%s TON at $2 make a total of %s', (tons, expected) => {
  expect(total(createOfflineWallet(tons))).toBe(expected);
});

test('there is no total before the balances, nor between a change of currency and the last price', () => {
  const wallet = createOfflineWallet('1');
  const jetton = createJetton(1, 'A', '1');
  // The TON balance is loaded at this point, but one missing part is enough to withhold the total.
  wallet.jettons.state.set({ isLoaded: false });
  expect(total(wallet)).toBeUndefined();
  wallet.jettons.state.set({
    isLoaded: true,
    jettonBalances: [jetton],
    jettonRates: { [jetton.jettonAddress]: rate(4) },
    ratesCurrency: 'usd',
  });
  // 1 × 2 for the TON and 1 × 4 for the jetton.
  expect(total(wallet)).toBe('$6');

  // The old dollar prices must not be shown as euros, so both rows wait for new ones.
  wallet.tonPrice.setFiatCurrency('eur');
  expect(read(wallet).cellItems).toMatchObject(Array(2).fill({ fiatRate: { isPending: true } }));
  // TON has its new price now but the jetton hasn't, and a partial sum would be misleading.
  wallet.tonPrice.state.set({ ton: rate(1) });
  expect(total(wallet)).toBeUndefined();
  wallet.jettons.state.set({ jettonRates: { [jetton.jettonAddress]: rate(2) } });
  // 1 × 1 + 1 × 2, now that both prices are in euros.
  expect(total(wallet)).toBe('€3');
});

test('a burst of changes is published once; a switch shows at once, and silences the wallet before', async () => {
  const [first, second] = [createOfflineWallet('1'), createOfflineWallet('50')];
  const totals: unknown[] = [];
  // The callback runs once per render, so the array holds a total for each render and not just for
  // each change.
  const { rerender } = await renderHook(
    (wallet: typeof first) => totals.push(sumWorth(usePreparedWalletContent(wallet), 'in_ton').toString()),
    { initialProps: first },
  );
  // Each change moves the clock by 10 ms, too little to be published by itself.
  const receive = (tons: number) =>
    act(() => {
      first.balances.state.set({ ton: asPlainAmount(String(tons)) });
      jest.advanceTimersByTime(10);
    });

  // Ten changes and then 50 ms of quiet lead to a single render, with the last value.
  for (let tons = 2; tons <= 11; tons++) await receive(tons);
  await act(() => jest.advanceTimersByTime(50));
  // This change is still waiting when the wallet is switched, and it must not show up afterwards.
  await receive(12);
  await rerender(second);
  // The first wallet goes on changing after the switch; the 100 ms that follow would bring out a
  // subscription left behind.
  await receive(13);
  await act(() => jest.advanceTimersByTime(100));
  expect(totals).toEqual(['1', '11', '50']);
});
