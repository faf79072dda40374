import * as v from 'valibot';
import { storage } from '@/platform/system/storage';
import { delay } from '@/utils/timing/delay';
import { useExternalState } from '../hooks/useExternalState';
import {
  type ClockSource,
  getCorrectedTime,
  getRawTimeFromLiteserverSafely,
  readChainTime,
  TRANSFER_TTL,
} from '../proof/chain-clock';
import { State } from '../state/State';
import { ReadOutcome } from '../state/StoredDocument';
import { type Order, readOrder } from '../transactions/readOrder';
import type { WalletBase } from '../WalletBase';
import {
  AlreadySentError,
  IndexerLatencyError,
  MessageExpiredError,
  NotSentError,
  type SendNews,
  SendPendingError,
  SeqnoUsedError,
  UnknownOutcomeError,
} from './errors';
import { forgetNews, getAccountKey, tellOnNextConfirm, untold } from './news';
import { type OrderOutcome, readOutcome } from './order-outcome';
import { readSeqno } from './seqno';

// One confirmed transfer is paid at most once, whatever the services answer and wherever the app is ended.
//
// A transfer that is signed again is paid twice only if both messages reach the chain, each with a seqno of its own. So an
// account has one message on its way at a time. Its record is stored before it leaves, and tells what the user has heard
// of it. The next message leaves once the chain has shown the outcome of this one, and the user knows it.
//
// - Accepted by a service: that is enough for "Done". The block comes later.
// - No answer: that means nothing. The same message is posted again, which can't be paid twice, until its outcome is known.
// - Refused: that counts if the next block doesn't disprove it. The message may still get through, but the next one has
//   the same seqno, so only one of the two is paid. The next is "Done" once the chain shows that it was this one.

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 10_000;
/** A transfer right after another waits so long for the block of the first before it is refused. */
const ACCEPTED_PAUSES_MS = [2000, 2000, 4000];
/** One block's time. */
const REFUSED_PAUSES_MS = [1000, 2000, 2000];
/** The indexer tells the new seqno before it shows the transaction. */
const INDEXING_SEC = 60;
/** A message accepted in its last second needs a moment to show in the seqno. */
const GRACE_SEC = 15;
/** How long after the expiry the user waits for an indexer that can't tell. */
const GIVE_UP_SEC = 60;
/** After this time, whoever wants to know about an interrupted send has seen the history. */
const LONG_AGO_SEC = 24 * 3600;

const outgoingSchema = v.object({
  /** The signed order's hash in hex. Absent in records of earlier versions. */
  order: v.optional(v.string()),
  seqno: v.number(),
  /** By the chain's clock. */
  expiry: v.number(),
  /** What a service said, and the user was told; absent while nobody has. */
  answer: v.optional(v.picklist(['accepted', 'refused'])),
  /** The seqno is used, and there is nothing more to find out. */
  isInBlock: v.optional(v.boolean()),
});
type Outgoing = v.InferOutput<typeof outgoingSchema>;

/** The last message of each account, also of earlier runs. */
export const outgoing = new State<Record<string, Outgoing | undefined>>({}).persist({
  storage,
  key: 'outgoing-messages',
  isValid: (data) => v.is(v.record(v.string(), v.optional(outgoingSchema)), data),
});
let isRead = false;

/** A full storage mustn't lock the money in, so a failed write is no error. */
const remember = (wallet: WalletBase, message: Outgoing | undefined) =>
  outgoing.setAsync({ [getAccountKey(wallet)]: message });

async function recall(wallet: WalletBase) {
  await readRecords();
  return outgoing.data[getAccountKey(wallet)];
}

async function readRecords() {
  // A record that can't be read may be that of a message on its way.
  if (!isRead && (await outgoing.rehydrate()) === ReadOutcome.Unreadable) throw new SendPendingError();
  isRead = true;
}

/** Drops the records of accounts that have no wallet any more, once the chain takes their messages no more. */
export async function forgetRemoved(wallets: readonly WalletBase[], clock: ClockSource): Promise<void> {
  await readRecords();
  const listed = wallets.map(getAccountKey);
  if (Object.keys(outgoing.data).every((key) => listed.includes(key))) return;
  const now = await readChainTime(clock);
  if (now === null) return;
  await outgoing.setAsync((records) => {
    const past = Object.entries(records).filter(
      ([key, message]) => !listed.includes(key) && message && message.expiry < now,
    );
    return Object.fromEntries(past.map(([key]) => [key, undefined]));
  });
}

