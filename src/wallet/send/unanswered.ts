import { Cell } from '@ton/core';
import * as v from 'valibot';
import { storage } from '@/platform/system/storage';
import { HttpError } from '@/utils/requests/http';
import { delay } from '@/utils/timing/delay';
import { useExternalState } from '../hooks/useExternalState';
import {
  getCorrectedTime,
  getRawTimeFromLiteserverSafely,
  readChainTime,
  TRANSFER_TTL,
} from '../proof/chain-clock';
import { State } from '../state/State';
import { ReadOutcome } from '../state/StoredDocument';
import { readOrder } from '../transactions/readOrder';
import type { WalletBase } from '../WalletBase';
import {
  AlreadySentError,
  IndexerLatencyError,
  MessageExpiredError,
  SendPendingError,
  SeqnoUsedError,
  UnknownOutcomeError,
} from './errors';
import { readSeqno } from './seqno';

// One confirmed transfer is paid at most once, whatever the services answer and wherever the app is ended.
//
// A transfer that is signed again is paid twice only if both messages reach the chain, each with a seqno of its own.
// So an account has one message on its way at a time, and its record is stored before it leaves. The record stays
// until the chain shows what became of the message:
// - accepted, once the seqno has moved past the message's;
// - expired, once the chain tells a later time than its expiry, and the seqno, read after that, hasn't moved.
//
// A service's acceptance is enough for "Done", but the block comes later, so the record stays. No answer means nothing:
// the same message is posted again, which can't be paid twice. A refusal ends the wait but not the record, since the
// chain also refuses a message that it already has. The next transfer may then leave, with the same seqno: but not
// before a block would have shown that the refused one went through, since only one of the two is paid. If the refused
// one is still open by then, the next is "Done" only once a block has taken it and not the other.

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 10_000;
/** A block takes some seconds: a transfer right after another waits so long before it is refused. */
const BLOCK_PAUSES_MS = [2000, 2000, 4000];
/** By then a message that was refused, but had been passed on, is usually in a block. */
const DOUBT_SEC = 15;
/** The indexer tells the new seqno before it has the transaction. */
const INDEXING_PAUSES_MS = [2000, 3000, 5000, 10_000, 20_000, 20_000];
/** A message accepted in its last second needs a moment to show in the seqno. */
const GRACE_SEC = 15;
/** How long after the expiry the user waits for an indexer that can't tell. */
const GIVE_UP_SEC = 60;
/** After this time, whoever wants to know about an interrupted send has seen the history. */
const LONG_AGO_SEC = 24 * 3600;

const outgoingSchema = v.object({
  /** In hex. Absent for a message that a relay wraps in its own, of which nobody here knows the hash. */
  hash: v.optional(v.string()),
  seqno: v.number(),
  /** By the chain's clock. */
  expiry: v.number(),
  /** What a service said, and the user was told; absent while nobody has. */
  answer: v.optional(v.picklist(['accepted', 'refused'])),
  refusedAt: v.optional(v.number()),
  isInBlock: v.optional(v.boolean()),
});
type Outgoing = v.InferOutput<typeof outgoingSchema>;

/** By account, since two wallets of the list may be the same one. */
const getKey = ({ network, address }: WalletBase) => `${network}/${address.ton.raw}`;

/** The last message of each account, also of earlier runs. */
export const outgoing = new State<Record<string, Outgoing | undefined>>({}).persist({
  storage,
  key: 'outgoing-messages',
  isValid: (data) => v.is(v.record(v.string(), v.optional(outgoingSchema)), data),
});
let isRead = false;

/** What this run is sending. */
export const phases = new State<Record<string, 'sending' | 'unanswered' | undefined>>({});

/** Whether a send of this wallet got no answer, and waits for its outcome. */
export function useIsSendUnanswered(wallet: WalletBase | undefined): boolean {
  const key = wallet && getKey(wallet);
  return useExternalState(phases, (accounts) => key !== undefined && accounts[key] === 'unanswered', [key]);
}

