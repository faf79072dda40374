/*
 * Checks how StakingManager turns pools, the account's positions and liquid jetton metadata into
 * one state. `setUp` spies on the three requests behind these, and `createOffer` builds a pool
 * reply through the real reply schema. The first tests cover ordering, sums and partial failure;
 * the later ones cover loads that skip positions, hold back pools or join a load already under
 * way.
 */
import * as v from 'valibot';
import { createSkyvaneInstance } from '../indexer/createSkyvaneInstance';
import { nominatorPools, stakingPools } from '../indexer/replies/staking';
import { AppStorage } from '../state/AppStorage';
import { OWNER, rawAddress } from '../testing/fixtures';
import { StakingManager } from './StakingManager';

const LIQUID_JETTON = rawAddress(50);

/**
 * A pool's address follows from its place in the list, so the first two match the positions in
 * `setUp`. Fields given by a test override the defaults.
 */
const createOffer = (...pools: object[]) =>
  v.parse(stakingPools, {
    pools: pools.map((pool, index) => ({
      address: rawAddress(index),
      implementation: 'tf',
      apy: 4,
      min_stake: 50e9,
      cycle_start: 100_000,
      cycle_end: 200_000,
      ...pool,
    })),
    implementations: { other: {}, liquidTF: {}, unused: {}, tf: { name: 'Nominators' }, whales: {} },
  });

const liquidPool = { implementation: 'liquidTF', liquid_jetton_master: LIQUID_JETTON };
/**
 * The four amounts differ, so a total shows which were counted: 1 + 2 + 4 = 7 without the pending
 * withdrawal, 10 with it.
 */
const position = { amount: 1e9, pending_deposit: 2e9, pending_withdraw: 3e9, ready_withdraw: 4e9 };

/** A position in each of the first two pools. */
function setUp(...pools: object[]) {
  const skyvane = createSkyvaneInstance();
  const getPools = jest.spyOn(skyvane.staking, 'getStakingPools').mockResolvedValue(createOffer(...pools));
  const getPositions = jest
    .spyOn(skyvane.staking, 'getAccountNominatorsPools')
    .mockResolvedValue(
      v.parse(nominatorPools, { pools: [0, 1].map((id) => ({ ...position, pool: rawAddress(id) })) }),
    );
  const getJetton = jest
    .spyOn(skyvane.jettons, 'getJettonInfo')
    .mockResolvedValue({ metadata: { name: 'Staked TON', symbol: 'stTON', decimals: '9' } });
  const staking = new StakingManager(
    crypto.randomUUID(),
    OWNER,
    { loadRate: jest.fn() },
    skyvane,
    new AppStorage(),
  );
  return { staking, getPools, getPositions, getJetton };
}

// Also undoes the fixed `Date.now`, which would otherwise stop the clock for later tests.
afterEach(() => jest.restoreAllMocks());

test('pools are ordered by yield, name and cycle, and grouped into providers', async () => {
  const { staking } = setUp(
    { name: 'Late', implementation: 'other' },
    { name: 'Whales', implementation: 'whales' },
    { name: 'Verdane #2', min_stake: 9e9 },
    { name: 'Verdane #1' },
    { name: 'Best', apy: 5 },
  );
  await staking.load();
  const { pools, providers, highestApyPool } = staking.state.data;
  expect(pools.map(({ name }) => name)).toEqual(['Best', 'Verdane #1', 'Verdane #2', 'Whales', 'Late']);
  // The offer says 100_000 for every pool, so the cycle start of this one is adjusted and not
  // copied.
  expect(pools[3].cycle_start).toBe(70_400);
  expect(highestApyPool).toBe(pools[0]);
  // `tf` sums up three pools: its yield of 5 comes from 'Best' and its least stake from 'Verdane
  // #2'. Implementations without a pool make no provider.
  expect(providers).toMatchObject([
    { id: 'whales' },
    { id: 'tf', name: 'Nominators', maxApy: 5, minStake: '9000000000' },
    { id: 'other' },
  ]);
});

