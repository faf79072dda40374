import { beginCell, type Cell } from '@ton/core';
import { signVerify } from '@/platform/libraries/ton-crypto';
import { delay } from '@/utils/timing/delay';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { cellFromHex } from '../contracts/cellFromBase64';
import type { Transaction } from '../indexer/replies/transactions';
import { getCorrectedTime, readChainTime } from '../proof/chain-clock';
import { type Order, readOrderBody } from '../transactions/readOrder';
import type { WalletBase } from '../WalletBase';
import { readSeqno } from './seqno';

// A wallet runs one order for each seqno. Which one it was is the only proof of a payment: the seqno also moves when the
// same account is used from another device.

export type OrderOutcome =
  /** The seqno hasn't moved, and the order may still be valid: a block may take it. */
  | 'open'
  /** The wallet ran the order, and its messages left. */
  | 'paid'
  /** The wallet ran one that was refused before, and its messages left. This one can't be paid any more. */
  | 'overtaken'
  /** The wallet ran another device's order with the seqno, or sent nothing. None of ours can be paid any more. */
  | 'replaced'
  /** The order's time was over before the seqno moved. It can't be paid any more. */
  | 'expired'
  /** The wallet ran the order, and only some of its messages left. */
  | 'partly'
  /** An order ran, and an earlier version's record doesn't tell whether it was this one. */
  | 'unclear'
  /** The seqno has moved, but the indexer doesn't show yet by which order. */
  | 'unknown';

export type FinalOutcome = Exclude<OrderOutcome, 'open'>;

export interface SentOrder {
  /** The order's hash in hex. Without it, nobody can tell it from another one. */
  order?: string;
  seqno: number;
  /** By the chain's clock: when neither it nor a refused one can run any more. */
  expiry: number;
  /** Orders with the same seqno that were refused before. The wallet may run one of them all the same. */
  refused?: readonly string[];
}

interface Question {
  /** A seqno that the chain has shown already: an indexer has several machines, of which some lag. */
  knownSeqno?: number;
  /** How long to wait for the transactions, which alone can tell what used the seqno. */
  timeoutMs?: number;
}

/** Whoever gets so many payments within seconds finds their own in the history. */
const NEWEST_TRANSACTIONS = 100;
const DAY_SEC = 24 * 3600;
const PAUSE_SEC = 2;

/** Null when the services can't tell now. */
export async function readOutcome(
  wallet: WalletBase,
  sent: SentOrder,
  { knownSeqno = 0, timeoutMs }: Question = {},
): Promise<OrderOutcome | null> {
  const seqno = await readSeqno(wallet);
  if (seqno === null) return null;
  if (Math.max(seqno, knownSeqno) > sent.seqno) return findOutcome(wallet, sent, 'unknown', timeoutMs);
  if (!(await isPast(wallet, sent.expiry))) return 'open';
  // It may have been accepted in its last second. Only a seqno that is newer than all that proves an expiry.
  const lastSeqno = await readSeqno(wallet);
  if (lastSeqno === null) return null;
  // The machine that tells the seqno may have stopped following the chain, so the transactions are asked as well.
  return findOutcome(wallet, sent, lastSeqno > sent.seqno ? 'unknown' : 'expired', timeoutMs);
}

/** Asks again as long as the outcome is the `awaited` one and the time lasts, that of a silent service included. */
export async function readOutcomeWithin(
  seconds: number,
  wallet: WalletBase,
  sent: SentOrder,
  { awaited = 'open', knownSeqno }: { awaited?: OrderOutcome; knownSeqno?: number } = {},
) {
  const start = getTimeSec();
  let paused = 0;
  // The phone's clock may be set back meanwhile.
  const getTimeLeft = () => seconds - Math.max(paused, getTimeSec() - start);
  for (;;) {
    const timeoutMs = 1000 * Math.max(getTimeLeft(), 1);
    const outcome = await readOutcome(wallet, sent, { knownSeqno, timeoutMs });
    const pause = Math.min(PAUSE_SEC, getTimeLeft());
    if (outcome !== awaited || pause <= 0) return outcome;
    await delay(1000 * pause);
    paused += pause;
  }
}

