import { TRANSFER_TTL } from '../proof/chain-clock';
import type { Wallet } from '../Wallet';
import { isRelayEnabled } from './emulate-boc';
import {
  BatteryRefusalError,
  IndexerLatencyError,
  isUnanswered,
  MessageExpiredError,
  SendError,
} from './errors';
import { trackSend } from './track-send';

/** With more lag, the indexer wouldn't show a message before it expires. */
const MAX_LATENCY_SEC = TRANSFER_TTL - 30;

/** Less than usual: after a silence the message is posted again. */
const INDEXER_TIMEOUT_MS = 10_000;

/** A way to the chain. */
type Route = (wallet: Wallet, boc: string) => Promise<unknown>;

const viaRelay: Route = ({ battery }, boc) => battery.sendMessage(boc);
const viaIndexer: Route = ({ skyvane }, boc) =>
  skyvane.blockchain.sendBlockchainMessage({ boc }, { timeoutMs: INDEXER_TIMEOUT_MS });

/**
 * Sends a signed message: through the battery's relay if allowed, else, or when that fails, through the indexer.
 * Without an answer it stays pending until the outcome is known, which may take the message's lifetime.
 */
export const sendBoc = (wallet: Wallet, boc: string, attemptWithRelayer = true) =>
  send(wallet, boc, attemptWithRelayer && isRelayEnabled() ? [viaRelay, viaIndexer] : [viaIndexer]);

/** As `sendBoc`, for a further message of a request that has paid others. */
export const sendFurtherBoc = (wallet: Wallet, boc: string) => send(wallet, boc, [viaIndexer], true);

/** As `sendBoc`, for a message whose TON only the relay can pay. */
export const sendBocToRelayer = (wallet: Wallet, boc: string) => send(wallet, boc, [viaRelay]);

/** As `sendBoc`, for a message that only another service takes to the chain. */
export const sendBocThrough = (wallet: Wallet, boc: string, post: () => Promise<unknown>) =>
  send(wallet, boc, [post]);

/**
 * For a message that the user was told the battery pays for. It never falls back to the indexer: the wallet would pay
 * unasked, and its excess would go to the relay.
 */
export async function sendBocWithBattery(wallet: Wallet, boc: string): Promise<void> {
  if (!isRelayEnabled()) throw new BatteryRefusalError();
  await sendBocToRelayer(wallet, boc).catch((cause) => {
    // After a silence until the expiry, too: the next try would wait as long.
    const isOver = !(cause instanceof SendError) || cause instanceof MessageExpiredError;
    throw isOver ? new BatteryRefusalError({ cause }) : cause;
  });
}

async function send(
  wallet: Wallet,
  boc: string,
  routes: readonly Route[],
  isFurther?: boolean,
): Promise<void> {
  await checkIndexer(wallet);
  try {
    await trackSend(wallet, boc, () => post(wallet, boc, routes), isFurther);
  } finally {
    wallet.refreshAfterSend();
  }
}

/** Resolves with whether a service has accepted the message; rejects if none can have passed it on. */
async function post(wallet: Wallet, boc: string, routes: readonly Route[]): Promise<boolean> {
  const failures: unknown[] = [];
  for (const route of routes) {
    try {
      await route(wallet, boc);
      return true;
    } catch (error) {
      failures.push(error);
    }
  }
  if (failures.some(isUnanswered)) return false;
  throw failures.at(-1);
}

async function checkIndexer({ skyvane }: Wallet) {
  const status = await skyvane.status.status().catch(() => null);
  if (!status?.rest_online || status.indexing_latency > MAX_LATENCY_SEC) {
    throw new IndexerLatencyError();
  }
}
