/*
 * Checks the staking pools on offer and an account's positions in them. A pool or position with an
 * odd required field is dropped alone.
 */
import * as v from 'valibot';
import { address, amount, entries, maybe, rows, text } from './fields';

const pool = v.object({
  address,
  name: text,
  implementation: v.string(),
  /** Percent a year. */
  apy: v.number(),
  min_stake: amount,
  /** In seconds since 1970. */
  cycle_start: v.number(),
  cycle_end: v.number(),
  liquid_jetton_master: maybe(address),
});
export type PoolInfo = v.InferOutput<typeof pool>;

const implementation = v.object({
  name: text,
  description: text,
  url: text,
  socials: v.fallback(v.array(v.string()), []),
});
export type PoolImplementation = v.InferOutput<typeof implementation>;

export const stakingPools = v.object({
  pools: rows(pool),
  implementations: entries(implementation),
});

/**
 * Absent or null counts as zero and goes through `amount` like any other value, giving "0"; an odd
 * one, such as "much", drops the position.
 */
const stake = v.nullish(amount, 0);
const position = v.object({
  pool: address,
  amount: stake,
  pending_deposit: stake,
  pending_withdraw: stake,
  ready_withdraw: stake,
});
export type AccountStakingInfo = v.InferOutput<typeof position>;

export const nominatorPools = v.object({ pools: rows(position) });
