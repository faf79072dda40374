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
  type Outgoing,
  outgoing,
  phases,
  remember,
  settle,
} from './outgoing';
import { forgetNews, settlePrevious } from './previous-send';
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
/** One block's time. */
const REFUSED_PAUSES_MS = [1000, 2000, 2000];
/** The indexer tells the new seqno before it shows the transaction. */
const INDEXING_SEC = 60;
/** A message accepted in its last second needs a moment to show in the seqno. */
const GRACE_SEC = 15;
/** How long after the expiry the user waits for an indexer that can't tell. */
const GIVE_UP_SEC = 60;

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

/** Resolves if the message was paid, and else rejects with what the user is told. `refused` had the same seqno. */
async function conclude(wallet: WalletBase, message: Outgoing, outcome: Outcome, refused?: Outgoing) {
  if (outcome === 'accepted') await remember(wallet, { ...message, answer: 'accepted' });
  else if (outcome && outcome !== 'open') await settle(wallet, message, outcome);

  if (outcome === 'accepted' || outcome === 'paid') return;
  if (outcome === 'expired') throw new MessageExpiredError();
  if (outcome !== 'replaced') throw new UnknownOutcomeError();
  const isRefusedPaid = refused && (await readOutcome(wallet, refused)) === 'paid';
  throw isRefusedPaid ? new PreviousSendError('paid') : new SeqnoUsedError();
}

/** Resolves once the last accepted message is in a block: only then does the chain take the next seqno. */
export async function awaitBlock(wallet: WalletBase): Promise<void> {
  const previous = outgoing.data[getAccountKey(wallet)];
  if (!previous || previous.isInBlock) return;
  const outcome = await awaitOutcome(wallet, previous, { indexingSec: 0 });
  if (outcome !== 'unknown') await conclude(wallet, previous, outcome);
}
