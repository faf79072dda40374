import { useExternalState } from '../hooks/useExternalState';
import { getCorrectedTime, readChainTime } from '../proof/chain-clock';
import type { WalletBase } from '../WalletBase';
import { IndexerLatencyError, PreviousSendError, type SendNews, SendPendingError } from './errors';
import { type FinalOutcome, readOutcome, readOutcomeWithin } from './order-outcome';
import {
  assertNotSending,
  getAccountKey,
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
}

/** Refused orders that the wallet may still run, in the place of the next one. */
type Rivals = Required<Pick<Outgoing, 'refused' | 'expiry'>>;

/**
 * Resolves with the previous messages if they were refused and are still open, and rejects if the next must not leave yet.
 * `knownSeqno` is one that the chain has shown already.
 */
export async function settlePrevious(wallet: WalletBase, knownSeqno?: number): Promise<Rivals | undefined> {
  const previous = await recall(wallet);
  if (!previous || previous.isInBlock) return undefined;
  const { order, answer, refused = [], expiry } = previous;
  const isAccepted = answer === 'accepted';
  const outcome = isAccepted
    ? await readOutcomeWithin(BLOCK_SEC, wallet, previous, { knownSeqno })
    : await readOutcomeWithin(INDEXING_SEC, wallet, previous, { knownSeqno, awaited: 'unknown' });
  if (outcome === null) throw new IndexerLatencyError();
  if (outcome === 'open') {
    if (answer === 'refused' && order) return { refused: [...refused, order], expiry };
    throw new SendPendingError({ isAccepted });
  }

  const news = await findNews(wallet, previous, outcome);
  // Whoever saw no "Done" is likely sending the same again. That is right if nothing was paid.
  if (news && (news !== 'unpaid' || isAccepted)) return tellInstead(wallet, previous, outcome, news);
  await settle(wallet, previous, outcome);
  return undefined;
}

/** Refuses the next transfer. The news stay beside the confirm control, also if the app ends at this moment. */
export async function tellInstead(
  wallet: WalletBase,
  message: Outgoing,
  outcome: FinalOutcome,
  news: SendNews,
): Promise<never> {
  await tellOnNextConfirm(wallet, news);
  await settle(wallet, message, outcome);
  throw new PreviousSendError(news);
}

/** What the outcome tells the user beyond what they have heard, if that isn't long ago. */
async function findNews(
  { skyvane }: WalletBase,
  { answer, expiry, isFurther }: Outgoing,
  outcome: FinalOutcome,
): Promise<SendNews | undefined> {
  const news = newsOf[outcome];
  const isKnown = answer === 'accepted' ? news !== 'unpaid' : answer === 'refused' && news === 'unpaid';
  if (isKnown) return undefined;
  const now = (await readChainTime(skyvane)) ?? 0;
  if (now >= expiry + DAY_SEC) return undefined;
  return isFurther && news === 'unpaid' ? 'unknown' : news;
}

const newsOf: Record<FinalOutcome, SendNews> = {
  paid: 'paid',
  overtaken: 'paid',
  replaced: 'unpaid',
  expired: 'unpaid',
  unclear: 'unknown',
  unknown: 'unknown',
};

export const tellOnNextConfirm = (wallet: WalletBase, news: SendNews) =>
  untold.setAsync({ [getAccountKey(wallet)]: { news, until: getCorrectedTime() + DAY_SEC } });

/**
 * Once a sheet has shown the outcome, or when the next transfer leaves: by then the user has seen it, and it would seem to
 * speak of that one.
 */
export const forgetNews = (wallet: WalletBase) => untold.set({ [getAccountKey(wallet)]: undefined });

export function useSendNews(wallet: WalletBase | undefined): SendNews | undefined {
  const key = wallet && getAccountKey(wallet);
  const entry = useExternalState(untold, (accounts) => (key ? accounts[key] : undefined), [key]);
  return entry && entry.until > getCorrectedTime() ? entry.news : undefined;
}

/**
 * Looks after the account's last message, for a confirm step that opens. What the user should know is then news. `signal`
 * aborts once the user confirms: they wouldn't see news beneath the passcode prompt, so the send itself finds out.
 */
export async function lookForNews(wallet: WalletBase, signal?: AbortSignal): Promise<void> {
  await untold.rehydrate();
  const last = await recall(wallet);
  if (!last || last.isInBlock || phases.data[getAccountKey(wallet)]) return;
  const outcome = await readOutcome(wallet, last);
  // An unknown one may soon be known.
  if (outcome === null || outcome === 'open' || outcome === 'unknown') return;
  const news = await findNews(wallet, last, outcome);
  // Meanwhile the next message may have left.
  if (signal?.aborted || outgoing.data[getAccountKey(wallet)] !== last) return;
  if (news) await tellOnNextConfirm(wallet, news);
  await settle(wallet, last, outcome);
}