/** What this run is sending. */
export const phases = new State<Record<string, 'sending' | 'unanswered' | undefined>>({});

/** Whether a send of this wallet got no answer, and waits for its outcome. */
export function useIsSendUnanswered(wallet: WalletBase | undefined): boolean {
  const key = wallet && getAccountKey(wallet);
  return useExternalState(phases, (accounts) => key !== undefined && accounts[key] === 'unanswered', [key]);
}

function assertNotSending(wallet: WalletBase) {
  if (phases.data[getAccountKey(wallet)]) throw new SendPendingError();
}

/** Call it before signing, so that nobody enters the passcode for a send that will be refused. */
export async function assertNoUnansweredSend(wallet: WalletBase): Promise<void> {
  assertNotSending(wallet);
  await settlePrevious(wallet);
}

/** Resolves once the last accepted message is in a block: only then does the chain take the next seqno. */
export async function awaitBlock(wallet: WalletBase): Promise<void> {
  const previous = outgoing.data[getAccountKey(wallet)];
  if (!previous || previous.isInBlock) return;
  const outcome = await awaitOutcome(wallet, previous, { indexingSec: 0 });
  if (outcome !== 'unknown') await conclude(wallet, previous, outcome);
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
  const key = getAccountKey(wallet);
  phases.set({ [key]: 'sending' });
  try {
    const order = readOrder(boc, wallet.version);
    const refused = await settlePrevious(wallet, order.seqno);
    const message = await examine(wallet, order);
    forgetNews(wallet);
    await remember(wallet, message);

    let outcome: Outcome = (await postFirst(wallet, message, post)) ? 'accepted' : null;
    if (!outcome || refused) phases.set({ [key]: 'unanswered' });
    if (!outcome) outcome = await awaitOutcome(wallet, message, { post });
    if (outcome === 'accepted' && refused) outcome = await awaitOutcome(wallet, message);
    await conclude(wallet, message, outcome, refused);
  } finally {
    phases.set({ [key]: undefined });
  }
}

async function examine(wallet: WalletBase, { hash, seqno, validUntil }: Order): Promise<Outgoing> {
  // Signing with another device takes its time, and a relay may accept what the chain then drops.
  if (validUntil !== null && validUntil <= getCorrectedTime()) throw new MessageExpiredError();
  const current = await readSeqno(wallet);
  if (current === null) throw new IndexerLatencyError();
  // An indexer has several machines, of which some lag.
  const last = outgoing.data[getAccountKey(wallet)];
  const isKnownAsUsed = last?.isInBlock && last.seqno >= seqno && getCorrectedTime() < last.expiry;
  if (current > seqno || isKnownAsUsed) throw new SeqnoUsedError();
  // Some wallets' first message is valid for ever, but no node keeps it that long.
  const expiry = validUntil ?? (await getRawTimeFromLiteserverSafely(wallet.skyvane)) + TRANSFER_TTL;
  return { order: hash, seqno, expiry: expiry + GRACE_SEC };
}

/** Resolves with whether a service has accepted the message, and rejects with a refusal that the next block confirms. */
async function postFirst(wallet: WalletBase, message: Outgoing, post: () => Promise<boolean>) {
  try {
    return await post();
  } catch (refusal) {
    await remember(wallet, { ...message, answer: 'refused' });
    // After a lost reply, the phone's network layer may repeat a request by itself. Then only the second was refused.
    const outcome = await readOutcomeWithin(REFUSED_PAUSES_MS, wallet, message);
    if (outcome === null || outcome === 'open' || outcome === 'expired') throw refusal;
    return false;
  }
}

/** "Accepted" by a service; null when the chain can't be read. */
type Outcome = OrderOutcome | 'accepted' | null;

interface Waiting {
  /** Sends the message again. */
  post?: () => Promise<boolean>;
  /** How long a transaction may take to show after the seqno. */
  indexingSec?: number;
}

/** Asks until the outcome is known, or it is too late to hope for one. */
async function awaitOutcome(
  wallet: WalletBase,
  message: Outgoing,
  { post, indexingSec = INDEXING_SEC }: Waiting = {},
): Promise<Outcome> {
  // By any clock: the record stays, so nothing is at stake.
  let giveUpAt = message.expiry + GIVE_UP_SEC;
  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(1.5 * pause, LONGEST_PAUSE_MS)) {
    const outcome = await readOutcome(wallet, message);
    if (outcome === 'unknown') giveUpAt = Math.min(giveUpAt, getCorrectedTime() + indexingSec);
    const isOpen = outcome === null || outcome === 'open';
    if (!(isOpen || outcome === 'unknown') || getCorrectedTime() >= giveUpAt) return outcome;

    await delay(pause);
    const isValid = getCorrectedTime() < message.expiry - GRACE_SEC;
    if (isOpen && isValid && (await post?.().catch(() => false))) return 'accepted';
  }
}

