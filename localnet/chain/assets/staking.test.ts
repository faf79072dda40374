/*
 * Takes a staker through the three kinds of pool, from deposits that are too small to the final
 * payout. Orders go out as messages from the staker's wallet, and their effect is read back from
 * the indexer's HTTP answers and the chain's balances, so contracts, chain and indexer are tested
 * together. One network serves all tests, so its clock and pools carry over from one to the next,
 * while beforeEach brings a new staker with fresh money.
 */
import { type Address, type Cell, internal, toNano } from '@ton/core';
import { type Person, TestNetwork } from '../../indexer/test-network';
import { jettonWalletOf } from './jettons';
import {
  CYCLE_SECONDS,
  endCycle,
  liquidDeposit,
  nominatorDeposit,
  nominatorWithdrawal,
  setCycles,
  stakeDeposit,
  stakeWithdrawal,
} from './staking';
import { jettonBurn } from './transfers';

let network: TestNetwork;
let staker: Person;

beforeAll(async () => {
  network = await TestNetwork.start();
});
afterAll(() => network.close());
beforeEach(async () => {
  staker = await network.person();
  await network.chain.fund(staker.address, toNano(1000));
});

/** Resolves with the history's newest actions. */
async function order(to: Address, ton: string, body: Cell): Promise<string[]> {
  await staker.send(internal({ to, value: toNano(ton), body }));
  return newestActions();
}

async function newestActions(): Promise<string[]> {
  const { body } = await network.get(`/v2/accounts/${staker.id}/events?limit=1`);
  return body.events[0].actions.map(
    ({ type, status, ...payloads }: Record<string, { amount?: number; implementation?: string }>) => {
      // An action keeps its details under a key named after its type. A missing implementation
      // leaves its place blank, which is why the mint below reads 'JettonMint ok  100' with two
      // spaces.
      const { amount = 0, implementation = '' } = payloads[String(type)];
      return `${type} ${status} ${implementation} ${amount / 1e9}`;
    },
  );
}

/** Amount, pending deposit, pending withdrawal and ready withdrawal, in whole TON. */
async function position(pool: Address): Promise<number[]> {
  const { body } = await network.get(`/v2/staking/nominator/${staker.id}/pools`);
  const found = body.pools.find((one: { pool: string }) => one.pool === pool.toRawString());
  // An empty list means that the indexer doesn't show the pool among the staker's.
  if (!found) return [];
  const { amount, pending_deposit, pending_withdraw, ready_withdraw } = found;
  // Rounding hides differences of less than half a TON; where the payout must be exact, the tests
  // compare balances.
  return [amount, pending_deposit, pending_withdraw, ready_withdraw].map((nano) => Math.round(nano / 1e9));
}

const balance = async () => Number((await network.chain.account(staker.address)).balance) / 1e9;

test('a Whales pool pays what is ready, and queues the rest until the cycle ends', async () => {
  const { chain, assets } = network;
  const { queue } = assets.pools;
  await order(queue, '9.9', stakeDeposit());
  expect(await position(queue)).toEqual([]);
  await order(queue, '10', stakeDeposit());
  expect(await order(queue, '90', stakeDeposit())).toEqual(['DepositStake ok whales 90']);
  // Neither order changes the position; the second asks for more than the 100 TON that are there.
  await order(queue, '0.3', stakeWithdrawal(toNano(1)));
  await order(queue, '0.2', stakeWithdrawal(toNano(101)));
  expect(await position(queue)).toEqual([0, 100, 0, 0]);

  // A later request replaces the earlier one: after 30 and then 20, 20 are pending and not 50.
  await order(queue, '0.2', stakeWithdrawal(toNano(30)));
  expect(await order(queue, '0.2', stakeWithdrawal(toNano(20)))).toEqual([
    'WithdrawStakeRequest ok whales 20',
  ]);
  expect(await position(queue)).toEqual([0, 100, 20, 0]);
  // The end of the cycle splits the pending deposit of 100 into 80 staked and 20 ready.
  await endCycle(chain, queue);
  expect(await position(queue)).toEqual([80, 0, 0, 20]);

  // Of the 25 asked for, the 20 that are ready get paid at once, and the other 5 are queued.
  expect(await order(queue, '0.2', stakeWithdrawal(toNano(25)))).toEqual(['WithdrawStake ok whales 20']);
  expect(await position(queue)).toEqual([80, 0, 5, 0]);
  // Leaving takes two orders: the first queues the whole stake, the second collects it once the
  // cycle has ended.
  await order(queue, '0.2', stakeWithdrawal(0n));
  await endCycle(chain, queue);
  await order(queue, '0.2', stakeWithdrawal(0n));
  expect(await position(queue)).toEqual([]);
});

