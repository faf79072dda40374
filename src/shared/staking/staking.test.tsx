/*
 * Tests staking from the countdown and the list entry up to the rendered rows and their presses.
 * The real hooks run against one test engine shared by all tests, while navigation and the sheet
 * for missing funds are mocks whose calls are compared. Amounts are given in TON and turned into
 * nano by the two `create` helpers. A test that changes the clock or the kind of wallet puts it
 * back, since the next ones use the same.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { usePrivacyStore } from '@/store/privacy';
import { Toast } from '@/store/toast';
import { asPlainAmount } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { WalletProvider } from '@/wallet/hooks/WalletContext';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { toJettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { type ClockSource, readChainTime } from '@/wallet/proof/chain-clock';
import { openInsufficientFundsModal } from '@/wallet/send/funds';
import { createJettonsReply, rawAddress } from '@/wallet/testing/fixtures';
import { startTestEngine, type TestEngine } from '@/wallet/testing/startTestEngine';
import { vd } from '@/wallet/vd';
import { toStakingPoolEntry } from './pools';
import { StakingListCell } from './StakingListCell';
import { StakingWidgetStatus } from './StakingWidgetStatus';
import { usePoolInfo } from './usePoolInfo';
import { getCountdown, useStakingCycle } from './useStakingCycle';

/**
 * Jest lifts `jest.mock` above the constants and lets its factory name only outer variables that
 * start with `mock`. It is read when the hook is called, by which time it is set.
 */
const mockPush = jest.fn();
jest.mock('@/navigation/useNavigation', () => ({ useNavigation: () => ({ push: mockPush }) }));
// Without a factory Jest replaces the module's functions by mocks, which is how the calls of
// `openInsufficientFundsModal` can be read below.
jest.mock('@/wallet/send/funds');

const poolAddress = rawAddress(1);

/**
 * `cycle_end` comes from the clock at the time of the call, so a test that fixes the clock must do
 * so first. A negative `secondsLeft` makes a cycle that is over.
 */
const createPool = (implementation: string, secondsLeft = 3600): PoolInfo => ({
  address: poolAddress,
  name: 'Pool',
  implementation,
  apy: 4.5,
  min_stake: toNano(10.5),
  cycle_start: 0,
  cycle_end: Date.now() / 1000 + secondsLeft,
});

const createPosition = ({ amount = 0, deposit = 0, withdraw = 0, ready = 0 }) => ({
  pool: poolAddress,
  amount: toNano(amount),
  pending_deposit: toNano(deposit),
  pending_withdraw: toNano(withdraw),
  ready_withdraw: toNano(ready),
});

/**
 * Returns what the hook gave after mounting. Its handlers can be called without any component on
 * screen.
 */
const readInfo = async (...args: Parameters<typeof usePoolInfo>) =>
  (await renderHook(() => usePoolInfo(...args), { wrapper: WalletProvider })).result.current;

let engine: TestEngine;
beforeAll(async () => {
  engine = await startTestEngine();
  await vd.tonPrice.load();
  engine.wallet.stop();
});
afterAll(() => engine.close());
// Several tests compare the whole list of calls, so one left from an earlier test would fail them.
beforeEach(() => mockPush.mockClear());

// 93,784 seconds are 26 × 3600 + 3 × 60 + 4: hours run past 24 and don't become days. After the
// end the time stays at zero and `isCooldown` turns true.
test.each([
  [93_784, '26:03:04', false],
  [59, '0:00:59', false],
  [-1, '0:00:00', true],
])('%i seconds before the end of the cycle the countdown reads %s', (left, formattedDuration, isCooldown) => {
  expect(getCountdown(1_000_000 + left, 1_000_000)).toMatchObject({ formattedDuration, isCooldown });
});

test("a phone's wrong clock doesn't change the countdown", async () => {
  const tellTime = (time: number) =>
    readChainTime({ liteserver: { getRawTime: async () => ({ time }) } } as unknown as ClockSource);
  // The chain is put two hours ahead of the phone. By the phone's clock the end would be 7260
  // seconds away, which is 2 hours; by the chain's it is 60 seconds, hence 0 hours.
  const time = getTimeSec() + 7200;
  await tellTime(time);
  const { result, unmount } = await renderHook(() => useStakingCycle(time + 60));
  expect(result.current).toMatchObject({ isCooldown: false, duration: { hours: 0 } });
  await unmount();
  // Sets the chain's time level with the phone's again, as the shift would otherwise reach the
  // countdowns of later tests.
  await tellTime(getTimeSec());
});

// The TF case has both movements, and the withdrawal goes before the deposit. The liquid case has
// an hour left but names no time.
test.each([
  ['whales', 3599, { deposit: 3 }, /^3 TON staked in 0:59:59$/],
  ['whales', -1, { deposit: 3 }, /^3 TON staked$/],
  ['tf', 3599, { deposit: 3, withdraw: 2 }, /^2 TON unstaked in 0:59:59$/],
  ['liquidTF', 3600, { withdraw: 2 }, /^2 TON unstaked after the end of the cycle$/],
])('a %s row, %i s before the end, tells of %j', async (implementation, left, position, message) => {
  // The pool's end and the countdown read the same frozen second, so 3599 seconds come out as
  // exactly 0:59:59 however slow the render is.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(1_000_000_000);
  await render(
    <StakingWidgetStatus
      pool={createPool(implementation, left)}
      poolStakingInfo={createPosition(position)}
    />,
  );
  clock.mockRestore();
  expect(screen.getByText(message)).toBeTruthy();
});

