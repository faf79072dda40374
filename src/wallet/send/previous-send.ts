import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { useExternalState } from '../hooks/useExternalState';
import { getCorrectedTime, readChainTime } from '../proof/chain-clock';
import type { WalletBase } from '../WalletBase';
import { IndexerLatencyError, PreviousSendError, type SendNews, SendPendingError } from './errors';
import { type FinalOutcome, readOutcome, readOutcomeWithin } from './order-outcome';
import {
  assertNotSending,
  getAccountKey,
  isOver,
  type Outgoing,
  outgoing,
  phases,
  recall,
  settle,
  untold,
} from './outgoing';

// Before the next transfer leaves, the outcome of the last one is known, and the user has heard it. Its own sheet may not
// have told it: it was closed, the app had ended, or a "Done" has proved false. Then the next confirm step does.

/** A transfer right after an accepted one waits so long for its block before it is refused. */
const BLOCK_SEC = 10;
/** Without an answer, only the transaction tells what was paid. It shows later than the new seqno. */
const INDEXING_SEC = 30;
/** After this time, whoever wants to know about a transfer has seen the history. */
const DAY_SEC = 24 * 3600;

/** Call it before signing, so that nobody enters the passcode for a send that will be refused. */
export async function assertNoUnansweredSend(wallet: WalletBase): Promise<void> {
  assertNotSending(wallet);
  await settlePrevious(wallet);
  assertNewsRead(wallet);
}

/** What each account's user had read when they last confirmed. */
const confirms = new Map<string, { read: ReturnType<typeof readNews> }>();

/** Call it when the user confirms, before anything else. Returns the news that they have read. */
export function noteConfirm(wallet: WalletBase) {
  const read = readNews(wallet);
  confirms.set(getAccountKey(wallet), { read });
  return read;
}

/** What has come since the user confirmed would only be told beneath the passcode prompt. */
export function assertNewsRead(wallet: WalletBase): void {
  const confirm = confirms.get(getAccountKey(wallet));
  const entry = readNews(wallet);
  if (confirm && entry && entry !== confirm.read) throw new PreviousSendError(entry.news);
}

/** Refused orders that the wallet may still run, in the place of the next one. */
type Rivals = Required<Pick<Outgoing, 'refused' | 'expiry'>> & Pick<Outgoing, 'place'>;

/**
 * Resolves with the previous messages if they were refused and are still open, and rejects if the next must not leave yet.
 * `knownSeqno` is one that the chain has shown already.
 */
export async function settlePrevious(wallet: WalletBase, knownSeqno?: number): Promise<Rivals | undefined> {
  const key = getAccountKey(wallet);
  const confirm = confirms.get(key);
  const previous = await recall(wallet);
  if (!previous || previous.isInBlock) return undefined;
  const { order, answer, refused = [], expiry, place } = previous;
  const isAccepted = answer === 'accepted';
  const outcome = isAccepted
    ? await readOutcomeWithin(BLOCK_SEC, wallet, previous, { knownSeqno })
    : await readOutcomeWithin(INDEXING_SEC, wallet, previous, { knownSeqno, awaited: 'unknown' });
  if (outcome === null) throw new IndexerLatencyError();
  if (outcome === 'open') {
    if (answer === 'refused' && order) {
      return { refused: [...refused, order], expiry, place: place && 'first' };
    }
    throw new SendPendingError({ isAccepted });
  }

  const news = await findFreshNews(wallet, previous, outcome);
  // On a slow line, one from another sheet: it left once the user had heard of this one.
  if (outgoing.data[key] && isOver(wallet, previous)) return undefined;
  // Told now, it would come beneath the passcode prompt of a newer try. That one is refused with it, in its own sheet.
  if (news && confirms.get(key) !== confirm) throw new CanceledActionError();
  // First, for the app may end at this moment.
  if (news) await tellOnNextConfirm(wallet, news);
  await settle(wallet, previous, outcome);
  // Whoever saw no "Done" is likely sending the same again. That is right if nothing was paid.
  if (news && (news !== 'unpaid' || isAccepted)) throw new PreviousSendError(news);
  // Nor do these news stop it, whatever an earlier doubt makes of them.
  if (news && confirm) confirm.read = readNews(wallet);
  return undefined;
}

