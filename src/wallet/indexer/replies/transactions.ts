import * as v from 'valibot';
import { ifPresent, maybe, rows } from './fields';

const transaction = v.object({
  /** Whether both the contract's run and its actions succeeded. */
  success: v.boolean(),
  in_msg: ifPresent(
    v.object({
      /** Absent for a message from outside the chain. */
      source: ifPresent(v.unknown()),
      /** A bag of cells in hex. */
      raw_body: maybe(v.string()),
    }),
  ),
  out_msgs: v.array(v.unknown()),
  /** Absent if the contract's run failed. */
  action_phase: ifPresent(v.object({ skipped_actions: v.number() })),
});
export type Transaction = v.InferOutput<typeof transaction>;

export const transactions = v.object({ transactions: rows(transaction) });
