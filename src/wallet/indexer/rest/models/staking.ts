/*
 * Maps the staking replies: an account's stakes, the pools with their implementations, and a
 * pool's yield over time. Small models are composed into the response models through listOf, mapOf
 * or a direct reference, so one fromJSON call on a response renames the keys at every level. A
 * model has to be defined above its first use, since the constants are evaluated from top to
 * bottom.
 */
import { defineModel, field, type Int64, listOf, type ModelOf, mapOf, optional } from '../defineModel';

export const AccountStakingInfo = defineModel({
  pool: field('pool'),
  amount: field<Int64>('amount'),
  pendingDeposit: field<Int64>('pending_deposit'),
  pendingWithdraw: field<Int64>('pending_withdraw'),
  readyWithdraw: field<Int64>('ready_withdraw'),
});
export type AccountStakingInfo = ModelOf<typeof AccountStakingInfo>;

export const AccountStaking = defineModel({
  pools: field('pools', listOf(AccountStakingInfo)),
});
export type AccountStaking = ModelOf<typeof AccountStaking>;

export const ApyHistory = defineModel({
  apy: field<number>('apy'),
  time: field<number>('time'),
});
export type ApyHistory = ModelOf<typeof ApyHistory>;

export const PoolImplementation = defineModel({
  name: field('name'),
  description: field('description'),
  url: field('url'),
});
export type PoolImplementation = ModelOf<typeof PoolImplementation>;

/**
 * The values must match the wire text letter for letter, as the capitals in 'liquidTF' show.
 * Nothing converts or checks them, so a word outside this list would still arrive under this type.
 */
export enum PoolInfoImplementationEnum {
  Whales = 'whales',
  Tf = 'tf',
  LiquidTf = 'liquidTF',
}

export const PoolInfo = defineModel({
  address: field('address'),
  name: field('name'),
  totalAmount: field<Int64>('total_amount'),
  implementation: field<PoolInfoImplementationEnum>('implementation'),
  apy: field<number>('apy'),
  minStake: field<Int64>('min_stake'),
  cycleStart: field<number>('cycle_start'),
  cycleEnd: field<number>('cycle_end'),
  verified: field<boolean>('verified'),
  currentNominators: field<number>('current_nominators'),
  maxNominators: field<number>('max_nominators'),
  liquidJettonMaster: optional('liquid_jetton_master'),
});
export type PoolInfo = ModelOf<typeof PoolInfo>;

export const StakingPools200Response = defineModel({
  pools: field('pools', listOf(PoolInfo)),
  implementations: field('implementations', mapOf(PoolImplementation)),
});
export type StakingPools200Response = ModelOf<typeof StakingPools200Response>;

/**
 * Two properties share a name here: the outer implementation is an object with a name and a url,
 * while pool.implementation is just the enum's word.
 */
export const StakingPoolInfo200Response = defineModel({
  implementation: field('implementation', PoolImplementation),
  pool: field('pool', PoolInfo),
});
export type StakingPoolInfo200Response = ModelOf<typeof StakingPoolInfo200Response>;

/**
 * The outer apy is the list and the inner one the number: {"apy":[{"apy":4.2,"time":100}]} is read
 * as history.apy[0].apy === 4.2.
 */
export const StakingPoolHistory200Response = defineModel({
  apy: field('apy', listOf(ApyHistory)),
});
export type StakingPoolHistory200Response = ModelOf<typeof StakingPoolHistory200Response>;
