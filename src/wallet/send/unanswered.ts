import { delay } from '@/utils/delay';
import { useExternalState } from '../hooks/useExternalState';
import { getRawTimeFromLiteserverSafely } from '../proof/chain-clock';
import { State } from '../state/State';
import { type OrderTerms, readOrder } from '../transactions/readOrder';
import { TransactionService } from '../transactions/TransactionService';
import type { WalletBase } from '../WalletBase';
import { MessageExpiredError, SendPendingError, UnknownOutcomeError } from './errors';
import { readSeqno } from './wallet-helpers';

// A send that gets no answer hasn't failed yet. Signed anew with the next seqno, it would be paid twice.

const POLL_INTERVAL_MS = 2000;
/** A message accepted in its last second needs a moment to show in the seqno. */
const GRACE_SEC = 15;
/** How long after the expiry an unreachable indexer is still asked. */
const GIVE_UP_SEC = 60;

/** By account, since two wallets of the list may be the same one. */
const unanswered = new State<Record<string, boolean>>({});
const getKey = ({ network, address }: WalletBase) => `${network}/${address.ton.raw}`;

/** Whether a send of this wallet got no answer, and waits for its outcome. */
export function useIsSendUnanswered(wallet: WalletBase | undefined): boolean {
  const key = wallet && getKey(wallet);
  return useExternalState(unanswered, (accounts) => Boolean(key && accounts[key]), [key]);
}

export function assertNoUnansweredSend(wallet: WalletBase): void {
  if (unanswered.data[getKey(wallet)]) throw new SendPendingError();
}

/**
 * Call it before the message leaves. The watch resolves once the message was accepted, and rejects after its expiry.
 * Null for a message that the chain is sure to refuse.
 */
export async function prepareOutcomeWatch(wallet: WalletBase, boc: string) {
  const order = readOrder(boc, wallet.version);
  // 0 also stands in for a seqno that couldn't be read. Then the real one has "moved" from the start.
  if (order.seqno === 0 && (await hasSentBefore(wallet))) return null;

  return async () => {
    unanswered.set({ [getKey(wallet)]: true });
    try {
      await awaitAcceptance(wallet, order);
    } finally {
      unanswered.set({ [getKey(wallet)]: false });
    }
  };
}

async function hasSentBefore(wallet: WalletBase) {
  const seqno = await readSeqno(wallet);
  if (seqno !== null) return seqno > 0;
  const account = await wallet.getWalletInfo().catch(() => null);
  return account?.status === 'active';
}

async function awaitAcceptance(wallet: WalletBase, { seqno, validUntil }: OrderTerms) {
  const getTime = () => getRawTimeFromLiteserverSafely(wallet.skyvane);
  // Some wallets' first message is valid for ever, but no node keeps it that long.
  const expiry = (validUntil ?? (await getTime()) + TransactionService.TTL) + GRACE_SEC;

  for (;;) {
    // In this order: only a seqno that is newer than the time proves an expiry.
    const now = await getTime();
    const status = await wallet.skyvane.status.status().catch(() => null);
    const currentSeqno = await readSeqno(wallet);

    if (currentSeqno !== null && currentSeqno > seqno) return;
    const isSeqnoFinal = status?.rest_online && now - status.indexing_latency > expiry;
    if (currentSeqno !== null && isSeqnoFinal) throw new MessageExpiredError();
    if (now > expiry + GIVE_UP_SEC) throw new UnknownOutcomeError();
    await delay(POLL_INTERVAL_MS);
  }
}
