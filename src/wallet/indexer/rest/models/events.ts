/*
 * Groups actions into events and adds what they did to balances. `AccountEvent` is tied to one
 * account, while `Event` replaces that account with a `valueFlow` entry per account.
 * `MessageConsequences` joins a trace, a risk summary and an account event in one answer.
 * Everything nested is imported as a value, so those modules have to load first.
 */
import { defineModel, field, type Int64, listOf, type ModelOf, optional } from '../defineModel';
import { AccountAddress } from './accounts';
import { Action } from './actions';
import { JettonQuantity, NftItem } from './assets';
import { Trace } from './transactions';

export const AccountEvent = defineModel({
  eventId: field('event_id'),
  account: field('account', AccountAddress),
  timestamp: field<number>('timestamp'),
  actions: field('actions', listOf(Action)),
  isScam: field<boolean>('is_scam'),
  lt: field<Int64>('lt'),
  inProgress: field<boolean>('in_progress'),
  extra: field<Int64>('extra'),
});
export type AccountEvent = ModelOf<typeof AccountEvent>;

/**
 * `nextFrom` is an `Int64` like the `lt` of an event, so keep it as received instead of forcing it
 * into a number, which is exact only up to 2^53.
 */
export const AccountEvents = defineModel({
  events: field('events', listOf(AccountEvent)),
  nextFrom: field<Int64>('next_from'),
});
export type AccountEvents = ModelOf<typeof AccountEvents>;

export const ValueFlowJettonsInner = defineModel({
  account: field('account', AccountAddress),
  quantity: field('quantity'),
});
export type ValueFlowJettonsInner = ModelOf<typeof ValueFlowJettonsInner>;

/**
 * `jettons` may be absent, so treat a missing list as no jetton entries before looping over it.
 */
export const ValueFlow = defineModel({
  account: field('account', AccountAddress),
  ton: field<Int64>('ton'),
  fees: field<Int64>('fees'),
  jettons: optional('jettons', listOf(ValueFlowJettonsInner)),
});
export type ValueFlow = ModelOf<typeof ValueFlow>;

export const Event = defineModel({
  eventId: field('event_id'),
  timestamp: field<number>('timestamp'),
  actions: field('actions', listOf(Action)),
  valueFlow: field('value_flow', listOf(ValueFlow)),
  isScam: field<boolean>('is_scam'),
  lt: field<Int64>('lt'),
  inProgress: field<boolean>('in_progress'),
});
export type Event = ModelOf<typeof Event>;

/**
 * `transferAllRemainingBalance` is separate from `ton`, so a reader that shows only the `ton`
 * figure would leave that flag out.
 */
export const Risk = defineModel({
  transferAllRemainingBalance: field<boolean>('transfer_all_remaining_balance'),
  ton: field<Int64>('ton'),
  jettons: field('jettons', listOf(JettonQuantity)),
  nfts: field('nfts', listOf(NftItem)),
});
export type Risk = ModelOf<typeof Risk>;

export const MessageConsequences = defineModel({
  trace: field('trace', Trace),
  risk: field('risk', Risk),
  event: field('event', AccountEvent),
});
export type MessageConsequences = ModelOf<typeof MessageConsequences>;
