import * as v from 'valibot';
import { address, amount, maybe, text } from './fields';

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
  pools: v.array(pool),
  implementations: v.record(v.string(), implementation),
});

const position = v.object({
  pool: address,
  amount,
  pending_deposit: amount,
  pending_withdraw: amount,
  ready_withdraw: amount,
});
export type AccountStakingInfo = v.InferOutput<typeof position>;

export const nominatorPools = v.object({ pools: v.array(position) });