test('a pending withdrawal adds to the balance only in a liquid pool', async () => {
  const { staking } = setUp(liquidPool, { implementation: 'whales' });
  await staking.load();
  // The liquid pool gives 1 + 2 + 3 + 4 = 10 and the other 1 + 2 + 4 = 7.
  expect(staking.state.data.stakingBalance).toBe('17');
});

test('pools and positions fail apart; a failed liquid jetton drops the whole update', async () => {
  const { staking, getPools, getPositions, getJetton } = setUp({});
  getPositions.mockRejectedValueOnce(new Error('Away'));
  await staking.load();
  // Only the positions failed, so the pools are there with nothing staked.
  expect(staking.state.data).toMatchObject({ pools: [{}], stakingBalance: '0' });

  getPools.mockRejectedValueOnce(new Error('Away'));
  expect(await staking.load()).toBe(false);
  // Now the pools failed: the old ones stay, while the positions arrive. Just one pool is offered,
  // so the position in the second adds nothing to the 7.
  expect(staking.state.data).toMatchObject({ pools: [{}], stakingBalance: '7' });

  getPools.mockResolvedValue(createOffer({}, liquidPool));
  getJetton.mockRejectedValueOnce(new Error('Away'));
  await staking.load();
  // The offer had two pools, but without the jetton's metadata neither is taken over, and the
  // status still returns to idle.
  expect(staking.state.data).toMatchObject({ pools: [{}], stakingBalance: '7', status: 'Idle' });
});

test('skipped positions keep their values; unchanged ones hold back new pools unless told otherwise', async () => {
  const { staking, getPools, getPositions } = setUp({});
  await staking.load();
  getPools.mockResolvedValue(createOffer({}, {}));
  // With false as second argument, an unchanged balance keeps the new pool out.
  await staking.load(false, false);
  expect(staking.state.data.pools).toHaveLength(1);

  // The third argument skips the positions, so their request count stays at 2 and the balance at
  // 7, though the second pool is now offered.
  await staking.load(false, true, true);
  expect(staking.state.data).toMatchObject({ pools: [{}, {}], stakingBalance: '7' });
  expect(getPositions).toHaveBeenCalledTimes(2);
});

test("a liquid jetton's metadata is fetched when it is new, and after an hour without a load", async () => {
  const { staking, getPools, getJetton } = setUp({});
  await staking.load();
  getPools.mockResolvedValue(createOffer(liquidPool));
  await staking.load();
  // The jetton is known by now, so this load must not fetch its metadata again.
  await staking.load();
  expect(staking.state.data.stakingJettons[LIQUID_JETTON]).toMatchObject({ symbol: 'stTON', decimals: 9 });
  expect(getJetton).toHaveBeenCalledTimes(1);

  // One millisecond more than an hour after the last load.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_001);
  await staking.load();
  expect(getJetton).toHaveBeenCalledTimes(2);
});

test('a refresh joins a background load and shows the spinner until it ends', async () => {
  const { staking, getPools } = setUp({});
  void staking.load(true);
  expect(staking.state.data.status).toBe('BackgroundFetching');
  const refreshing = staking.reload();
  // A further background load must not turn the visible refresh back into a silent one.
  void staking.load(true);
  expect(staking.state.data.status).toBe('Refreshing');

  await refreshing;
  expect(staking.state.data).toMatchObject({ status: 'Idle', pools: [{}] });
  expect(getPools).toHaveBeenCalledTimes(1);
});

test('a user who joins a load that may keep the old pools gets the new ones', async () => {
  const { staking, getPools } = setUp({});
  await staking.load();
  getPools.mockResolvedValue(createOffer({}, {}));
  void staking.load(true, false);
  // The joining call uses the defaults, so the new pools must be shown although the load it joins
  // was allowed to hold them back.
  expect(await staking.load()).toBe(true);
  expect(staking.state.data.pools).toHaveLength(2);
});

test('positions come with a load that began before the account was deployed', async () => {
  const { staking } = setUp({});
  // Starts without positions; the plain load that joins it needs them, so they must be there when
  // it ends.
  void staking.load(false, true, true);
  await staking.load();
  expect(staking.state.data.stakingBalance).toBe('7');
});
