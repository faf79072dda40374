/*
 * Checks the staking rules that need no rendering: the restake banner's step, the provider rows,
 * the amount limits and the pool links. Small factories build pools and providers with fixed
 * defaults, and tables of cases probe the values on both sides of each threshold. The last table
 * also goes through the real notifications store, which keeps its state from one case to the next
 * unless something resets it.
 */
import type { StakingPoolEntry } from '@/shared/staking/pools';
import type { StakingTransactionType } from '@/shared/staking/usePoolInfo';
import { useNotificationsStore } from '@/store/notifications/store';
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import type { StakingProvider } from '@/wallet/managers/staking-pools';
import { rawAddress } from '@/wallet/testing/fixtures';
import type { Wallet } from '@/wallet/Wallet';
import { getRestakeStep, RestakeSteps, skipUnstakeStep } from './restake';
import { getProviderRows } from './Staking/provider-rows';
import { getLinkTitle, getPoolLinks } from './StakingPoolDetails/pool-links';
import { getAmountLimits, isAmountReady } from './StakingSend/amounts';

const { UNSTAKE, WAIT_FOR_WITHDRAWAL, STAKE_INTO_TONSTAKERS, DONE } = RestakeSteps;
const ton = (amount: string | number) => asPlainAmount(String(amount));
/**
 * Takes TON and scales by 1e9, so `nano(10)` is 10,000,000,000.
 */
const nano = (tons: number) => asNanoAmount(tons * 1e9);

/**
 * Every pool gets the same address. Without `balance` the field stays undefined, and a `cycle_end`
 * of 0 lies far in the past, so a case about a running cycle has to override it.
 */
const createPool = (implementation: string, balance?: number, apy = 4): StakingPoolEntry => ({
  address: rawAddress(1),
  name: 'Pool',
  implementation,
  apy,
  min_stake: nano(10),
  cycle_start: 0,
  cycle_end: 0,
  balance: balance === undefined ? undefined : ton(balance),
  isWithdrawal: false,
});

const createProvider = (id: string, fields: Partial<StakingProvider> = {}): StakingProvider => ({
  id,
  name: id,
  description: '',
  url: '',
  socials: [],
  maxApy: 5,
  minStake: nano(10),
  ...fields,
});

/**
 * Amounts in TON: `old` and `liquid` become the balances of the two pools, `pending` and `ready`
 * the withdrawals from the old one.
 */
interface Restake {
  old?: number;
  liquid?: number;
  pending?: number;
  ready?: number;
  bypassUnstakeStep?: boolean;
}

test.each<[Restake, RestakeSteps]>([
  [{ liquid: 1, bypassUnstakeStep: true }, DONE],
  [{}, STAKE_INTO_TONSTAKERS],
  [{ old: 0.09 }, STAKE_INTO_TONSTAKERS],
  [{ old: 0.1 }, UNSTAKE],
  [{ old: 9, pending: 1 }, WAIT_FOR_WITHDRAWAL],
  [{ old: 9, ready: 1 }, WAIT_FOR_WITHDRAWAL],
  [{ old: 9, ready: 1, bypassUnstakeStep: true }, STAKE_INTO_TONSTAKERS],
])('with %j the banner is at step %i', ({ old, liquid, pending = 0, ready = 0, bypassUnstakeStep }, step) => {
  const position = {
    pool: '',
    amount: nano(0),
    pending_deposit: nano(0),
    pending_withdraw: nano(pending),
    ready_withdraw: nano(ready),
  };
  const [oldPool, liquidPool] = [createPool('whales', old), createPool('liquidTF', liquid)];
  expect(getRestakeStep({ oldPool, liquidPool, position, bypassUnstakeStep })).toBe(step);
});

// Below a thousand the amount is cut to whole TON, and from there it is rounded to whole
// thousands: 1499 gives 1K, 1500 gives 2K.
test.each([
  [999.4, '999'],
  [1499, '1K'],
  [1500, '2K'],
  [10_000, '10K'],
])('a minimum of %d TON reads %s', (minStake, text) => {
  const state = { providers: [createProvider('tf', { minStake: nano(minStake) })], highestApyPool: null };
  const { others } = getProviderRows(state, [createPool('tf')], ton(0));
  // The number and its unit are joined by a no-break space; a plain one here wouldn't match.
  expect(others[0].description).toContain(`deposit ${text}\u00a0TON`);
});