/** Call it before signing, so that nobody enters the passcode for a send that will be refused. */
export async function assertNoUnansweredSend(wallet: WalletBase): Promise<void> {
  assertNotSending(wallet);
  await settlePrevious(wallet);
}

/** Resolves once the last accepted message is in a block: only then does the chain take the next seqno. */
export async function awaitBlock(wallet: WalletBase): Promise<void> {
  const previous = outgoing.data[getKey(wallet)];
  if (previous) await awaitAcceptance(wallet, previous);
}

/**
 * Sends a signed message as the account's only one. `post` resolves with whether a service has accepted it, and rejects
 * if all refuse. Without an answer, this waits for the outcome.
 */
export async function trackSend(
  wallet: WalletBase,
  boc: string,
  post: () => Promise<boolean>,
): Promise<void> {
  assertNotSending(wallet);
  const key = getKey(wallet);
  phases.set({ [key]: 'sending' });
  try {
    const refusedHash = await settlePrevious(wallet);
    const message = await examine(wallet, boc);
    // The same order, signed again, can be the very same message.
    const rivalHash = refusedHash === message.hash ? undefined : refusedHash;
    // A full storage mustn't lock the money in.
    await outgoing.setAsync({ [key]: message });
    const isAccepted = await postFirst(wallet, message, post);
    if (!isAccepted || rivalHash) phases.set({ [key]: 'unanswered' });
    if (!isAccepted) await awaitAcceptance(wallet, message, post);
    if (rivalHash) await assertNotReplaced(wallet, message, rivalHash);
    await outgoing.setAsync({ [key]: { ...message, answer: 'accepted' } });
  } finally {
    phases.set({ [key]: undefined });
  }
}

function assertNotSending(wallet: WalletBase) {
  if (phases.data[getKey(wallet)]) throw new SendPendingError();
}

/** A seqno that has moved already would read as this message's success. */
async function examine(wallet: WalletBase, boc: string): Promise<Outgoing> {
  const { seqno, validUntil, isForRelay } = readOrder(boc, wallet.version);
  // Signing with another device takes its time, and a relay may accept what the chain then drops.
  if (validUntil !== null && validUntil <= getCorrectedTime()) throw new MessageExpiredError();
  const current = await readSeqno(wallet);
  if (current === null) throw new IndexerLatencyError();
  // An indexer has several machines, of which some lag.
  const last = outgoing.data[getKey(wallet)];
  // Only a refused message is still open here, and whoever told the next seqno has seen its block.
  if (last && !last.isInBlock && last.seqno < seqno) await reportAsSent(wallet, last);
  const isKnownAsUsed = last?.isInBlock && last.seqno >= seqno && getCorrectedTime() < last.expiry;
  if (current > seqno || isKnownAsUsed) throw new SeqnoUsedError();
  // Some wallets' first message is valid for ever, but no node keeps it that long.
  const expiry = validUntil ?? (await getRawTimeFromLiteserverSafely(wallet.skyvane)) + TRANSFER_TTL;
  const hash = isForRelay ? undefined : Cell.fromBase64(boc).hash().toString('hex');
  return { hash, seqno, expiry: expiry + GRACE_SEC };
}

async function postFirst(wallet: WalletBase, message: Outgoing, post: () => Promise<boolean>) {
  try {
    return await post();
  } catch (error) {
    const refused: Outgoing = { ...message, answer: 'refused', refusedAt: getCorrectedTime() };
    await outgoing.setAsync({ [getKey(wallet)]: refused });
    throw error;
  }
}

async function awaitAcceptance(wallet: WalletBase, message: Outgoing, post?: () => Promise<boolean>) {
  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(1.5 * pause, LONGEST_PAUSE_MS)) {
    const outcome = await checkOutcome(wallet, message);
    if (outcome === 'accepted') return;
    if (outcome === 'expired') {
      outgoing.set({ [getKey(wallet)]: undefined });
      throw new MessageExpiredError();
    }
    // The user is let go by any clock, but the record stays.
    if (getCorrectedTime() > message.expiry + GIVE_UP_SEC) throw new UnknownOutcomeError();

    await delay(pause);
    const isValid = getCorrectedTime() < message.expiry - GRACE_SEC;
    if (isValid && (await post?.().catch(() => false))) return;
  }
}

