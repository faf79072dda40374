/*
 * Runs stake orders from creation to sending against a local chain with several kinds of pools.
 * Most tests build a request from the wallet's loaded state, pass it through `order`, which also
 * compares the money that left with what was shown, and read the result back with `position`.
 * Ending a cycle by hand moves pending amounts on. Where timing matters, tests call
 * `createStakeOrder` and `sendStake` themselves and replace single calls of the indexer or the
 * blockchain.
 */
import { Address, Cell, toNano } from '@ton/core';
import { parseMessage } from '@ton-community/ton-ledger';
import { toAmountValue } from '@/shared/components/AmountInput/useAmountField';
import { getStakingPoolByAddress } from '@/shared/staking/pools';
import { StakingTransactionType } from '@/shared/staking/usePoolInfo';
import { asPlainAmount, type NanoAmount } from '@/utils/amounts/amount';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { loadTerms } from '@/wallet/send/build-boc';
import { buildCallBoc } from '@/wallet/send/contract-call';
import { IndexerLatencyError, SeqnoUsedError } from '@/wallet/send/errors';
import { setUpTransfers } from '@/wallet/send/tests/setUpTransfers';
import { refresh } from '@/wallet/testing/startTestEngine';
import type { Wallet } from '@/wallet/Wallet';
import { endCycle, type Pools } from '../../../../localnet/chain/assets/staking';
import { useCollectsStore } from './collects';
import { getStakeSignRawMessage } from './pool-messages';
import { createStakeOrder, estimateStakeFee, type StakeRequest, sendStake } from './stake-order';

const { DEPOSIT, WITHDRAWAL, WITHDRAWAL_CONFIRM } = StakingTransactionType;

/**
 * Resolving stands for a user who agrees to go on. A test makes the user back out by letting it
 * reject once.
 */
const mockAsk = jest.fn(async () => {});
// Jest hoists this call above the imports, so the factory may only refer to names that start with
// `mock`, and the arrow function puts off reading `mockAsk` until it has a value.
jest.mock('@/shared/components/askToProceed', () => ({ askToProceed: (...texts: []) => mockAsk(...texts) }));

const net = setUpTransfers();
const addressOf = (name: keyof Pools) => net.engine.localnet.assets.mainnet.pools[name];
const nextCycle = (name: keyof Pools) => endCycle(net.chain, addressOf(name));

/**
 * Takes pool, jetton and balance from the state the wallet has loaded, so they are only as fresh
 * as the last refresh. The default of 0 suits a collect, which ignores the amount.
 */
function request(wallet: Wallet, name: keyof Pools, transactionType: StakingTransactionType, ton = '0') {
  const pool = getStakingPoolByAddress(wallet.staking.state.data, addressOf(name).toString());
  if (!pool) throw new Error('No such pool');
  const { jettonBalances } = wallet.jettons.state.data;
  const holding = jettonBalances.find((jetton) => jetton.jettonAddress === pool.liquid_jetton_master);
  // For a liquid withdrawal of everything this TON balance is a mere filler: `getBurnt` then takes
  // the whole jetton balance instead.
  const amount = toAmountValue(asPlainAmount(ton === 'all' ? wallet.balances.state.data.ton : ton));
  return { pool, transactionType, holding, rate: 1.05, amount: { ...amount, all: ton === 'all' } };
}

/**
 * Goes the way of the sheet: create, estimate, send. It refreshes the wallet at the end, so that
 * the next `request` sees the new balances.
 */
async function order(wallet: Wallet, stake: StakeRequest) {
  const created = await createStakeOrder(wallet, stake);
  const totalFee = await estimateStakeFee(wallet, created);
  const before = await net.balanceOf(wallet.contract.address);
  await sendStake(wallet, created, { totalFee });
  // Negative when more came back than went out, as when a collect pays 25 TON at once.
  const paid = Number(before - (await net.balanceOf(wallet.contract.address))) / 1e9;
  // What the user was shown is what has left. Only some withdrawals bring their amount at once.
  const amount = Number(created.amount);
  const shown = stake.transactionType === DEPOSIT ? amount : paid < 0 ? -amount : 0;
  // For 120 TON into a TF pool, 119 are shown as amount and about 1 as fee, which makes the 120
  // paid. A missing fee estimate becomes NaN and fails here.
  expect(paid).toBeCloseTo(shown + Number(totalFee), 3);
  await refresh(wallet);
  return { ...created, totalFee: Number(totalFee) };
}

