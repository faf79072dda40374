import type { Address, Cell } from '@ton/core';
import { attempt, type Note, operationOf, readForwardedNote } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Recogniser } from './action';
import { follow, hasFailed } from './covering';
import { describeJettonMovement } from './jetton-action';

interface Request {
  amount: bigint;
  /** Nobody when the tokens are to be destroyed. */
  recipient: Address | null;
  note: Note;
}

const carriers = [
  operations.jettonInternalTransfer,
  operations.jettonNotification,
  operations.jettonBurnNotification,
  operations.excesses,
];

function readRequest(body: Cell): Request {
  const slice = body.beginParse();
  const operation = slice.loadUint(32);
  slice.skip(64);
  const amount = slice.loadCoins();
  if (operation === operations.jettonBurn) return { amount, recipient: null, note: {} };
  const recipient = slice.loadAddress();
  slice.loadMaybeAddress();
  slice.loadMaybeRef();
  slice.loadCoins();
  return { amount, recipient, note: readForwardedNote(slice) };
}

/** The owner of a jetton wallet sends tokens on or destroys them. */
export const jettonTransfer: Recogniser = async (step, sources) => {
  const operation = operationOf(step.body);
  if (operation !== operations.jettonTransfer && operation !== operations.jettonBurn) return null;
  const request = attempt(() => readRequest(step.body));
  const wallet = request && (await sources.jettons.wallet(step.destination));
  if (!wallet) return null;
  const covers = follow(step, carriers);
  const arrival = covers.find(({ body }) => operationOf(body) === operations.jettonInternalTransfer);
  const recipientsWallet =
    arrival?.destination ??
    (request.recipient && (await sources.jettons.walletAddress(wallet.master, request.recipient)));
  const action = await describeJettonMovement(
    {
      ...request,
      master: wallet.master,
      sender: wallet.owner,
      sendersWallet: wallet.address,
      recipientsWallet,
      failed: hasFailed(step) || (arrival !== undefined && hasFailed(arrival)),
    },
    sources,
  );
  return { action, covers };
};
