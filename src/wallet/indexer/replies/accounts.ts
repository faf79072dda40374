import * as v from 'valibot';
import { address, amount, maybe, rows } from './fields';

export const account = v.object({
  address,
  balance: amount,
  /** "active", "uninit", "nonexist", "frozen", "empty". */
  status: v.string(),
  last_activity: maybe(v.number()),
  get_methods: v.fallback(v.array(v.string()), []),
  interfaces: maybe(v.array(v.string())),
  name: maybe(v.string()),
  icon: maybe(v.string()),
  is_scam: maybe(v.boolean()),
  memo_required: maybe(v.boolean()),
});
export type Account = v.InferOutput<typeof account>;

/** A frozen account runs no code, but unlike an empty one it shouldn't keep what is sent to it. */
export const isActiveAccount = (status: string) => !['empty', 'uninit', 'nonexist'].includes(status);

export const accounts = v.object({ accounts: rows(account) });
export const publicKey = v.object({ public_key: v.pipe(v.string(), v.regex(/^[\da-f]{64}$/i)) });
export const seqno = v.object({ seqno: v.pipe(v.number(), v.integer()) });
