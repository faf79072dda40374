import { formatTon } from '../format';
import { attempt, operationOf } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Step } from '../ledger/steps';
import type { Recogniser } from './action';
import { cameBack, descendants, hasFailed, spent } from './covering';

function readAskedAmount({ body }: Step): bigint | undefined {
  const slice = body.beginParse().skip(32 + 64);
  slice.loadCoins();
  // 0 asks for everything, however much that will be.
  return slice.loadCoins() || undefined;
}

/** The same request collects what is ready, and otherwise asks for a withdrawal. */
function readStakeOrder(step: Step) {
  const operation = operationOf(step.body);
  if (operation === operations.stakeDeposit) {
    const moved = cameBack(step) ? [] : spent(step);
    return { type: 'DepositStake', name: 'Deposit Stake', amount: step.value, moved } as const;
  }
  if (operation !== operations.stakeWithdraw) return undefined;
  const payout = step.children.find(({ body }) => operationOf(body) === operations.stakeWithdrawn);
  if (payout) {
    return {
      type: 'WithdrawStake',
      name: 'Withdraw Stake',
      amount: payout.value,
      moved: spent(payout),
    } as const;
  }
  const amount = attempt(() => readAskedAmount(step));
  return { type: 'WithdrawStakeRequest', name: 'Withdraw Stake Request', amount, moved: undefined } as const;
}

export const stakeOrder: Recogniser = async (step, { contracts, refer }) => {
  const { source, destination } = step;
  const order = readStakeOrder(step);
  if (!source || !order || !(await contracts.at(destination)).interfaces.includes('staking_pool'))
    return null;
  const { type, name, amount, moved } = order;
  const [staker, pool] = [await refer(source), await refer(destination)];
  const value = amount === undefined ? 'ALL' : formatTon(amount);
  return {
    covers: descendants(step),
    action: {
      type,
      failed: hasFailed(step),
      payload: { amount, staker, pool, implementation: 'whales' },
      preview: { name, description: `${name}: ${value}`, value, accounts: [pool, staker] },
      parties: [source, destination],
      moved,
    },
  };
};