/** Whether the indexer has surely seen all blocks until then. */
async function isPast({ skyvane }: WalletBase, expiry: number): Promise<boolean> {
  const chainTime = await readChainTime(skyvane);
  // The phone's clock counts when it is a day ahead. Should it be wrong, the next order has the same seqno, and the wallet
  // runs only one of the two.
  if (chainTime === null && getCorrectedTime() <= expiry + DAY_SEC) return false;
  const now = chainTime ?? getCorrectedTime();
  if (now <= expiry) return false;
  const status = await skyvane.status.status().catch(() => null);
  return status?.rest_online === true && now - status.indexing_latency > expiry;
}

/** What the wallet's transactions tell, or `otherwise` if none of them used the seqno. */
async function findOutcome(
  wallet: WalletBase,
  { order, seqno, refused = [] }: SentOrder,
  otherwise: OrderOutcome,
  timeoutMs?: number,
): Promise<OrderOutcome> {
  const executed = await findExecutedOrder(wallet, seqno, timeoutMs).catch(() => undefined);
  if (!executed) return otherwise;
  if (!order) return 'unclear';
  const isOwn = executed.hash === order;
  if (!(isOwn || refused.includes(executed.hash)) || executed.sent === 'nothing') return 'replaced';
  if (executed.sent === 'some') return 'partly';
  return isOwn ? 'paid' : 'overtaken';
}

async function findExecutedOrder(wallet: WalletBase, seqno: number, timeoutMs?: number) {
  const account = wallet.address.ton.raw;
  const page = { limit: NEWEST_TRANSACTIONS };
  const { blockchain } = wallet.skyvane;
  const { transactions } = await blockchain.getAccountTransactions(account, page, { timeoutMs });
  for (const transaction of transactions) {
    const executed = readExecutedOrder(transaction, wallet);
    if (executed?.seqno === seqno) return executed;
  }
  return undefined;
}

export interface ExecutedOrder extends Order {
  /** Which of its messages left: the chain skips those that the wallet can't cover. */
  sent: 'all' | 'some' | 'nothing';
}

/** The order that a transaction of the wallet ran; null for any other transaction, such as a payment to it. */
export function readExecutedOrder(
  { success, in_msg, out_msgs, action_phase }: Transaction,
  { version, pubkey }: Pick<WalletBase, 'version' | 'pubkey'>,
): ExecutedOrder | null {
  // After a failure, the wallet may still run another order with the seqno.
  if (!success || !in_msg?.raw_body) return null;
  try {
    const body = cellFromHex(in_msg.raw_body);
    const order = readOrderBody(body, version);
    // A message from outside is in a block only if the wallet took it. But anyone may send a v5 wallet what looks like a
    // relay's order, and the wallet ignores a forged one without an error.
    const isRelayed = in_msg.source !== undefined;
    if (isRelayed && !(order.isForRelay && isSignedAtEnd(body, pubkey))) return null;
    const isWhole = !action_phase?.skipped_actions;
    return { ...order, sent: isWhole ? 'all' : out_msgs.length > 0 ? 'some' : 'nothing' };
  } catch {
    return null;
  }
}

const SIGNATURE_BITS = 512;

/** As v5 orders are. */
function isSignedAtEnd(body: Cell, pubkey: string) {
  const rest = body.beginParse();
  const signed = beginCell().storeBits(rest.loadBits(rest.remainingBits - SIGNATURE_BITS));
  const signature = rest.loadBuffer(SIGNATURE_BITS / 8);
  return signVerify(signed.storeSlice(rest).endCell().hash(), signature, Buffer.from(pubkey, 'hex'));
}
