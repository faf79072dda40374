import * as v from 'valibot';
import { asNanoAmount } from '@/utils/amounts/amount';
import { accountReference, amount, flag, jettonPreview, maybe, rows, text } from './fields';
import { nftItem } from './nfts';
import { type ActionPayloads, type ActionType, payloads } from './payloads';

const UNKNOWN_ACTION = 'Unknown';

const simplePreview = v.object({
  name: text,
  description: text,
  action_image: maybe(v.string()),
  value: maybe(v.string()),
  accounts: v.fallback(rows(accountReference), []),
});

const blankPreview = () => ({ name: '', description: '', accounts: [] });

/** The payload stands under the key that equals the type. For a type that the app doesn't know, the preview has to do. */
const anyAction = v.object({
  type: v.fallback(v.string(), UNKNOWN_ACTION),
  status: text,
  simple_preview: v.fallback(simplePreview, blankPreview),
  ...payloads,
});
export type EventAction = v.InferOutput<typeof anyAction>;

/** An action whose payload is there, as `action[action.type]`. */
export type KnownAction = {
  [Type in ActionType]: EventAction & { type: Type } & Pick<ActionPayloads, Type>;
}[ActionType];

const isActionType = (type: string): type is ActionType => Object.keys(payloads).includes(type);

export const isKnownAction = (action: EventAction): action is KnownAction =>
  isActionType(action.type) && action[action.type] !== undefined;

/** Never dropped, since it may be about to be signed: an odd action is an unknown one. */
const action = v.pipe(
  v.fallback(anyAction, () => ({ type: UNKNOWN_ACTION, status: '', simple_preview: blankPreview() })),
  v.transform(
    (read): EventAction =>
      isActionType(read.type) && !read[read.type] ? { ...read, type: UNKNOWN_ACTION } : read,
  ),
);

export const accountEvent = v.object({
  event_id: v.string(),
  account: accountReference,
  timestamp: v.number(),
  actions: v.array(action),
  is_scam: flag,
  lt: v.fallback(v.number(), 0),
  in_progress: flag,
  /** What the account gained or lost beside the actions: fees below zero, refunds above. */
  extra: v.fallback(amount, asNanoAmount(0)),
});
export type AccountEvent = v.InferOutput<typeof accountEvent>;

export const accountEvents = v.pipe(
  v.object({
    events: v.array(maybe(accountEvent)),
    /** Where the next older page begins. */
    next_from: maybe(v.number()),
  }),
  v.transform(({ events, next_from }) => ({
    events: events.filter((event) => event !== undefined),
    next_from,
    /** With the dropped events: a page is the last one only if this is below the limit. */
    receivedCount: events.length,
  })),
);

const jettonQuantity = v.object({ quantity: amount, jetton: jettonPreview });

const transaction = v.object({
  account: accountReference,
  /** What set it off; nothing comes with a message from outside the chain. */
  in_msg: maybe(v.object({ value: amount })),
  total_fees: amount,
  action_phase: maybe(v.object({ fwd_fees: amount, total_fees: amount })),
});
export type Transaction = v.InferOutput<typeof transaction>;

/** A transaction with those that its messages set off. */
export interface Trace {
  transaction: Transaction;
  children: Trace[];
}

const trace: v.GenericSchema<unknown, Trace> = v.object({
  transaction,
  children: v.optional(v.array(v.lazy(() => trace)), []),
});

/** What would follow if a message were sent. */
export const messageConsequences = v.object({
  /** The fee is never defaulted. */
  event: v.object({ ...accountEvent.entries, extra: amount }),
  /** What the message can take out of the wallet. Never guessed at: an odd one fails the reply. */
  risk: v.optional(v.object({ ton: amount, jettons: v.array(jettonQuantity), nfts: v.array(nftItem) })),
  /** Its root is the wallet's own transaction. */
  trace: maybe(trace),
});
export type MessageConsequences = v.InferOutput<typeof messageConsequences>;