test('a liquid stake without a rate shows in its jetton', async () => {
  const jetton = toJettonBalanceModel(createJettonsReply({}).balances[0]);
  await render(
    <StakingListCell id="" name="Pool" description="" balance={jetton.balance} stakingJetton={jetton} />,
  );
  expect(screen.getByText(`1.5 ${jetton.metadata.symbol}`)).toBeTruthy();
  // Without a rate there is no fiat line, so its placeholder must not appear either.
  expect(screen.queryByLabelText('Loading')).toBeNull();
});

test('a watch-only wallet is not asked to collect', async () => {
  const isWatchOnly = jest.spyOn(engine.wallet, 'isWatchOnly', 'get').mockReturnValue(true);
  const position = createPosition({ ready: 7 });
  await render(<StakingWidgetStatus pool={createPool('whales')} poolStakingInfo={position} />, {
    wrapper: WalletProvider,
  });
  // The full text is matched, so a second line asking for a tap would fail here. The press passes
  // through the message to the row, which opens the details and not the withdrawal.
  await fireEvent.press(screen.getByText('7 TON ready.'));
  expect(mockPush.mock.calls).toEqual([['StakingPoolDetails', { poolAddress }]]);
  isWatchOnly.mockRestore();
});

test('a ready withdrawal comes first, is collected by a press, and hides with all amounts', async () => {
  const position = createPosition({ amount: 50, deposit: 3, withdraw: 2, ready: 7 });
  await render(<StakingWidgetStatus pool={createPool('whales')} poolStakingInfo={position} />);
  await fireEvent.press(screen.getByText(/^7 TON ready/));
  expect(mockPush.mock.calls).toEqual([
    ['StakingSend', { poolAddress, transactionType: 'WITHDRAWAL_CONFIRM' }],
  ]);

  // No digit may remain anywhere in the row, which covers the balance, the fiat line and the
  // message together.
  await act(() => usePrivacyStore.getState().actions.hideAmounts());
  expect(screen.queryByText(/\d/)).toBeNull();
});

test('unstaking needs a stake, and skips the amount in a TF pool', async () => {
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  const leaving = createPosition({ amount: 5, withdraw: 5 });
  // Without a position this press ends in the toast. The two with a position each open a screen:
  // one to choose the amount, and one to confirm straight away for the TF pool.
  (await readInfo(createPool('whales'))).handleWithdrawalPress();
  (await readInfo(createPool('whales'), leaving)).handleWithdrawalPress();
  const info = await readInfo(createPool('tf'), leaving);
  info.handleWithdrawalPress();

  expect(toast).toHaveBeenCalledTimes(1);
  expect(mockPush.mock.calls.map(([, params]) => params.transactionType)).toEqual([
    'WITHDRAWAL',
    'WITHDRAWAL_CONFIRM',
  ]);
  // The least stake of 10.5 TON reads as 10, without its decimals. The array must match in length
  // too, so a third row would fail.
  expect(info).toMatchObject({
    isWithdrawDisabled: true,
    infoRows: [{ value: '≈\u20094.50%' }, { value: '10 TON' }],
  });
});

test('the stake sheet of a liquid pool opens from 2.2 TON on; below, the least balance is named', async () => {
  // The handler is taken once and pressed under both balances, so it must read the balance at the
  // press and not keep the one from the render.
  const { handleTopUpPress } = await readInfo(createPool('liquidTF'));
  for (const ton of ['2.19', '2.2']) {
    engine.wallet.balances.state.set({ ton: asPlainAmount(ton) });
    handleTopUpPress();
  }
  const walletIdentifier = engine.wallet.identifier;
  // The total is the least stake of 10.5 TON plus 2.2 TON, in nano. Only the press at 2.19 leads
  // here; the one at 2.2 is the single push expected below.
  expect(jest.mocked(openInsufficientFundsModal).mock.calls).toEqual([
    [{ totalAmount: '12700000000', balance: '2190000000', isStakingDeposit: true, walletIdentifier }],
  ]);
  expect(mockPush).toHaveBeenCalledTimes(1);
});

// A pending deposit counts towards the stake, so 5 and 1 make 6, and the 2 on their way out are
// not taken off.
test.each([
  [{ amount: 5, deposit: 1, withdraw: 2 }, '6', false],
  [{ withdraw: 2 }, '2', true],
  [{}, undefined, false],
])('a position of %j is listed with %s', (position, balance, isWithdrawal) => {
  // With no jettons passed the balance is calculated from the position, in TON.
  const entry = toStakingPoolEntry(createPool('whales'), { [poolAddress]: createPosition(position) }, []);
  expect(entry).toMatchObject({ balance, isWithdrawal });
});
