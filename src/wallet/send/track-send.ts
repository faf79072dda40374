import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { delay } from '@/utils/timing/delay';
import { getCorrectedTime, getRawTimeFromLiteserverSafely, TRANSFER_TTL } from '../proof/chain-clock';
import { type Order, readOrder } from '../transactions/readOrder';
import type { WalletBase } from '../WalletBase';
import {
  IndexerLatencyError,
  MessageExpiredError,
  PreviousSendError,
  SeqnoUsedError,
  UnknownOutcomeError,
} from './errors';
import { type OrderOutcome, readOutcome, readOutcomeWithin } from './order-outcome';
import {
  assertNotSending,
  getAccountKey,
  isOver,
  type Outgoing,
  outgoing,
  type Place,
  phases,
  remember,
  settle,
} from './outgoing';
import {
  assertNewsRead,
  findNews,
  forgetNews,
  outdateNews,
  readNews,
  settlePrevious,
  tellOnNextConfirm,
} from './previous-send';
import { getWalletSeqno } from './seqno';

// One confirmed transfer is paid at most once, whatever the services answer and wherever the app is ended.
//
// A transfer that is signed again is paid twice only if both messages reach the chain, each with a seqno of its own. So an
// account has one message on its way at a time. Its record is stored before it leaves, and tells what the user has heard
// of it. The next message leaves once the chain has shown the outcome of this one, and the user knows it.
//
// - Accepted by a service: that is enough for "Done". The block comes later.
// - No answer: that means nothing. The same message is posted again, which can't be paid twice, until its outcome is known.
// - Refused: that counts if the next block doesn't disprove it. The message may still get through, but the next one has
//   the same seqno, so only one of them is paid, however many were refused. The next is "Done" once the chain shows that
//   it was this one.

/** With more lag, the indexer wouldn't show a message before it expires. */
const MAX_LATENCY_SEC = TRANSFER_TTL - 30;
const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 10_000;
const BLOCK_SEC = 5;
/** An accepted message that has refused rivals waits so long for its block before the user hears of the wait. */
const PROOF_SEC = 15;
/** The indexer tells the new seqno before it shows the transaction. */
const INDEXING_SEC = 60;
/** A message accepted in its last second needs a moment to show in the seqno. */
const GRACE_SEC = 15;
/** How long after the expiry the user waits for an indexer that can't tell. */
const GIVE_UP_SEC = 60;

export interface SendOptions {
  /** If it is one of several of a request. */
  place?: Place;
  /**
   * For the order that deploys a lockup wallet. It doesn't expire, so it leaves however far the indexer lags, and its
   * button shows no news that could be read.
   */
  isTimeless?: boolean;
  /** A last look before the message leaves. The account is busy by then, so that no other payment begins meanwhile. */
  check?(): Promise<void>;
}

/**
 * Sends a signed message as the account's only one. `post` resolves with whether a service has accepted it, and rejects
 * if all refuse. Without an answer, this waits for the outcome.
 */
export async function trackSend(
  wallet: WalletBase,
  boc: string,
  post: () => Promise<boolean>,
  options: SendOptions = {},
): Promise<void> {
  assertNotSending(wallet);
  const key = getAccountKey(wallet);
  phases.set({ [key]: 'sending' });
  try {
    await options.check?.();
    const message = await prepare(wallet, readOrder(boc, wallet.version), options);
    // The user hasn't seen yet that the others were paid.
    if (options.place !== 'later' && !options.isTimeless) outdateNews(wallet);
    await remember(wallet, message);

    let isAccepted = false;
    const postUntilAccepted = async () => {
      isAccepted ||= await post();
      return isAccepted;
    };
    let outcome = await postFirst(wallet, message, postUntilAccepted);
    if (outcome === 'accepted' && message.refused) {
      outcome = await readOutcomeWithin(PROOF_SEC, wallet, message);
    }
    if (outcome === null || outcome === 'open' || outcome === 'unknown') {
      phases.set({ [key]: 'unanswered' });
      outcome = await awaitOutcome(wallet, message, { post: postUntilAccepted });
    }
    await conclude(wallet, message, outcome);
  } finally {
    phases.set({ [key]: undefined });
  }
}

async function checkIndexer({ skyvane }: WalletBase) {
  const status = await skyvane.status.status().catch(() => null);
  if (!status?.rest_online || status.indexing_latency > MAX_LATENCY_SEC) throw new IndexerLatencyError();
}

