import { HttpError, UnexpectedReplyError } from '@/utils/http';
import { TransactionService } from '../transactions/TransactionService';
import type { Wallet } from '../Wallet';
import { isRelayEnabled } from './emulate-boc';
import { IndexerLatencyError } from './errors';
import { type Cost, findShortfall } from './funds';
import { readOutgoing, trackSend } from './unanswered';

/** With more lag, the indexer wouldn't show a message before it expires. */
const MAX_LATENCY_SEC = TransactionService.TTL - 30;

/** A way to the chain. */
type Route = (wallet: Wallet, boc: string) => Promise<unknown>;

const viaRelay: Route = ({ battery }, boc) => battery.sendMessage(boc);
const viaIndexer: Route = ({ skyvane }, boc) => skyvane.blockchain.sendBlockchainMessage({ boc });

/**
 * Sends a signed message: through the battery's relay if allowed, else, or when that fails, through the indexer.
 * Without an answer it stays pending until the outcome is known, which may take the message's lifetime.
 */
export const sendBoc = (wallet: Wallet, boc: string, attemptWithRelayer = true) =>
  send(wallet, boc, attemptWithRelayer && isRelayEnabled() ? [viaRelay, viaIndexer] : [viaIndexer]);

/** As `sendBoc`, for a message whose TON only the relay can pay. */
export const sendBocToRelayer = (wallet: Wallet, boc: string) => send(wallet, boc, [viaRelay]);

/**
 * For a message that the battery agreed to pay for. Should the relay refuse, the indexer gets it only if the wallet
 * covers the cost itself: short of TON, it would pay the fee and send nothing.
 */
export async function sendBocWithBattery(wallet: Wallet, boc: string, cost: Cost): Promise<void> {
  const isShort = await findShortfall(wallet, cost);
  await (isShort ? sendBocToRelayer(wallet, boc) : sendBoc(wallet, boc));
}

async function send(wallet: Wallet, boc: string, routes: readonly Route[]): Promise<void> {
  const [outgoing] = await Promise.all([readOutgoing(wallet, boc), checkIndexer(wallet)]);
  // A seqno that has moved already would read as this message's success.
  if (!outgoing) return deliver(wallet, boc, routes);
  await trackSend(wallet, outgoing, (watchOutcome) => deliver(wallet, boc, routes, watchOutcome));
}

async function deliver(
  wallet: Wallet,
  boc: string,
  routes: readonly Route[],
  watchOutcome?: () => Promise<void>,
) {
  const failures: unknown[] = [];
  for (const route of routes) {
    try {
      await route(wallet, boc);
      return;
    } catch (error) {
      failures.push(error);
    }
  }
  // A refusal proves nothing after a lost reply: the chain also refuses a message that it already has.
  if (watchOutcome && failures.some(isUnanswered)) return watchOutcome();
  throw failures.at(-1);
}

async function checkIndexer({ skyvane }: Wallet) {
  const { rest_online, indexing_latency } = await skyvane.status.status();
  if (!rest_online || indexing_latency > MAX_LATENCY_SEC) {
    throw new IndexerLatencyError();
  }
}

/** No reply, or one that a gateway wrote in the service's place: the request may have been carried out. */
function isUnanswered(error: unknown) {
  if (!(error instanceof HttpError)) return false;
  const { status } = error;
  return error instanceof UnexpectedReplyError || status === undefined || status === 502 || status >= 504;
}
