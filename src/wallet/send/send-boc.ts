import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { debugLogPort } from '../ports';
import type { Wallet } from '../Wallet';
import { isRelayEnabled } from './emulate-boc';
import { BatteryRefusalError, isUnanswered, MessageExpiredError, PartlySentError, SendError } from './errors';
import type { Place } from './outgoing';
import { awaitBlock, type SendOptions, trackSend } from './track-send';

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
export const sendBoc = (wallet: Wallet, boc: string, attemptWithRelayer = true, options?: SendOptions) =>
  send(wallet, boc, attemptWithRelayer && isRelayEnabled() ? [viaRelay, viaIndexer] : [viaIndexer], options);

export type Send = (boc: string) => Promise<void>;

/**
 * Sends the messages of one request: each step gets its own message ready, and sends it. It begins once the one before is
 * in a block, for another device may have taken its place. Rejects with a `PartlySentError` after the first. With
 * `awaitsLast`, the last must be in a block, too.
 */
export async function sendInTurn(
  wallet: Wallet,
  steps: readonly ((send: Send) => Promise<void>)[],
  { awaitsLast = false } = {},
): Promise<void> {
  let place: Place | undefined = steps.length > 1 ? 'first' : undefined;
  for (const [done, step] of steps.entries()) {
    try {
      await step(async (boc) => {
        await send(wallet, boc, [viaIndexer], { place });
        place = 'later';
      });
      if (awaitsLast || done < steps.length - 1) await awaitBlock(wallet);
    } catch (cause) {
      if (done === 0) throw cause;
      debugLogPort.get()(cause);
      throw new PartlySentError(done, steps.length, cause);
    }
  }
}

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
    if (cause instanceof CanceledActionError) throw cause;
    // After a silence until the expiry, too: the next try would wait as long.
    const isOver = !(cause instanceof SendError) || cause instanceof MessageExpiredError;
    throw isOver ? new BatteryRefusalError({ cause }) : cause;
  });
}

async function send(wallet: Wallet, boc: string, routes: readonly Route[], options?: SendOptions) {
  try {
    await trackSend(wallet, boc, () => post(wallet, boc, routes), options);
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
