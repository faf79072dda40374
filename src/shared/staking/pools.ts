/*
 * Turns pools and the wallet's positions into what the lists need: a picture, the pools of a
 * provider, and an entry with one balance. The functions only read what they are passed and keep
 * no state. An entry joins three sources: the pool, its position by address, and the jetton that a
 * liquid pool issues.
 */
import type { ImageSourcePropType } from 'react-native';
import { asPlainAmount, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import { ownStakingPools } from '@/utils/release';
import { compareAddresses } from '@/wallet/address/helpers';
import type { PoolInfo } from '@/wallet/indexer/replies/staking';
import { PoolImplementationType } from '@/wallet/indexer/words';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import type { StakingState } from '@/wallet/managers/StakingManager';
import { calculatePoolBalance, type StakingInfo } from '@/wallet/managers/staking-pools';
import { liquidTfIconSource } from './pool-logos';

/* What the staking lists show of a pool. */

export const tonIconSource: ImageSourcePropType = require('@verdane/uikit/assets/staking/ton.png');
const vdPoolIconSource: ImageSourcePropType = require('@verdane/uikit/assets/staking/vd-pool.png');

/**
 * The lookup is by exact string, so a key must be spelt just as the pool's `address`: workchain,
 * colon and lowercase hex for those written out here. Of two equal keys the later wins, so an
 * address listed below would override the icon of an own pool.
 */
const poolIcons: Partial<Record<string, ImageSourcePropType>> = {
  ...Object.fromEntries(ownStakingPools.map((address) => [address, vdPoolIconSource])),
  '0:58b49b50cd4dccf80236de014cf75b56ea46256e556d8de8f9f604bc3f7b89fd': require('@verdane/uikit/assets/staking/epn_2.png'),
  '0:8e8f8c048d7511e7d2aad0a797509a2e63988072e8e49b0246b185fba8f9c84c': require('@verdane/uikit/assets/staking/whales_team_1.png'),
  '0:48fb0195a7fc7454512377b9bd704503ded27f6e7c4c4a9d136fdab3ef9ec04c': require('@verdane/uikit/assets/staking/whales_team_2.png'),
  '0:c5be7c6ec80da880d3cea048f596ef7af14e0f3fcfc5cc97eb39652c8bfa3508': require('@verdane/uikit/assets/staking/whales_club_1.png'),
  '0:3f71ce6d210e2168d6cc545503d5dd1b351b75ed2ef081612a7cfff111a4c008': require('@verdane/uikit/assets/staking/whales_club_2.png'),
};

/** Null for a pool without a logo of its own. */
export const getPoolIcon = ({ address, implementation }: Pick<PoolInfo, 'address' | 'implementation'>) =>
  implementation === PoolImplementationType.LiquidTF ? liquidTfIconSource : (poolIcons[address] ?? null);

/**
 * Undefined for an unknown id, so callers have to handle a provider that isn't in the state.
 */
export const getStakingProviderById = ({ providers }: StakingState, id: string) =>
  providers.find((provider) => provider.id === id);

/**
 * A provider's id is compared with the pool's `implementation`, so the two must use the same
 * words. The type parameter lets a list of entries come back as entries, not as bare pools.
 */
export const getStakingPoolsByProvider = <Pool extends PoolInfo>(
  { pools }: { pools: Pool[] },
  providerId: string,
) => pools.filter((pool) => pool.implementation === providerId);

export const getStakingPoolByAddress = ({ pools }: StakingState, address: string) =>
  pools.find((pool) => compareAddresses(pool.address, address));

export interface StakingPoolEntry extends PoolInfo {
  /**
   * Set whenever the wallet lists the pool's jetton, even if its balance is zero.
   */
  stakingJetton?: JettonBalanceModel;
  /** In the pool's jetton if the wallet holds it, else in TON. Absent without a stake. */
  balance?: PlainAmount;
  /** Nothing is left but a pending withdrawal, which `balance` then holds. */
  isWithdrawal: boolean;
}

export function toStakingPoolEntry(
  pool: PoolInfo,
  stakingInfo: StakingInfo,
  jettons: JettonBalanceModel[],
): StakingPoolEntry {
  const stakingJetton = jettons.find(({ jettonAddress }) => jettonAddress === pool.liquid_jetton_master);
  // A held jetton replaces the calculated balance rather than adding to it, so the result is then
  // in jettons, while `leaving` stays in TON.
  const staked = stakingJetton ? toBN(stakingJetton.balance) : calculatePoolBalance(pool, stakingInfo);
  const leaving = toBN(fromNano(stakingInfo[pool.address]?.pending_withdraw));
  // The first positive amount wins, so a withdrawal shows only when nothing is staked: 0 staked
  // and 2 leaving give 2. `isWithdrawal` then compares the objects, not their values, so 5 staked
  // with 5 leaving still counts as a stake. If both are zero, `balance` is undefined.
  const balance = [staked, leaving].find((amount) => amount.gt(0));
  return {
    ...pool,
    stakingJetton,
    balance: balance && asPlainAmount(balance),
    isWithdrawal: balance === leaving,
  };
}
