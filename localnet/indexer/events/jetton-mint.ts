/*
 * Explains an internal token transfer that no token order accounts for as a mint. This depends on
 * the order of work in findActions: jettonTransfer covers the internal transfers that its own
 * orders cause, so those never get here.
 */
import type { Cell } from '@ton/core';
import { attempt, type Note, operationOf, readForwardedNote } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Recogniser } from './action';
import { follow, hasFailed } from './covering';
import { describeJettonMovement } from './jetton-action';

const carriers = [operations.jettonNotification, operations.excesses];

function readArrival(body: Cell): { amount: bigint; note: Note } {
  const slice = body.beginParse().skip(32 + 64);
  const amount = slice.loadCoins();
  // Both addresses and the forwarded amount are unused, but they must be read in this order to
  // reach the note behind them.
  slice.loadMaybeAddress();
  slice.loadMaybeAddress();
  slice.loadCoins();
  return { amount, note: readForwardedNote(slice) };
}

/** New tokens arrive: no jetton wallet sent them. */
export const jettonMint: Recogniser = async (step, sources) => {
  if (operationOf(step.body) !== operations.jettonInternalTransfer) return null;
  const arrival = attempt(() => readArrival(step.body));
  // The destination must be a jetton wallet, which supplies the master and the owner; the message
  // itself names neither.
  const wallet = arrival && (await sources.jettons.wallet(step.destination));
  if (!wallet) return null;
  const action = await describeJettonMovement(
    {
      ...arrival,
      master: wallet.master,
      sender: null,
      sendersWallet: null,
      recipient: wallet.owner,
      recipientsWallet: wallet.address,
      failed: hasFailed(step),
    },
    sources,
  );
  return { action, covers: follow(step, carriers) };
};