test('a TF pool keeps 1 TON of a deposit, and pays the whole stake out by itself', async () => {
  const { chain, assets } = network;
  const { nominators } = assets.pools;
  // 99 is less than the pool's minimum of 100, so the withdrawal after it finds no stake.
  await order(nominators, '99', nominatorDeposit);
  await order(nominators, '1', nominatorWithdrawal);
  expect(await position(nominators)).toEqual([]);
  expect(await order(nominators, '100', nominatorDeposit)).toEqual(['DepositStake ok tf 100']);
  await order(nominators, '0.9', nominatorWithdrawal);
  expect(await position(nominators)).toEqual([0, 99, 0, 0]);

  expect(await order(nominators, '1', nominatorWithdrawal)).toEqual(['WithdrawStakeRequest ok tf 0']);
  // Read after the withdrawal order, so that the order's own cost stays out of the difference.
  const before = await balance();
  await endCycle(chain, nominators);
  expect(await newestActions()).toEqual(['WithdrawStake ok tf 99']);
  expect((await balance()) - before).toBeCloseTo(99, 3);
  expect(await position(nominators)).toEqual([]);
});

test('a liquid pool gives tokens at its rate, and takes them back', async () => {
  const { chain, assets } = network;
  const { liquid } = assets.pools;
  const held = async () => {
    const { body } = await network.get(`/v2/accounts/${staker.id}/jettons?currencies=TON`);
    return body.balances.map((row: { balance: string; price: { prices: object } }) => [
      Number(row.balance) / 1e9,
      row.price.prices,
    ]);
  };
  await order(liquid, '1.9', liquidDeposit());
  expect(await held()).toEqual([]);
  // (106 - 1) / 1.05 = 100: 1 TON of the deposit isn't turned into tokens.
  const deposit = await order(liquid, '106', liquidDeposit());
  expect(deposit).toEqual(['DepositStake ok liquidTF 106', 'JettonMint ok  100']);
  expect(await held()).toEqual([[100, { TON: expect.closeTo(1.05, 6) }]]);

  const wallet = await jettonWalletOf(chain, assets.liquidJetton, staker.address);
  // At a rate of 1.05, 40 tokens are worth 42 TON, which stay pending until the cycle ends.
  const burn = jettonBurn(toNano(40), staker.address);
  expect(await order(wallet, '1', burn)).toEqual(['WithdrawStakeRequest ok liquidTF 42']);
  expect(await position(liquid)).toEqual([0, 0, 42, 0]);
  const before = await balance();
  // Moving the clock is enough here: the callback that each pool registers with onAdvance ends a
  // cycle that is due.
  await chain.advance(CYCLE_SECONDS);
  expect((await balance()) - before).toBeCloseTo(42, 3);
  const [[amount, { TON: rate }]] = await held();
  expect(amount).toBe(60);
  expect(rate).toBeGreaterThan(1.05);
});

test('a cycle can be as short as one likes', async () => {
  const { chain, assets } = network;
  // The new end counts from the chain's time during setCycles, so a reading before and one after
  // it enclose the result.
  const earliestEnd = chain.now() + 60;
  await setCycles(chain, assets.pools, 60);
  const latestEnd = chain.now() + 60;
  const { body } = await network.get('/v2/staking/pools');
  for (const { cycle_end } of body.pools) {
    expect(cycle_end).toBeGreaterThanOrEqual(earliestEnd);
    expect(cycle_end).toBeLessThanOrEqual(latestEnd);
  }
});