/** Asks again after each pause, as long as the message is open. */
async function readOutcomeWithin(
  pauses: readonly number[],
  wallet: WalletBase,
  message: Outgoing,
  knownSeqno?: number,
) {
  let outcome = await readOutcome(wallet, message, knownSeqno);
  for (const pause of pauses) {
    if (outcome !== 'open') break;
    await delay(pause);
    outcome = await readOutcome(wallet, message, knownSeqno);
  }
  return outcome;
}

/** Resolves if the message was paid, and else rejects with what the user is told. `refused` had the same seqno. */
async function conclude(wallet: WalletBase, message: Outgoing, outcome: Outcome, refused?: Outgoing) {
  switch (outcome) {
    case 'accepted':
    case 'paid':
      await remember(wallet, { ...message, answer: 'accepted', isInBlock: outcome === 'paid' });
      return;
    case 'expired':
      await settle(wallet, message, outcome);
      throw new MessageExpiredError();
    case 'replaced':
      await settle(wallet, message, outcome);
      throw refused && (await readOutcome(wallet, refused)) === 'paid'
        ? new AlreadySentError()
        : new SeqnoUsedError();
    case 'unknown':
      await settle(wallet, message, outcome);
      throw new UnknownOutcomeError();
    default:
      throw new UnknownOutcomeError();
  }
}

/**
 * Resolves with the previous message if it was refused and is still open, and rejects if the next must not leave yet.
 * `knownSeqno` is one that the chain has shown already.
 */
async function settlePrevious(wallet: WalletBase, knownSeqno?: number): Promise<Outgoing | undefined> {
  const previous = await recall(wallet);
  if (!previous || previous.isInBlock) return undefined;
  const isAccepted = previous.answer === 'accepted';
  const pauses = isAccepted ? ACCEPTED_PAUSES_MS : [];
  const outcome = await readOutcomeWithin(pauses, wallet, previous, knownSeqno);
  if (outcome === null) throw new IndexerLatencyError();
  if (outcome === 'open') {
    if (previous.answer === 'refused') return previous;
    throw new SendPendingError({ isAccepted });
  }

  const news = await findNews(wallet, previous, outcome);
  await settle(wallet, previous, outcome);
  // The user never saw "Done", so the next is likely the same transfer again.
  if (news === 'paid' || news === 'unknown') throw new AlreadySentError(news);
  if (news && isAccepted) throw new NotSentError();
  return undefined;
}

/** Looks after the account's last message, for a confirm step that opens. What the user should know is then news. */
export async function lookForNews(wallet: WalletBase): Promise<void> {
  await untold.rehydrate();
  const last = await recall(wallet);
  if (!last || last.isInBlock || phases.data[getAccountKey(wallet)]) return;
  const outcome = await readOutcome(wallet, last);
  // An unknown one may soon be known.
  if (outcome === null || outcome === 'open' || outcome === 'unknown') return;
  const news = await findNews(wallet, last, outcome);
  // Meanwhile the next message may have left.
  if (outgoing.data[getAccountKey(wallet)] !== last) return;
  if (news) tellOnNextConfirm(wallet, news);
  await settle(wallet, last, outcome);
}

type FinalOutcome = Exclude<OrderOutcome, 'open'>;

const settle = (wallet: WalletBase, message: Outgoing, outcome: FinalOutcome) =>
  remember(wallet, outcome === 'expired' ? undefined : { ...message, isInBlock: true });

/** What the outcome tells the user beyond what he has heard, if that isn't long ago. */
async function findNews({ skyvane }: WalletBase, { answer, expiry }: Outgoing, outcome: FinalOutcome) {
  const news: SendNews = outcome === 'paid' || outcome === 'unknown' ? outcome : 'unpaid';
  const isKnown = answer === 'accepted' ? news !== 'unpaid' : answer === 'refused' && news === 'unpaid';
  if (isKnown) return undefined;
  const now = (await readChainTime(skyvane)) ?? 0;
  return now < expiry + LONG_AGO_SEC ? news : undefined;
}
