import * as v from 'valibot';
import { storage } from '@/platform/storage';
import { delay } from '@/utils/delay';
import { useExternalState } from '../hooks/useExternalState';
import { getRawTimeFromLiteserverSafely } from '../proof/chain-clock';
import { State } from '../state/State';
import { readOrder } from '../transactions/readOrder';
import { TransactionService } from '../transactions/TransactionService';
import type { WalletBase } from '../WalletBase';
import { AlreadySentError, MessageExpiredError, SendPendingError, UnknownOutcomeError } from './errors';
import { readSeqno } from './wallet-helpers';

// A send that has no answer hasn't failed yet. Signed anew with the next seqno, it would be paid twice; with the same
// seqno, only one of the two would leave. So an account has one message on its way at a time, also across a restart.

const POLL_INTERVAL_MS = 2000;
/** A message accepted in its last second needs a moment to show in the seqno. */
const GRACE_SEC = 15;
/** How long after the expiry an unreachable indexer is still asked. */
const GIVE_UP_SEC = 60;

/** What tells a message's outcome later. The expiry is by the chain's clock. */
const outgoingSchema = v.object({ seqno: v.number(), expiry: v.number() });
type Outgoing = v.InferOutput<typeof outgoingSchema>;

/** By account, since two wallets of the list may be the same one. */
const getKey = ({ network, address }: WalletBase) => `unanswered-send/${network}/${address.ton.raw}`;

const phases = new State<Record<string, 'sending' | 'unanswered' | undefined>>({});
/** The indexer answers before the message is in a block, and meanwhile accepts its seqno again. */
const lastAccepted = new Map<string, Outgoing>();

const getTime = ({ skyvane }: WalletBase) => getRawTimeFromLiteserverSafely(skyvane);

/** Whether a send of this wallet got no answer, and waits for its outcome. */
export function useIsSendUnanswered(wallet: WalletBase | undefined): boolean {
  const key = wallet && getKey(wallet);
  return useExternalState(phases, (accounts) => key !== undefined && accounts[key] === 'unanswered', [key]);
}

/** Call it before signing, so that nobody enters the passcode for a send that will be refused. */
export async function assertNoUnansweredSend(wallet: WalletBase): Promise<void> {
  assertNotSending(wallet);
  await settleInterruptedSend(wallet);
}

function assertNotSending(wallet: WalletBase) {
  if (phases.data[getKey(wallet)]) throw new SendPendingError();
}

/** Call it before the message leaves. Null for a message that the chain is sure to refuse. */
export async function readOutgoing(wallet: WalletBase, boc: string): Promise<Outgoing | null> {
  const { seqno, validUntil } = readOrder(boc, wallet.version);
  if (await isSeqnoUsed(wallet, seqno)) return null;
  // Some wallets' first message is valid for ever, but no node keeps it that long.
  return { seqno, expiry: (validUntil ?? (await getTime(wallet)) + TransactionService.TTL) + GRACE_SEC };
}

async function isSeqnoUsed(wallet: WalletBase, seqno: number) {
  const current = await readSeqno(wallet);
  if (current !== null) return current > seqno;
  // 0 also stands in for a seqno that couldn't be read.
  const account = seqno === 0 ? await wallet.getWalletInfo().catch(() => null) : null;
  return account?.status === 'active';
}

/**
 * Runs `deliver` as the account's only send. Without an answer, `deliver` returns `watchOutcome()`, which resolves once
 * the message was accepted, and rejects after its expiry.
 */
export async function trackSend(
  wallet: WalletBase,
  outgoing: Outgoing,
  deliver: (watchOutcome: () => Promise<void>) => Promise<void>,
): Promise<void> {
  const key = getKey(wallet);
  await assertNoUnansweredSend(wallet);
  const previous = lastAccepted.get(key);
  if (previous?.seqno === outgoing.seqno && (await getTime(wallet)) <= previous.expiry) {
    throw new SendPendingError();
  }

  // Another send may have begun during those waits.
  assertNotSending(wallet);
  phases.set({ [key]: 'sending' });
  try {
    // A full storage mustn't lock the money in.
    await storage.setItem(key, JSON.stringify(outgoing)).catch(() => {});
    await deliver(() => {
      phases.set({ [key]: 'unanswered' });
      return awaitAcceptance(wallet, outgoing);
    });
    lastAccepted.set(key, outgoing);
  } finally {
    await forget(wallet);
    phases.set({ [key]: undefined });
  }
}

async function awaitAcceptance(wallet: WalletBase, outgoing: Outgoing) {
  for (;;) {
    const { outcome } = await checkOutcome(wallet, outgoing);
    if (outcome === 'accepted') return;
    if (outcome === 'expired') throw new MessageExpiredError();
    if (outcome === 'unknown') throw new UnknownOutcomeError();
    await delay(POLL_INTERVAL_MS);
  }
}

async function checkOutcome(wallet: WalletBase, { seqno, expiry }: Outgoing) {
  // In this order: only a seqno that is newer than the time proves an expiry.
  const now = await getTime(wallet);
  const status = await wallet.skyvane.status.status().catch(() => null);
  const currentSeqno = await readSeqno(wallet);

  const isRecent = now <= expiry + GIVE_UP_SEC;
  const isSeqnoFinal = status?.rest_online && now - status.indexing_latency > expiry;
  if (currentSeqno !== null && currentSeqno > seqno) return { outcome: 'accepted', isRecent } as const;
  if (currentSeqno !== null && isSeqnoFinal) return { outcome: 'expired', isRecent } as const;
  return { outcome: isRecent ? 'open' : 'unknown', isRecent } as const;
}

/** A send that the app's last run never saw the end of. */
async function settleInterruptedSend(wallet: WalletBase) {
  const interrupted = await recall(wallet);
  if (!interrupted) return;
  const { outcome, isRecent } = await checkOutcome(wallet, interrupted);
  if (outcome === 'open') throw new SendPendingError();
  await forget(wallet);
  // The user never saw "Done", so this is likely the same transfer again. An older one is long in the history.
  if (outcome === 'accepted' && isRecent) throw new AlreadySentError();
}

async function recall(wallet: WalletBase): Promise<Outgoing | null> {
  try {
    const text = await storage.getItem(getKey(wallet));
    return text === null ? null : v.parse(outgoingSchema, JSON.parse(text));
  } catch {
    return null;
  }
}

const forget = (wallet: WalletBase) => storage.removeItem(getKey(wallet)).catch(() => {});