/** Of two messages with the same seqno, the chain takes one. */
async function assertNotReplaced(wallet: WalletBase, message: Outgoing, rivalHash: string) {
  await awaitAcceptance(wallet, message);
  let rival: Finding = 'absent';
  for (const pause of INDEXING_PAUSES_MS) {
    await delay(pause);
    const own = message.hash && (await findInBlock(wallet, message.hash));
    if (own === 'found') return;
    rival = await findInBlock(wallet, rivalHash);
    if (rival === 'found') await reportAsSent(wallet, message);
  }
  if (message.hash || rival === 'unreadable') throw new UnknownOutcomeError();
}

/** For a seqno that a message took of which the user wasn't told "Done". */
async function reportAsSent(wallet: WalletBase, message: Outgoing): Promise<never> {
  await outgoing.setAsync({ [getKey(wallet)]: { ...message, isInBlock: true } });
  throw new AlreadySentError();
}

type Finding = 'found' | 'absent' | 'unreadable';

const findInBlock = ({ skyvane }: WalletBase, hash: string): Promise<Finding> =>
  skyvane.blockchain.getTransactionByMessageHash(hash).then(
    () => 'found',
    (error) => (error instanceof HttpError && error.status === 404 ? 'absent' : 'unreadable'),
  );

type Outcome = 'accepted' | 'expired' | 'open' | 'unreadable';

async function checkOutcome(wallet: WalletBase, { seqno, expiry }: Outgoing): Promise<Outcome> {
  const before = await readSeqno(wallet);
  if (before === null) return 'unreadable';
  if (before > seqno) return 'accepted';
  const now = await readChainTime(wallet.skyvane);
  if (now === null) return 'unreadable';
  if (now <= expiry) return 'open';
  const status = await wallet.skyvane.status.status().catch(() => null);
  if (!status?.rest_online || now - status.indexing_latency <= expiry) return 'unreadable';
  // Only a seqno that is newer than all that proves an expiry.
  const after = await readSeqno(wallet);
  if (after === null) return 'unreadable';
  return after > seqno ? 'accepted' : 'expired';
}

/** Resolves with the previous message's hash if that was refused, and yet may still get into a block. */
async function settlePrevious(wallet: WalletBase): Promise<string | undefined> {
  const key = getKey(wallet);
  const previous = await recall(key);
  if (!previous || previous.isInBlock) return undefined;
  const { answer, expiry } = previous;
  let outcome = await checkOutcome(wallet, previous);
  for (const pause of BLOCK_PAUSES_MS) {
    if (outcome !== 'open' || !mayBeInNextBlock(previous)) break;
    await delay(pause);
    outcome = await checkOutcome(wallet, previous);
  }
  if (outcome === 'unreadable') throw new IndexerLatencyError();
  if (outcome === 'open') {
    if (answer === 'refused') return previous.hash;
    throw new SendPendingError({ isAccepted: answer === 'accepted' });
  }

  // The user never saw "Done", so this is likely the same transfer again.
  const isUntold = outcome === 'accepted' && answer !== 'accepted';
  const isRecent = isUntold && ((await readChainTime(wallet.skyvane)) ?? 0) < expiry + LONG_AGO_SEC;
  outgoing.set({ [key]: outcome === 'accepted' ? { ...previous, isInBlock: true } : undefined });
  if (isRecent) throw new AlreadySentError();
  return undefined;
}

const mayBeInNextBlock = ({ answer, refusedAt = 0 }: Outgoing) =>
  answer === 'accepted' || (answer === 'refused' && getCorrectedTime() < refusedAt + DOUBT_SEC);

async function recall(key: string) {
  // A record that can't be read may be that of a message on its way.
  if (!isRead && (await outgoing.rehydrate()) === ReadOutcome.Unreadable) throw new SendPendingError();
  isRead = true;
  return outgoing.data[key];
}
