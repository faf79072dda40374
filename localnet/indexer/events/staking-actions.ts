/*
 * Recognises stakes that are put into a pool, asked back or paid out. findPool asks a contract for
 * its pool data and so learns the implementation, which picks the reader in readOrder; the reader
 * yields an Order, and describe turns that into the action. stakeOrder starts from the staker's
 * message, liquidWithdrawal from a burn of pool tokens and stakePayout from the pool's own
 * payment. Where no pool or no order is found, the answer is null.
 */
import type { Address } from '@ton/core';
import {
  type Implementation,
  nominatorDeposit,
  nominatorWithdrawal,
  readPool,
} from '../../chain/assets/staking';
import { formatTon } from '../format';
import { attempt, operationOf } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Step } from '../ledger/steps';
import type { Sources } from '../sources';
import type { Finding, Movement, Payloads, Recogniser } from './action';
import { cameBack, descendants, hasFailed, spent } from './covering';
import { readJettonRequest } from './jetton-transfer';

const names = {
  DepositStake: 'Deposit Stake',
  WithdrawStake: 'Withdraw Stake',
  WithdrawStakeRequest: 'Withdraw Stake Request',
};

interface Order {
  type: keyof typeof names & keyof Payloads;
  /** Absent for everything, however much that will be. */
  amount?: bigint;
  /**
   * Absent for a request, empty for a deposit whose money came back.
   */
  moved?: Movement[];
}

/** The pool at the address, if there is one. */
async function findPool(address: Address, { contracts }: Sources) {
  const pool = await contracts.ask(address, 'get_pool_data', readPool);
  return pool && { address, implementation: pool.implementation };
}

async function describe(
  step: Step,
  { type, amount, moved }: Order,
  staker: Address,
  pool: { address: Address; implementation: Implementation },
  { refer }: Sources,
): Promise<Finding['action']> {
  const [stakerReference, poolReference] = [await refer(staker), await refer(pool.address)];
  // Compared with undefined, not tested for truth: 1500000000n reads '1.5 TON', a missing amount
  // 'ALL'.
  const value = amount === undefined ? 'ALL' : formatTon(amount);
  const payload = {
    amount,
    staker: stakerReference,
    pool: poolReference,
    implementation: pool.implementation,
  };
  return {
    type,
    failed: hasFailed(step),
    payload,
    preview: {
      name: names[type],
      description: `${names[type]}: ${value}`,
      value,
      accounts: [poolReference, stakerReference],
    },
    parties: [staker, pool.address],
    moved,
  };
}

/**
 * The whole value of the message counts as the deposit. If it came back, nothing has moved, yet
 * the order is still described.
 */
const readDeposit = (step: Step): Order => ({
  type: 'DepositStake',
  amount: step.value,
  moved: cameBack(step) ? [] : spent(step),
});

/** A Whales pool collects with the same order that asks for a withdrawal. */
function readWithdrawal(step: Step): Order {
  // A payout among the direct children means that the pool paid at once. Its value is then what
  // counts, not the amount asked for.
  const payout = step.children.find(({ body }) => operationOf(body) === operations.stakeWithdrawn);
  if (payout) return { type: 'WithdrawStake', amount: payout.value, moved: spent(payout) };
  // Behind the operation and the query id lie two coin amounts, and the second is the one wanted.
  // Coins vary in length, so the first must be loaded to get past it.
  const amount = attempt(() => {
    const slice = step.body.beginParse().skip(32 + 64);
    slice.loadCoins();
    return slice.loadCoins();
  });
  // 0n is falsy, so a request for zero becomes undefined, which describe shows as 'ALL'.
  return { type: 'WithdrawStakeRequest', amount: amount || undefined };
}

const readOrder: Record<Implementation, (step: Step) => Order | undefined> = {
  whales(step) {
    const operation = operationOf(step.body);
    if (operation === operations.stakeDeposit) return readDeposit(step);
    return operation === operations.stakeWithdraw ? readWithdrawal(step) : undefined;
  },
  // The whole body is compared, so one bit more or less makes it no order. The withdrawal carries
  // no amount.
  tf(step) {
    if (step.body.equals(nominatorDeposit)) return readDeposit(step);
    return step.body.equals(nominatorWithdrawal) ? { type: 'WithdrawStakeRequest' } : undefined;
  },
  liquidTF: (step) =>
    operationOf(step.body) === operations.liquidStakeDeposit ? readDeposit(step) : undefined,
};

export const stakeOrder: Recogniser = async (step, sources) => {
  const pool = step.source && (await findPool(step.destination, sources));
  const order = pool && readOrder[pool.implementation](step);
  if (!step.source || !order) return null;
  return {
    // The tokens that a liquid pool mints are an action of their own.
    covers: pool.implementation === 'liquidTF' ? [step] : descendants(step),
    action: await describe(step, order, step.source, pool, sources),
  };
};

/** Tokens of a liquid pool are burnt to take the stake out. */
export const liquidWithdrawal: Recogniser = async (step, sources) => {
  const request = readJettonRequest(step.body);
  // A request with a recipient sends tokens to someone; one without a recipient burns them.
  if (!step.source || !request || request.recipient) return null;
  const covers = descendants(step);
  // The burn isn't addressed to the pool itself, so the pool is sought further down, as the
  // receiver of the burn notification.
  for (const { body, destination } of covers) {
    if (operationOf(body) !== operations.jettonBurnNotification) continue;
    const pool = await findPool(destination, sources);
    const rate = await sources.contracts.ask(destination, 'get_rate', (answer) => answer.readBigNumber());
    if (!pool || !rate) continue;
    // The rate has nine decimals: 2000000000n tokens at 1050000000n give 2100000000n. Multiplying
    // first matters, because bigint division drops the remainder.
    const order = { type: 'WithdrawStakeRequest', amount: (request.amount * rate) / 10n ** 9n } as const;
    return { covers, action: await describe(step, order, step.source, pool, sources) };
  }
  return null;
};

/** A pool that pays out by itself does so at a cycle's end. */
export const stakePayout: Recogniser = async (step, sources) => {
  if (!step.source || operationOf(step.body) !== operations.stakeWithdrawn) return null;
  const pool = await findPool(step.source, sources);
  if (!pool) return null;
  // Against stakeOrder the ends change places: the pool is the source and the staker the
  // destination.
  const order = { type: 'WithdrawStake', amount: step.value, moved: spent(step) } as const;
  return { covers: [step], action: await describe(step, order, step.destination, pool, sources) };
};