// The figures rest on the provider's `maxApy` of 5. 100 TON staked at 4% would earn 100 × (5% −
// 4%) = 1 TON more. At 6% there is no gain to offer, so the message tells what the free 50 TON
// would earn: 2.5.
test.each([
  ['the gain over other stakes', [createPool('whales', 100, 4)], 50, /by 1 TON/],
  ['the balance when other stakes earn more', [createPool('whales', 100, 6)], 50, /^2\.5 TON/],
  ['nothing on a small balance', [createPool('whales')], 9.9, undefined],
])('the liquid provider is recommended with %s', (_, pools, balance, message) => {
  const state = { providers: [createProvider('whales'), createProvider('liquidTF')], highestApyPool: null };
  const [row] = getProviderRows(state, [createPool('liquidTF'), ...pools], ton(balance)).recommended;
  if (message) expect(row.message).toMatch(message);
  else expect(row.message).toBeUndefined();
});

// A stake of 10 in the liquid pool needs 12.2 on the balance, 2.2 more than the stake itself,
// while the `whales` pool accepts 10 out of 10. One nano under the minimum is refused. When
// unstaking, the limit is the 3 TON staked, and neither the pool's minimum nor an empty balance
// stands in the way.
test.each([
  ['whales', false, 10, 10, true],
  ['whales', false, 9.999999999, 10, false],
  ['liquidTF', false, 10, 12.2, true],
  ['liquidTF', false, 10, 12.1, false],
  ['whales', true, 3, 0, true],
  ['whales', true, 3.1, 0, false],
])(
  '%s, unstaking %s: %d TON of a balance of %d may be entered: %s',
  (implementation, isWithdrawal, amount, balance, isReady) => {
    const pool = createPool(implementation);
    const limits = getAmountLimits({ pool, isWithdrawal, ton: ton(balance), staked: ton(3) });
    expect(isAmountReady(ton(amount), limits, false)).toBe(isReady);
  },
);

// What is missing is the least stake, plus the 2.2 TON on top for the liquid pool, less the
// balance: 10 + 2.2 − 1 = 11.2. With enough on the balance it is undefined, not '0'.
test.each([
  ['whales', 9, '1'],
  ['whales', 10, undefined],
  ['liquidTF', 1, '11.2'],
  ['liquidTF', 2.2, '10'],
  ['liquidTF', 12.2, undefined],
])('for the least stake in a %s pool, a balance of %d lacks %s', (implementation, balance, missing) => {
  const pool = createPool(implementation);
  const limits = getAmountLimits({ pool, isWithdrawal: false, ton: ton(balance), staked: ton(0) });
  expect(limits.missing).toBe(missing);
});

// Confirming a withdrawal moves the banner on at once for `whales`, but for `tf` only when the
// cycle is over, hence the negative hours in the last row.
test.each([
  ['whales', 'WITHDRAWAL', 1, false],
  ['whales', 'WITHDRAWAL_CONFIRM', 1, true],
  ['tf', 'WITHDRAWAL_CONFIRM', 1, false],
  ['tf', 'WITHDRAWAL_CONFIRM', -1, true],
])('after a %s %s, %i hours before the end of the cycle, the banner goes on: %s', async (...row) => {
  const [implementation, transactionType, hoursLeft, goesOn] = row;
  const wallet = { address: { ton: { raw: rawAddress(2) } } } as Wallet;
  const { actions } = useNotificationsStore.getState();
  // `skipUnstakeStep` acts only if the store names this very pool as the one to leave, so the
  // address has to equal the one from `createPool`.
  await actions.toggleRestakeBanner(rawAddress(2), true, rawAddress(1));
  // `cycle_end` is in seconds, `Date.now()` in milliseconds.
  const pool = { ...createPool(implementation), cycle_end: Date.now() / 1000 + hoursLeft * 3600 };
  skipUnstakeStep(wallet, { pool, transactionType: transactionType as StakingTransactionType });
  // The store action isn't awaited by `skipUnstakeStep`, so the flag must already be set when the
  // call returns.
  expect(useNotificationsStore.getState().wallets[rawAddress(2)]?.bypassUnstakeStep).toBe(goesOn);
});

// 'latest.media' contains the letters "t.me", so this case fails if the community link is
// recognized by a substring instead of the host. Links of no known kind are titled by their host
// and keep their order.
test("a provider's links are sorted by kind, the explorer last", () => {
  const socials = [
    'https://blog.test/a',
    'https://t.me/pool',
    'https://latest.media/',
    'https://twitter.com/pool',
  ];
  const links = getPoolLinks(createProvider('tf', { url: 'https://pool.test/', socials }), rawAddress(1));
  expect(links.map(getLinkTitle).slice(0, -1)).toEqual([
    'pool.test',
    'Twitter',
    'Community',
    'blog.test',
    'latest.media',
  ]);
  expect(links.at(-1)).toMatchObject({ type: 'explorer', url: expect.stringContaining(rawAddress(1)) });
});