/** Amount, pending deposit, pending withdrawal and ready withdrawal, in TON to two digits. */
async function position(wallet: Wallet, name: keyof Pools) {
  const found = await wallet.staking.fetchPosition(addressOf(name).toString());
  const { amount, pending_deposit, pending_withdraw, ready_withdraw } = found ?? {};
  // Dividing by 1e7 leaves hundredths of a TON to round: 10.5 TON is 10500000000 nanotons, then
  // 1050, then 10.5. A missing position reads as four zeros.
  return [amount, pending_deposit, pending_withdraw, ready_withdraw].map(
    (nano) => Math.round(Number(nano ?? 0) / 1e7) / 100,
  );
}

test('what each pool is told', () => {
  // The three addresses differ in their repeated digit, so the third character of the raw form
  // tells who gets a message: 2 is the pool, 3 the jetton wallet.
  const own = `0:${'1'.repeat(64)}`;
  const pool = `0:${'2'.repeat(64)}`;
  const holding = { walletAddress: `0:${'3'.repeat(64)}` };
  const describe = (implementation: string, type: StakingTransactionType, all = false) => {
    const message = getStakeSignRawMessage(
      { address: pool, implementation },
      toNano(5),
      type,
      own,
      all,
      implementation === 'liquidTF' ? holding : undefined,
    );
    const cell = Cell.fromBase64(message.payload ?? '');
    // A Ledger signs only what it can read, unless its user turns blind signing on.
    expect(parseMessage(cell, { disallowModification: true })?.type).not.toBe('unsafe');
    const body = cell.beginParse();
    const operation = body.loadUint(32);
    // Operation 0 marks a plain text comment, which is how TF pools are told what to do. It has no
    // query id to read.
    if (operation === 0) return [message.amount, body.loadStringTail()];
    // Only the upper half of the 64-bit query id is compared; the lower half is skipped below.
    expect(body.loadUint(32)).toBe(0x546de4ef);
    const to = Address.parse(message.address).toRawString()[2];
    return [message.amount, to, operation.toString(16), body.skip(32).remainingBits];
  };
  // The last number is the bits left after the query id. Coins take 4 bits plus whole bytes: the
  // gas limit of 100000 needs 3 bytes, so 28. An amount of 5 TON needs 5 bytes, 44 more, which
  // makes 72, while a 0 for everything adds just 4, which makes 32.
  expect(describe('whales', DEPOSIT)).toEqual(['5000000000', '2', '7bcd1fef', 28]);
  expect(describe('whales', WITHDRAWAL)).toEqual(['200000000', '2', 'da803efd', 72]);
  expect(describe('whales', WITHDRAWAL, true)).toEqual(['200000000', '2', 'da803efd', 32]);
  expect(describe('tf', DEPOSIT)).toEqual(['5000000000', 'd']);
  expect(describe('tf', WITHDRAWAL_CONFIRM)).toEqual(['1000000000', 'w']);
  expect(describe('liquidTF', DEPOSIT, true)).toEqual(['6000000000', '2', '47d54391', 64]);
  // 44 bits of amount, 267 of address and 1 for the reference make 312. The message goes to the
  // jetton wallet, not to the pool.
  expect(describe('liquidTF', WITHDRAWAL)).toEqual(['1000000000', '3', '595f07bc', 312]);
  expect(() => describe('other', DEPOSIT)).toThrow('not implemented yet');
});

test('a Whales stake goes in, is asked back, and is collected once', async () => {
  const wallet = await net.addWallet(undefined, '100');
  await order(wallet, request(wallet, 'queue', DEPOSIT, '60'));
  expect(await position(wallet, 'queue')).toEqual([0, 60, 0, 0]);

  await order(wallet, request(wallet, 'queue', WITHDRAWAL, '25'));
  // Nothing is ready yet, and the pool would take 0 for everything.
  await expect(order(wallet, request(wallet, 'queue', WITHDRAWAL_CONFIRM))).rejects.toThrow(
    'nothing to collect',
  );
  await nextCycle('queue');

  // Created without `order`, because the same order is sent three times below.
  const collect = await createStakeOrder(wallet, request(wallet, 'queue', WITHDRAWAL_CONFIRM));
  expect(collect.amount).toBe('25');
  // Fails the check that `sendStake` makes just before signing. As nothing has been remembered by
  // then, the next attempt still goes through.
  jest.spyOn(wallet.staking, 'fetchPosition').mockRejectedValueOnce(new HttpError('Away'));
  await expect(sendStake(wallet, collect, {})).rejects.toThrow(IndexerLatencyError);
  await sendStake(wallet, collect, {});
  // A second tap, or a second sheet, would unstake as much again.
  await expect(sendStake(wallet, collect, {})).rejects.toThrow('nothing to collect');
  // 60 less 25, taken out once. A second collect would have left 10.
  expect(await position(wallet, 'queue')).toEqual([35, 0, 0, 0]);
});

