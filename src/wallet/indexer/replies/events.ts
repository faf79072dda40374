import * as v from 'valibot';
import { accountReference, amount, jettonPreview, maybe, text } from './fields';
import { nftItem } from './nfts';
import { type ActionPayloads, type ActionType, payloads } from './payloads';

const simplePreview = v.object({
  name: text,
  description: text,
  action_image: maybe(v.string()),
  value: maybe(v.string()),
  accounts: v.fallback(v.array(accountReference), []),
});

/** The payload stands under the key that equals the type; without one, or with one of a new kind, the preview has to do. */
const action = v.object({
  type: v.string(),
  status: v.string(),
  simple_preview: simplePreview,
  ...payloads,
});
export type EventAction = v.InferOutput<typeof action>;

/** An action whose payload is there, as `action[action.type]`. */
export type KnownAction = {
  [Type in ActionType]: EventAction & { type: Type } & Pick<ActionPayloads, Type>;
}[ActionType];

export const isKnownAction = (action: EventAction): action is KnownAction =>
  Object.keys(payloads).includes(action.type) && action[action.type as ActionType] !== undefined;

export const accountEvent = v.object({
  event_id: v.string(),
  account: accountReference,
  timestamp: v.number(),
  actions: v.array(action),
  is_scam: v.boolean(),
  lt: v.number(),
  in_progress: v.boolean(),
  /** What the account gained or lost beside the actions: fees below zero, refunds above. */
  extra: amount,
});
export type AccountEvent = v.InferOutput<typeof accountEvent>;

export const accountEvents = v.object({
  events: v.array(accountEvent),
  /** Where the next older page begins. */
  next_from: maybe(v.number()),
});

const jettonQuantity = v.object({ quantity: amount, jetton: jettonPreview });

/** What would follow if a message were sent. */
export const messageConsequences = v.object({
  event: accountEvent,
  /** What the message can take out of the wallet. Never guessed at: an odd one fails the reply. */
  risk: v.optional(v.object({ ton: amount, jettons: v.array(jettonQuantity), nfts: v.array(nftItem) })),
});
export type MessageConsequences = v.InferOutput<typeof messageConsequences>;
