import type { StakingPoolEntry } from '@/shared/staking/pools';
import { StakingTransactionType } from '@/shared/staking/usePoolInfo';
import { useNotificationsStore } from '@/store/notifications/store';
import { toBN } from '@/utils/amounts/amount';
import { compareAddresses } from '@/wallet/address/helpers';
import type { AccountStakingInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';
import type { Wallet } from '@/wallet/Wallet';
import type { StakeOrder } from './StakingSend/stake-order';

/** The way of a stake from the pool that a push message named into the liquid one. */
export enum RestakeSteps {
  UNSTAKE = 1,
  WAIT_FOR_WITHDRAWAL = 2,
  STAKE_INTO_TONSTAKERS = 3,
  DONE = 4,
}

/** Less than this in the old pool counts as nothing. */
const MIN_STAKE_TO_MOVE = 0.1;

interface Restake {
  liquidPool?: StakingPoolEntry;
  oldPool?: StakingPoolEntry;
  /** In the old pool. */
  position?: AccountStakingInfo;
  bypassUnstakeStep?: boolean;
}

export function getRestakeStep({ liquidPool, oldPool, position, bypassUnstakeStep }: Restake): RestakeSteps {
  if (liquidPool?.balance) return RestakeSteps.DONE;
  if (bypassUnstakeStep || toBN(oldPool?.balance).lt(MIN_STAKE_TO_MOVE)) {
    return RestakeSteps.STAKE_INTO_TONSTAKERS;
  }
  const isLeaving = toBN(position?.pending_withdraw).gt(0) || toBN(position?.ready_withdraw).gt(0);
  return isLeaving ? RestakeSteps.WAIT_FOR_WITHDRAWAL : RestakeSteps.UNSTAKE;
}

/** After a collect, or once the cycle has ended, the banner needn't wait for the old pool to be empty. */
export function skipUnstakeStep(
  wallet: Wallet,
  { pool, transactionType }: Pick<StakeOrder, 'pool' | 'transactionType'>,
) {
  // A TF pool is only asked for the stake, and pays it out when the cycle ends.
  const isCollect =
    transactionType === StakingTransactionType.WITHDRAWAL_CONFIRM &&
    pool.implementation !== PoolImplementationType.Tf;
  if (!isCollect && pool.cycle_end >= getCorrectedTime()) return;
  const { wallets, actions } = useNotificationsStore.getState();
  const key = wallet.address.ton.raw;
  if (compareAddresses(wallets[key]?.stakingAddressToMigrateFrom, pool.address)) {
    void actions.bypassUnstakeStep(key);
  }
}