test('while the indexer still shows a collected amount, it is not collected again', async () => {
  const wallet = await net.addWallet(undefined, '100');
  await order(wallet, request(wallet, 'queue', DEPOSIT, '60'));
  await order(wallet, request(wallet, 'queue', WITHDRAWAL, '25'));
  await nextCycle('queue');
  const stale = await wallet.staking.fetchPosition(addressOf('queue').toString());
  // From here on the indexer keeps answering with the 25 TON that were ready before the collect,
  // so only the remembered collect can stop another.
  const fetchPosition = jest.spyOn(wallet.staking, 'fetchPosition').mockResolvedValue(stale);
  await order(wallet, request(wallet, 'queue', WITHDRAWAL_CONFIRM));
  const again = () => order(wallet, request(wallet, 'queue', WITHDRAWAL_CONFIRM));
  await expect(again()).rejects.toThrow('nothing to collect');
  // A cycle's end adds to the amount that was collected.
  fetchPosition.mockResolvedValue(stale && { ...stale, ready_withdraw: toNano(30).toString() as NanoAmount });
  await expect(again()).rejects.toThrow('nothing to collect');
});

test('a collect that the app was ended in the middle of is remembered', async () => {
  const wallet = await net.addWallet(undefined, '100');
  await order(wallet, request(wallet, 'queue', DEPOSIT, '60'));
  await order(wallet, request(wallet, 'queue', WITHDRAWAL, '25'));
  await nextCycle('queue');
  const collect = await createStakeOrder(wallet, request(wallet, 'queue', WITHDRAWAL_CONFIRM));
  // Resolves when the message is about to leave, and that call never answers. `sendStake` thus
  // hangs after it has stored the collect, and can't be awaited.
  await new Promise<void>((resolve) => {
    jest.spyOn(wallet.skyvane.blockchain, 'sendBlockchainMessage').mockImplementationOnce(() => {
      resolve();
      return new Promise(() => {});
    });
    void sendStake(wallet, collect, {});
  });
  // Empties the store in memory and loads it from storage, as a new start of the app would.
  useCollectsStore.setState(useCollectsStore.getInitialState());
  await useCollectsStore.rehydrate();
  await expect(createStakeOrder(wallet, request(wallet, 'queue', WITHDRAWAL_CONFIRM))).rejects.toThrow(
    'nothing to collect',
  );
});

test('what another phone collects right after the check is not unstaked again', async () => {
  const wallet = await net.addWallet(undefined, '100');
  await order(wallet, request(wallet, 'queue', DEPOSIT, '60'));
  await order(wallet, request(wallet, 'queue', WITHDRAWAL, '25'));
  await nextCycle('queue');
  const collect = await createStakeOrder(wallet, request(wallet, 'queue', WITHDRAWAL_CONFIRM));
  // Signed with the same seqno that `sendStake` will load, so that only one of the two messages
  // can be accepted.
  const boc = await buildCallBoc(wallet, collect.call, await loadTerms(wallet));
  const fetchPosition = wallet.staking.fetchPosition.bind(wallet.staking);
  // Reads the position first and sends the other phone's message after, so the check still sees 25
  // TON ready. `sendStake` has loaded its seqno before this, which is why its own message is then
  // void.
  jest.spyOn(wallet.staking, 'fetchPosition').mockImplementationOnce(async (pool) => {
    const ready = await fetchPosition(pool);
    await wallet.skyvane.blockchain.sendBlockchainMessage({ boc });
    return ready;
  });
  await expect(sendStake(wallet, collect, {})).rejects.toThrow(SeqnoUsedError);
  expect(await position(wallet, 'queue')).toEqual([35, 0, 0, 0]);
});

test('a whole balance pays its own fee, but never falls below the minimum', async () => {
  const wallet = await net.addWallet(undefined, '101');
  const { amount } = await order(wallet, request(wallet, 'nominators', DEPOSIT, 'all'));
  // 101 TON less twice the estimated fee, less the 1 TON that a TF pool keeps, comes to just under
  // 100.
  expect(Number(amount)).toBeCloseTo(100, 1);
  expect(Number(amount)).toBeLessThan(100);
  expect((await position(wallet, 'nominators'))[1]).toBeCloseTo(Number(amount), 2);
  // Hardly anything stays on the balance, less than the 1 TON a later withdrawal needs, so the
  // user is asked once.
  expect(mockAsk).toHaveBeenCalledTimes(1);

  const poor = await net.addWallet(undefined, '10');
  await expect(createStakeOrder(poor, request(poor, 'queue', DEPOSIT, 'all'))).rejects.toThrow('10');
});

