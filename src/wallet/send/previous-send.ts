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

/** A transfer right after another waits so long for the block of the first before it is refused. */
const ACCEPTED_PAUSES_MS = [2000, 2000, 4000];
/** After this time, whoever wants to know about a transfer has seen the history. */
const DAY_SEC = 24 * 3600;

/** Call it before signing, so that nobody enters the passcode for a send that will be refused. */
export async function assertNoUnansweredSend(wallet: WalletBase): Promise<void> {
  assertNotSending(wallet);
  await settlePrevious(wallet);
}

/**
 * Resolves with the previous message if it was refused and is still open, and rejects if the next must not leave yet.
 * `knownSeqno` is one that the chain has shown already.
 */
export async function settlePrevious(wallet: WalletBase, knownSeqno?: number): Promise<Outgoing | undefined> {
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
  // Whoever saw no "Done" is likely sending the same again. That is right if nothing was paid.
  if (news && (news !== 'unpaid' || isAccepted)) throw new PreviousSendError(news);
  return undefined;
}

/** What the outcome tells the user beyond what he has heard, if that isn't long ago. */
async function findNews({ skyvane }: WalletBase, { answer, expiry }: Outgoing, outcome: FinalOutcome) {
  const news: SendNews = outcome === 'paid' || outcome === 'unknown' ? outcome : 'unpaid';
  const isKnown = answer === 'accepted' ? news !== 'unpaid' : answer === 'refused' && news === 'unpaid';
  if (isKnown) return undefined;
  const now = (await readChainTime(skyvane)) ?? 0;
  return now < expiry + DAY_SEC ? news : undefined;
}

export const tellOnNextConfirm = (wallet: WalletBase, news: SendNews) =>
  untold.set({ [getAccountKey(wallet)]: { news, until: getCorrectedTime() + DAY_SEC } });

/** When the next transfer leaves: by then the user has seen it, and it would seem to speak of that one. */
export const forgetNews = (wallet: WalletBase) => untold.set({ [getAccountKey(wallet)]: undefined });

export function useSendNews(wallet: WalletBase | undefined): SendNews | undefined {
  const key = wallet && getAccountKey(wallet);
  const entry = useExternalState(untold, (accounts) => (key ? accounts[key] : undefined), [key]);
  return entry && entry.until > getCorrectedTime() ? entry.news : undefined;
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