/** Rejects if the message must not leave. */
async function prepare(
  wallet: WalletBase,
  { hash, seqno, validUntil }: Order,
  { place, isTimeless }: SendOptions,
): Promise<Outgoing> {
  if (!isTimeless) await checkIndexer(wallet);
  // First, for a seqno that was used this moment may be the work of the previous message.
  const current = await getWalletSeqno(wallet);
  const rivals = await settlePrevious(wallet, Math.max(current, seqno));
  if (place !== 'later' && !isTimeless) assertNewsRead(wallet);
  // Signing with another device takes its time, and a relay may accept what the chain then drops.
  if (validUntil !== null && validUntil <= getCorrectedTime()) throw new MessageExpiredError();
  // An indexer has several machines, of which some lag.
  const last = outgoing.data[getAccountKey(wallet)];
  const firstFree = last && getCorrectedTime() < last.expiry ? last.seqno + (last.isInBlock ? 1 : 0) : 0;
  if (seqno < Math.max(current, firstFree)) throw new SeqnoUsedError();
  // Some wallets' first message is valid for ever, but no node keeps it that long.
  const end = validUntil ?? (await getRawTimeFromLiteserverSafely(wallet.skyvane)) + TRANSFER_TTL;
  const expiry = Math.max(end + GRACE_SEC, rivals?.expiry ?? 0);
  return { order: hash, seqno, expiry, refused: rivals?.refused, place: place ?? rivals?.place };
}

/** "Accepted" by a service; null when the chain can't be read. */
type Outcome = OrderOutcome | 'accepted' | null;

/** Resolves with null if no service answers, and rejects with a refusal that the next block doesn't disprove. */
async function postFirst(
  wallet: WalletBase,
  message: Outgoing,
  post: () => Promise<boolean>,
): Promise<Outcome> {
  try {
    return (await post()) ? 'accepted' : null;
  } catch (refusal) {
    await remember(wallet, { ...message, answer: 'refused' });
    // After a lost reply, the phone's network layer may repeat a request by itself. Then only the second was refused.
    const outcome = await readOutcomeWithin(BLOCK_SEC, wallet, message);
    if (outcome === null || outcome === 'open' || outcome === 'expired') throw refusal;
    return outcome;
  }
}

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
    const isAccepted = isOpen && isValid && (await post?.().catch(() => false));
    // A refused rival may still take its place.
    if (isAccepted && !message.refused) return 'accepted';
  }
}

/** Resolves if the message was paid, and else rejects with what the user is told. */
async function conclude(wallet: WalletBase, message: Outgoing, outcome: Outcome) {
  if (outcome === null || outcome === 'open') throw new UnknownOutcomeError();
  const isAccepted = outcome === 'accepted';
  const news = findNews(message, isAccepted ? 'paid' : outcome);
  // Before the record says that the user knows: the app may end before they have seen it. A rejection tells the rest.
  if (news === 'unpaid' && !readNews(wallet)?.isInDoubt) forgetNews(wallet);
  else if (news) await tellOnNextConfirm(wallet, news);
  if (isAccepted) return remember(wallet, { ...message, answer: outcome });
  await settle(wallet, message, outcome);

  if (outcome === 'paid') return;
  // The refused one may have been for somebody else.
  if (outcome === 'overtaken') throw new PreviousSendError(news ?? 'paid');
  if (outcome === 'expired') throw new MessageExpiredError();
  throw outcome === 'replaced' ? new SeqnoUsedError() : new UnknownOutcomeError();
}

/** Resolves once the last accepted message is in a block: only then does the chain take the next seqno. */
export async function awaitBlock(wallet: WalletBase): Promise<void> {
  const previous = outgoing.data[getAccountKey(wallet)];
  if (!previous || previous.isInBlock) return;
  const outcome = await awaitOutcome(wallet, previous, { indexingSec: 0 });
  // The seqno is used, so the request goes on.
  if (outcome === 'partly') return settle(wallet, previous, outcome);
  if (outcome === 'unknown') return;
  const hasFailed = outcome === 'expired' || outcome === 'replaced';
  // Another sheet has told the failure. Told again, it would seem to be that of the payment that has left since.
  if (hasFailed && isOver(wallet, previous)) throw new CanceledActionError();
  await conclude(wallet, previous, outcome);
}
