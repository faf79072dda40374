/*
 * Reads an owner's order to a jetton wallet and reports it as a transfer or a burn. The parser
 * readJettonRequest also serves the swap rule and the risk forecast, which need the order without
 * the action. The rule follows the order's consequences to find where the tokens arrived and
 * whether they did.
 */
import type { Address, Cell, Slice } from '@ton/core';
import { attempt, type Note, operationOf, readForwardedNote } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Recogniser } from './action';
import { follow, hasFailed } from './covering';
import { describeJettonMovement } from './jetton-action';

interface Request {
  amount: bigint;
  /** Nobody when the tokens are burnt. */
  recipient: Address | null;
  note: Note;
  /** The forward payload, from the bit that says where it stands. */
  payload?: Slice;
}

/**
 * Messages with these operations belong to the order, so findActions won't explain them again.
 */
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
  // A burn ends here: it has no recipient, and the fields read below belong to a transfer.
  if (operation === operations.jettonBurn) return { amount, recipient: null, note: {} };
  const recipient = slice.loadAddress();
  slice.loadMaybeAddress();
  slice.loadMaybeRef();
  slice.loadCoins();
  // The payload has to be cloned before the note is read, because reading moves the slice on.
  return { amount, recipient, payload: slice.clone(), note: readForwardedNote(slice) };
}

/** An owner's order to transfer or burn tokens. */
export function readJettonRequest(body: Cell): Request | undefined {
  const operation = operationOf(body);
  const isRequest = operation === operations.jettonTransfer || operation === operations.jettonBurn;
  return isRequest ? attempt(() => readRequest(body)) : undefined;
}

/** The owner of a jetton wallet transfers or burns tokens. */
export const jettonTransfer: Recogniser = async (step, sources) => {
  const request = readJettonRequest(step.body);
  const wallet = request && (await sources.jettons.wallet(step.destination));
  if (!wallet) return null;
  const covers = follow(step, carriers);
  const arrival = covers.find(({ body }) => operationOf(body) === operations.jettonInternalTransfer);
  // Without an internal transfer, as when the order itself fails, the recipient's wallet address
  // is worked out from the master. For a burn it stays null.
  const recipientsWallet =
    arrival?.destination ??
    (request.recipient && (await sources.jettons.walletAddress(wallet.master, request.recipient)));
  // The order can succeed in the sender's wallet and still fail on arrival, so both steps decide
  // the outcome.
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
