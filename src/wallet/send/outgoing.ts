import * as v from 'valibot';
import { storage } from '@/platform/system/storage';
import { useExternalState } from '../hooks/useExternalState';
import { type ClockSource, readChainTime } from '../proof/chain-clock';
import { State } from '../state/State';
import { ReadOutcome } from '../state/StoredDocument';
import type { WalletBase } from '../WalletBase';
import { SendPendingError } from './errors';
import type { FinalOutcome } from './order-outcome';

// The last message that each account has sent, and what the user has heard of it.

/** Two wallets of the list may be the same account. */
export const getAccountKey = ({ network, address }: WalletBase) => `${network}/${address.ton.raw}`;

const placeSchema = v.picklist(['first', 'later']);

/** A message's place among those of one request: if the first wasn't paid, none was, and no single one tells that all were. */
export type Place = v.InferOutput<typeof placeSchema>;

const outgoingSchema = v.object({
  /** The signed order's hash in hex. Absent in records of earlier versions. */
  order: v.optional(v.string()),
  seqno: v.number(),
  /** By the chain's clock: when neither it nor a refused one can run any more. */
  expiry: v.number(),
  /** The orders with the same seqno that were refused before this one. */
  refused: v.optional(v.array(v.string())),
  place: v.optional(placeSchema),
  /** In records of earlier versions: its place is a later one. */
  isFurther: v.optional(v.boolean()),
  /** What a service said, and the user was told, or will be: a payment is in `untold` first. Absent while nobody has. */
  answer: v.optional(v.picklist(['accepted', 'refused'])),
  /** The seqno is used, and there is nothing more to find out. */
  isInBlock: v.optional(v.boolean()),
});
export type Outgoing = v.InferOutput<typeof outgoingSchema>;

export const outgoing = new State<Record<string, Outgoing | undefined>>({}).persist({
  storage,
  key: 'outgoing-messages',
  isValid: (data) => v.is(v.record(v.string(), v.optional(outgoingSchema)), data),
});
let isRead = false;

/** A full storage mustn't lock the money in, so a failed write is no error. */
export const remember = (wallet: WalletBase, message: Outgoing | undefined) =>
  outgoing.setAsync({ [getAccountKey(wallet)]: message });

async function readRecords() {
  // Once per start: with a full storage, what is stored was told long ago.
  if (untold.data === untold.initialState) await untold.rehydrate();
  // A record that can't be read may be that of a message on its way.
  if (!isRead && (await outgoing.rehydrate()) === ReadOutcome.Unreadable) throw new SendPendingError();
  isRead = true;
}

export async function recall(wallet: WalletBase) {
  await readRecords();
  return outgoing.data[getAccountKey(wallet)];
}

/** Whether the next message may have left meanwhile. By then the user has heard of this one. */
export const isOver = (wallet: WalletBase, message: Outgoing) =>
  outgoing.data[getAccountKey(wallet)]?.order !== message.order;

/** Once the chain has shown the outcome, and what is news of it is in `untold`. */
export async function settle(wallet: WalletBase, message: Outgoing, outcome: FinalOutcome) {
  if (isOver(wallet, message)) return;
  await remember(wallet, outcome === 'expired' ? undefined : { ...message, isInBlock: true });
}

const untoldSchema = v.object({
  news: v.picklist(['paid', 'unpaid', 'unknown']),
  /** By the chain's clock. */
  until: v.number(),
  /** An earlier transfer may have gone through. So if the last one wasn't paid, that isn't "Nothing was sent". */
  isInDoubt: v.optional(v.boolean()),
});

/** What the next confirm step has to tell. */
export const untold = new State<Record<string, v.InferOutput<typeof untoldSchema> | undefined>>({}).persist({
  storage,
  key: 'untold-transfers',
  isValid: (data) => v.is(v.record(v.string(), v.optional(untoldSchema)), data),
});

/**
 * Drops what is stored of accounts that have no wallet any more; the record of a message once the chain takes that no
 * more.
 */
export async function forgetRemoved(wallets: readonly WalletBase[], clock: ClockSource): Promise<void> {
  await readRecords();
  const listed = wallets.map(getAccountKey);
  const isRemoved = (key: string) => !listed.includes(key);
  if (Object.keys(untold.data).some(isRemoved)) {
    await untold.setAsync((entries) => without(Object.keys(entries).filter(isRemoved)));
  }
  if (!Object.keys(outgoing.data).some(isRemoved)) return;
  const now = await readChainTime(clock);
  if (now === null) return;
  await outgoing.setAsync((records) =>
    without(Object.keys(records).filter((key) => isRemoved(key) && (records[key]?.expiry ?? 0) < now)),
  );
}

const without = (keys: readonly string[]) => Object.fromEntries(keys.map((key) => [key, undefined]));

/** What this run is sending. */
export const phases = new State<Record<string, 'sending' | 'unanswered' | undefined>>({});

/** Whether a send of this wallet got no answer, and waits for its outcome. */
export function useIsSendUnanswered(wallet: WalletBase | undefined): boolean {
  const key = wallet && getAccountKey(wallet);
  return useExternalState(phases, (accounts) => key !== undefined && accounts[key] === 'unanswered', [key]);
}

export function assertNotSending(wallet: WalletBase) {
  if (phases.data[getAccountKey(wallet)]) throw new SendPendingError();
}