test('a TF stake is taken out whole, and comes back by itself', async () => {
  const wallet = await net.addWallet(undefined, '150');
  const deposit = await order(wallet, request(wallet, 'nominators', DEPOSIT, '120'));
  // The pool keeps 1 TON.
  expect([deposit.amount, deposit.totalFee]).toEqual(['119', expect.closeTo(1, 1)]);
  await nextCycle('nominators');
  // A TF pool reports no ready amount here, yet the collect takes the whole stake of 119.
  const { amount } = await order(wallet, request(wallet, 'nominators', WITHDRAWAL_CONFIRM));
  expect(amount).toBe('119');
  await nextCycle('nominators');
  expect(await position(wallet, 'nominators')).toEqual([0, 0, 0, 0]);
  await refresh(wallet);
  // Of the 150 TON, 1 stayed with the pool as deposit fee. The 1 TON sent along with the
  // withdrawal has come back.
  expect(Number(wallet.balances.state.data.ton)).toBeCloseTo(149, 1);
});

test('what a TF pool has ready can be collected without a stake', async () => {
  const wallet = await net.addWallet(undefined, '150');
  const nano = (ton: string) => toNano(ton).toString() as NanoAmount;
  jest.spyOn(wallet.staking, 'fetchPosition').mockResolvedValue({
    pool: addressOf('nominators').toRawString(),
    amount: nano('0'),
    pending_deposit: nano('0'),
    pending_withdraw: nano('0'),
    ready_withdraw: nano('120'),
  });
  // With a stake of 0, `loadCollectable` falls back to the ready amount.
  const { amount } = await createStakeOrder(wallet, request(wallet, 'nominators', WITHDRAWAL_CONFIRM));
  expect(amount).toBe('120');
});

test('a liquid stake is what was entered, and is burnt at its rate', async () => {
  const wallet = await net.addWallet(undefined, '30');
  const { totalFee } = await order(wallet, request(wallet, 'liquid', DEPOSIT, '21'));
  expect(totalFee).toBeCloseTo(1, 1);
  const stake = request(wallet, 'liquid', WITHDRAWAL, '10.5');
  // 21 TON at a rate of 1.05 make 20 jettons, and the 10.5 TON asked back burn 10 of them.
  expect(stake.holding?.balance).toBe('20');

  await order(wallet, stake);
  expect(await position(wallet, 'liquid')).toEqual([0, 0, 10.5, 0]);
  const rest = request(wallet, 'liquid', WITHDRAWAL, 'all');
  await order(wallet, rest);
  // A sheet that still shows the old balance: the burn would bounce.
  await expect(order(wallet, rest)).rejects.toThrow(CanceledActionError);
  expect(await position(wallet, 'liquid')).toEqual([0, 0, 21, 0]);
  // `loadCollectable` doesn't even fetch a position for a liquid pool, so there is nothing to
  // collect whatever is pending.
  await expect(createStakeOrder(wallet, request(wallet, 'liquid', WITHDRAWAL_CONFIRM))).rejects.toThrow(
    'nothing to collect',
  );
});

test('nothing is sent that the balance does not cover, or that the user thinks better of', async () => {
  const wallet = await net.addWallet(undefined, '20');
  // The stake alone would use up the balance and leave nothing for the network fee.
  await expect(order(wallet, request(wallet, 'queue', DEPOSIT, '20'))).rejects.toThrow(CanceledActionError);
  expect(net.seen.insufficientFunds).toHaveBeenCalledTimes(1);

  mockAsk.mockRejectedValueOnce(new CanceledActionError());
  // This leaves 0.3 TON, less than the 0.4 a Whales pool's alert asks for, so the question comes
  // up. That it was asked once in all shows that the shortfall above ended the order before it.
  await expect(order(wallet, request(wallet, 'queue', DEPOSIT, '19.7'))).rejects.toThrow(CanceledActionError);
  expect(mockAsk).toHaveBeenCalledTimes(1);
  expect(await net.sent()).toEqual([]);
});

test('whoever has closed the sheet is shown no shortfall, and asked nothing', async () => {
  const wallet = await net.addWallet(undefined, '20');
  // With the sheet open, 20 would bring up the shortfall and 19.7 the question, as in the test
  // before.
  for (const ton of ['20', '19.7']) {
    const created = await createStakeOrder(wallet, request(wallet, 'queue', DEPOSIT, ton));
    const sending = sendStake(wallet, created, { signal: AbortSignal.abort() });
    await expect(sending).rejects.toThrow(CanceledActionError);
  }
  expect(net.seen.insufficientFunds).not.toHaveBeenCalled();
  expect(mockAsk).not.toHaveBeenCalled();
});