type Heard = NonNullable<Outgoing['answer']> | 'nothing';

/** What the user doesn't know yet, by what they have heard of the message: "Done", that it was refused, or nothing. */
const newsOf: Record<FinalOutcome, Partial<Record<Heard, SendNews>>> = {
  paid: { nothing: 'paid', refused: 'paid' },
  overtaken: { nothing: 'paid', refused: 'paid' },
  replaced: { nothing: 'unpaid', accepted: 'unpaid' },
  expired: { nothing: 'unpaid', accepted: 'unpaid' },
  partly: { nothing: 'unknown', accepted: 'unknown', refused: 'unknown' },
  unclear: { nothing: 'unknown', refused: 'unknown' },
  unknown: { nothing: 'unknown', refused: 'unknown' },
};

/** What an outcome of the message tells the user beyond what they have heard. */
export function findNews(
  { answer, isFurther, place = isFurther ? 'later' : undefined }: Outgoing,
  outcome: FinalOutcome,
): SendNews | undefined {
  const news = newsOf[outcome][answer ?? 'nothing'];
  // Of several, no single one tells that all were paid, and only the first that none was.
  const isPartial = (news === 'paid' && place) || (news === 'unpaid' && place === 'later');
  return isPartial ? 'unknown' : news;
}

/** The same, if that isn't long ago. */
async function findFreshNews({ skyvane }: WalletBase, message: Outgoing, outcome: FinalOutcome) {
  const news = findNews(message, outcome);
  if (!news) return undefined;
  const now = (await readChainTime(skyvane)) ?? 0;
  return now < message.expiry + DAY_SEC ? news : undefined;
}

/** What the next confirm step tells as things stand. */
export function readNews(wallet: WalletBase) {
  const entry = untold.data[getAccountKey(wallet)];
  return entry && entry.until > getCorrectedTime() ? entry : undefined;
}

export function tellOnNextConfirm(wallet: WalletBase, news: SendNews) {
  const isInDoubt = readNews(wallet)?.isInDoubt;
  const entry = {
    news: isInDoubt && news === 'unpaid' ? 'unknown' : news,
    until: getCorrectedTime() + DAY_SEC,
    isInDoubt,
  } as const;
  return untold.setAsync({ [getAccountKey(wallet)]: entry });
}

/** Once a sheet has shown the outcome. */
export const forgetNews = (wallet: WalletBase) => untold.set({ [getAccountKey(wallet)]: undefined });

/**
 * After a try that failed, though the user had seen these news: "went through" would seem to speak of that try. What may
 * have gone through still may have, and without a word it would be paid again.
 */
export function forgetSeenNews(wallet: WalletBase, seen: ReturnType<typeof readNews>): void {
  if (seen && seen.news !== 'unknown' && readNews(wallet) === seen) forgetNews(wallet);
}

/** The same when the next transfer leaves, whatever becomes of it. */
export function outdateNews(wallet: WalletBase): void {
  const entry = readNews(wallet);
  const doubt = entry?.news === 'unknown' ? { ...entry, isInDoubt: true } : undefined;
  untold.set({ [getAccountKey(wallet)]: doubt });
}

export const useSendNews = (wallet: WalletBase | undefined): SendNews | undefined =>
  useExternalState(untold, () => wallet && readNews(wallet)?.news, [wallet]);

/**
 * Looks after the account's last message, for a confirm step that opens. What the user should know is then news. `signal`
 * aborts once the user confirms: they wouldn't see news beneath the passcode prompt, so the send itself finds out.
 */
export async function lookForNews(wallet: WalletBase, signal?: AbortSignal): Promise<void> {
  const last = await recall(wallet);
  if (!last || last.isInBlock || phases.data[getAccountKey(wallet)]) return;
  const outcome = await readOutcome(wallet, last);
  // An unknown one may soon be known.
  if (outcome === null || outcome === 'open' || outcome === 'unknown') return;
  const news = await findFreshNews(wallet, last, outcome);
  // Meanwhile the next message may have left.
  if (signal?.aborted || outgoing.data[getAccountKey(wallet)] !== last) return;
  if (news) await tellOnNextConfirm(wallet, news);
  await settle(wallet, last, outcome);
}
